/** Whether today counts already. */
export const PersonalDailyGoalsStreaksStatus = {
  InProgress: 'in_progress',
  /** The day's last hours. */
  Expiring: 'expiring',
  Completed: 'completed',
} as const;
export type PersonalDailyGoalsStreaksStatus =
  (typeof PersonalDailyGoalsStreaksStatus)[keyof typeof PersonalDailyGoalsStreaksStatus];
