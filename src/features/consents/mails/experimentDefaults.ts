import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that the question about mails reads. */
export const experimentDefaults = {
  /** Seconds before a player who has not said yes is asked again: 30 days. */
  [ColdLaunchOptimizations.EmailOptIn]: { enabled: true, cooldown: 2_592_000 },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
