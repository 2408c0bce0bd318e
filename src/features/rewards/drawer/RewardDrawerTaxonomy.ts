import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const inDrawer = (kingdom: string, words: Omit<CountRecord, 'counter' | 'kingdom'>) =>
  count({ counter: 'mystery_box', kingdom, phylum: 'rewards_drawer', ...words });
const all = (ids: readonly (number | string)[]) => ({ class: String(ids.length), family: ids.join(',') });

/** How players use the drawer and what is in it. */
export class RewardDrawerTaxonomy {
  static trackRewardDrawerOpened = () => count({ counter: 'tray', kingdom: Taxonomy.opened });
  static trackRewardDrawerAutoOpened = () => count({ counter: 'tray', kingdom: Taxonomy.opened, phylum: 'auto' });
  static trackRewardDrawerClosed = () => count({ counter: 'tray', kingdom: Taxonomy.close });
  static trackRewardDrawerClick = () => count({ counter: 'tray', kingdom: Taxonomy.click });
  static trackUnclaimedMysteryBoxClick = (family: string, source = 'unclaimed') =>
    inDrawer('claim', { class: source, family });
  static trackUnclaimedMysteryBoxClaimAllClick = (ids: readonly (number | string)[]) => inDrawer('claim_all', all(ids));
  static trackRewardDrawerMysteryBoxView = (ids: readonly (number | string)[]) => inDrawer('unclaimed', all(ids));
  static trackDailyGoalsSeen = () => count({ counter: 'daily_goals', kingdom: Taxonomy.viewed });
  static trackDailyGoalsInfoClick = () => count({ counter: 'mystery_box', kingdom: 'tap_info_button' });
}
