import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that challenges read. */
export const experimentDefaults = {
  /** What the player's deeds bring, by package. */
  [WarmLaunchOptimizations.EconomySources]: {
    source_wc_complete_package: { id: 'lrm3_mystery_box_gold_06' },
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
