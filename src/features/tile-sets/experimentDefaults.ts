import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [ColdLaunchOptimizations.CustomTiles]: {
    enabled: true,
    /** The player may choose a set for each game. */
    per_game_enabled: true,
    /** Sets that are begun can be filled up with coins. */
    top_off_enabled: true,
    /** From then on a limited set counts as ending soon. */
    highlight_time_remaining_hours: 24,
    /** How long before its end the rest of a limited set is sold. */
    tile_desperate_buy_available_days: 2,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
