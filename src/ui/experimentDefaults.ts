import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that this room reads. */
export const experimentDefaults = {
  /** A look of its own for the third edition. */
  [ColdLaunchOptimizations.Theme]: { theme_enabled: false, client_theme: '' },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
