import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that play streaks read. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.Streaks]: {
    enabled: true,
    /** How long a streak is at the beginning of each level. */
    streak_intensity_thresholds: [3, 5, 10, 15, 20, 30, 50] as readonly number[],
    /** A streak ends soon when less than this is left. */
    show_expiration_threshold_minutes: 360,
    show_new_expiration_visuals: true,
    show_on_profile: true,
    show_on_friends_profile: true,
    show_on_eog: true,
    show_on_gameboard: true,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
