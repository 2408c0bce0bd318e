import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  /** The coins are those of the invitation's words: what the player gets is up to the package. */
  [ColdLaunchOptimizations.VIPPhoneCollection]: { enabled: false, coin_amount: 100 },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
