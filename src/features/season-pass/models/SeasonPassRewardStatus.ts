/** How a level's reward stands to the player. An unlocked one waits for those of lower levels. */
export const SeasonPassRewardStatus = {
  Locked: 'locked',
  Unlocked: 'unlocked',
  Claimable: 'claimable',
  Claimed: 'claimed',
} as const;
export type SeasonPassRewardStatus = (typeof SeasonPassRewardStatus)[keyof typeof SeasonPassRewardStatus];
