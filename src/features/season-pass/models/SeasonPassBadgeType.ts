/** What calls the player to the other tab of the season's screen. */
export const SeasonPassBadgeType = {
  ClaimGoals: 'claim_goals_badge',
  ClaimRewards: 'claim_rewards_badge',
  MoreGoals: 'more_goals_badge',
  Unknown: 'unknown',
} as const;
export type SeasonPassBadgeType = (typeof SeasonPassBadgeType)[keyof typeof SeasonPassBadgeType];
