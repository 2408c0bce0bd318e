import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that the start of a game reads. */
export const experimentDefaults = {
  /** Whether the dialog before a game introduces the opponent, and whether it offers no fast games. */
  [ColdLaunchOptimizations.CreateGameDialog]: { new_dialog: true, fast_play_remove: false },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
