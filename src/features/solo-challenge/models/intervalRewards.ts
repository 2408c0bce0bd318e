import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { ChallengeModel } from '@/features/challenges';

type Settings = Readonly<Record<string, unknown>>;

/** What a number of stars brings. */
export interface IntervalReward extends Settings {
  /** The package of its box. */
  readonly id?: string;
  readonly badge?: { readonly badge_id: number };
  /** Shares of all stars: for this reward, and for the one before it. */
  readonly rewardPercent: number;
  readonly previousRewardPercent: number;
  /** The same in stars. */
  readonly starGoal: number;
  readonly previousStarGoal: number;
}

/** The badge that comes with a reward's box. */
export const badgeIn = (reward: IntervalReward | undefined) =>
  reward?.badge && DependencyContainer.find(DomainStoreTypes.Badge)?.updateBadge(reward.badge);

/** What stands behind the first "." is a whole percentage: "0.5" is 5 %. */
export const shareInKey = (key: string): number => (Number(key.split('.')[1]) || 0) / 100;

/** The rewards for stars, the nearest first. `shareOf` reads from a reward's key at which share of all stars it comes. */
export function intervalRewardsOf(
  { interval_rewards }: ChallengeModel,
  starTotal: number,
  shareOf: (key: string) => number = shareInKey,
): readonly IntervalReward[] {
  const starsFor = (share: number) => Math.ceil(share * starTotal);
  const rewards = Object.entries(interval_rewards ?? {})
    .map(([key, reward]) => ({ reward: reward as Settings, share: shareOf(key) }))
    .filter(({ share }) => share <= 1)
    .sort((one, other) => one.share - other.share);
  return rewards.map(({ reward, share }, place) => {
    const previous = rewards[place - 1]?.share ?? 0;
    return {
      ...reward,
      rewardPercent: share,
      previousRewardPercent: previous,
      starGoal: starsFor(share),
      previousStarGoal: starsFor(previous),
    };
  });
}

/** The place of the first reward for which stars are missing: behind the last where none is. */
export function placeOfNextReward(rewards: readonly IntervalReward[], stars: number): number {
  const next = rewards.findIndex(({ starGoal }) => starGoal > stars);
  return next < 0 ? rewards.length : next;
}
