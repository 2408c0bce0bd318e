import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What the servers can change about seasons. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.SeasonPass]: { enabled: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
