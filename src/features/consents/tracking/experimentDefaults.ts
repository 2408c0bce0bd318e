/*
 * Gives the tracking consent experiment its defaults, all three switches on, and merges their
 * types into ExperimentDefaults.
 */
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [ColdLaunchOptimizations.AppTrackingConsent]: { enabled: true, show_preprompt: true, show_postprompt: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
