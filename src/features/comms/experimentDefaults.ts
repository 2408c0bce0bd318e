import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { Json } from '@/core/model/mapping';

const nothingNew = { master_on: true, configuration: [] as readonly Json[] };

/** The makers' promotions: those that stay until the next start, and those that may change while the app runs. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.CommsChannel]: nothingNew,
  [WarmLaunchOptimizations.CommsCenter]: nothingNew,
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
