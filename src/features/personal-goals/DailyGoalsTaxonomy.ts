import { count } from '@/core/analytics/count';
import type { ChallengeGoalModel } from '@/features/challenges';

/** Counts what players do with the rewards of daily goals. */
export class DailyGoalsTaxonomy {
  static trackRewardClaimedForGoal = ({ goal_value, index, rewards, type }: ChallengeGoalModel) =>
    count({
      counter: 'daily_goals',
      kingdom: 'claimed_reward_popup',
      phylum: String(index),
      class: rewards.claimables[0],
      family: type,
      value: goal_value,
    });
}
