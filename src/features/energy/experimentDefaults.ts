import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** How tickets grow back and what they cost. Rates are in seconds. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.QuickPlayEvents]: { max_energy_balance: 5, energy_recharge_rate: 1800 },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
