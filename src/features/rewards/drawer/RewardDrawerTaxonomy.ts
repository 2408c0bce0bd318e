import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

const count = (record: CountRecord) => DependencyContainer.get(DomainStoreTypes.Analytics).count(record);
const inDrawer = (kingdom: string, words: Omit<CountRecord, 'counter' | 'kingdom'>) =>
  count({ counter: 'mystery_box', kingdom, phylum: 'rewards_drawer', ...words });
const all = (ids: readonly (number | string)[]) => ({ class: String(ids.length), family: ids.join(',') });

/** How players use the drawer and what is in it. */
export const RewardDrawerTaxonomy = {
  trackRewardDrawerOpened: () => count({ counter: 'tray', kingdom: Taxonomy.opened }),
  trackRewardDrawerAutoOpened: () => count({ counter: 'tray', kingdom: Taxonomy.opened, phylum: 'auto' }),
  trackRewardDrawerClosed: () => count({ counter: 'tray', kingdom: Taxonomy.close }),
  trackRewardDrawerClick: () => count({ counter: 'tray', kingdom: Taxonomy.click }),
  trackUnclaimedMysteryBoxClick: (family: string, source = 'unclaimed') => inDrawer('claim', { class: source, family }),
  trackUnclaimedMysteryBoxClaimAllClick: (ids: readonly (number | string)[]) => inDrawer('claim_all', all(ids)),
  trackRewardDrawerMysteryBoxView: (ids: readonly (number | string)[]) => inDrawer('unclaimed', all(ids)),
  trackDailyGoalsSeen: () => count({ counter: 'daily_goals', kingdom: Taxonomy.viewed }),
  trackDailyGoalsInfoClick: () => count({ counter: 'mystery_box', kingdom: 'tap_info_button' }),
};
