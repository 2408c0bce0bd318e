import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const countMoment = (family?: string) =>
  count({
    counter: Taxonomy.status,
    kingdom: Taxonomy.gameboard,
    phylum: 'motd',
    class: 'motd_reward_moment',
    ...(family && { family }),
  });

/** The reward for playing the match of the day. */
export class MatchOfTheDayTaxonomy {
  static trackRewardDialogView = () => countMoment();
  static trackRewardDialogClickedCollect = () => countMoment('clicked_collect');
}
