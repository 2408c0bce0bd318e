import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that the board reads. */
export const experimentDefaults = {
  /** Whether the power-ups stay in view over an enlarged board, by the kind of game. */
  [ColdLaunchOptimizations.GBZoom]: {
    show_powerup_bar_classic: true,
    show_powerup_bar_sochal: true,
    show_powerup_bar_dwp: true,
  },
  /** Whether the script asks the player before a game begins that somebody else has proposed. */
  [ColdLaunchOptimizations.RNStartOfGameScreen]: { enabled: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
