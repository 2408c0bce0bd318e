import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** How tickets grow back and what they cost. Rates are in seconds. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.SoloChallenge]: {
    energy: {
      max_energy_balance: 5,
      energy_recharge_rate: 7200,
      energy_recharge_amount: 1,
      /** For one ticket. */
      coin_cost: 10,
      /** The most that gifts can bring. */
      invisible_max_energy_balance: 20,
    },
  },
  [ColdLaunchOptimizations.QuickPlayEvents]: { max_energy_balance: 5, energy_recharge_rate: 1800 },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
