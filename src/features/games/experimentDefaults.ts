import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that the games read. */
export const experimentDefaults = {
  /** Whether an opponent can be nudged again, how often and after how long. */
  [ColdLaunchOptimizations.RepeatNudges]: { enabled: true, nudge_interval_hours: 24, repeat_nudge_cap: 2 },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
