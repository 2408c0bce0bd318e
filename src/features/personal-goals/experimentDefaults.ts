import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [ColdLaunchOptimizations.PersonalGoalList]: {
    /** Players who are away hear of new goals. */
    new_goals_enabled: true,
    /** A second list of daily goals, for those with the season's VIP side. */
    premium_goals: true,
    /** Goals of the VIP side stand before all others. */
    premium_goals_first: false,
    /** What its goals are shows only once they are the player's. */
    premium_goals_hidden: false,
    /** Days in a row on which players claim a daily goal. */
    days_in_row: true,
    days_maintain_reminder: true,
    days_expiry_reminder: true,
    /** How long before the day's end reminders come. From the first one on the day counts as ending. */
    days_reminder_minutes: [180, 60] as readonly number[],
    days_tooltip: true,
    /** Between two tooltips in a day's last hours, and between two others. */
    days_tooltip_expiry_hours: 12,
    days_tooltip_reminder_days: 3,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
