import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { RateMeSurfacingMoment } from './rating/RateMeSurfacingMoment';

export const experimentDefaults = {
  [ColdLaunchOptimizations.RateMe]: {
    enabled: true,
    use_stars_dialog: false,
    surfacing_moment: RateMeSurfacingMoment.GameWon as RateMeSurfacingMoment,
    surfacing_moment_score_points: 50,
    /** As a text, or 5.10 becomes 5.1. */
    min_app_version: '0' as string | number,
    min_sessions_per_version: 3,
    min_moves_per_version: 10,
    max_dialogs_per_version: 1,
    cooldown_days: 90,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
