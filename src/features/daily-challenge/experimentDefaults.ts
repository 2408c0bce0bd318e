import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiment that the daily challenge reads. */
export const experimentDefaults = {
  [WarmLaunchOptimizations.DailyChallenge]: {
    enabled: true,
    /** For players whose games are in these languages there are boards. */
    enabled_locales: ['en', 'gb', 'de', 'es', 'fr', 'it', 'pt'],
    /** The package with the box for the goal. */
    reward_package: 'mystery_box_03',
    /** The box opens over the board, before that says goodbye. */
    rewards_flow_enabled: true,
    /** The number of boards from one of the native part's ads to the next, for players who have ads. */
    interstitial_rate: 3,
    /** Players without ads have a number of boards a day, and some more for each film. */
    enabled_without_ads: true,
    free_boards_without_ads: 3,
    boards_for_film: 3,
    local_notifications_enabled: true,
    /** By the device's clock. */
    local_notification_hour: 18,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
