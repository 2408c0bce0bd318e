/** The ribbon of the season's card on home. Analytics tell which one was up. */
export const SeasonPassHudAlertState = {
  Default: 'default',
  DailyGoalStreakExpiring: 'daily_goal_streak_expiring',
  ClaimRewards: 'claim_rewards',
  ClaimGoals: 'claim_goals',
  DailyGoalStreakMaintain: 'daily_goal_streak_maintain',
  NewGoals: 'new_goals',
} as const;
export type SeasonPassHudAlertState = (typeof SeasonPassHudAlertState)[keyof typeof SeasonPassHudAlertState];

/** Rewards that wait for long give way to the goals for a while, step by step. */
export const SeasonPassHudOverrideState = { NoOverride: 0, NewGoals: 1, ClaimGoals: 2, EndOverride: 3 } as const;
export type SeasonPassHudOverrideState = (typeof SeasonPassHudOverrideState)[keyof typeof SeasonPassHudOverrideState];
