import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  /** Times are in seconds. */
  [ColdLaunchOptimizations.WordRivals]: {
    enabled: true,
    word_rivals_turn_timer: 30,
    /** For each tile that a player takes. */
    time_per_tile_draft: 15,
    /** In a player's first game, until the second move. */
    time_per_tile_draft_ftue: 20,
    /** After which the server is asked how the game stands, where no news come. */
    status_polling_interval: 10,
    /** How long the server looks for a rival. */
    matchmaking_timer: 10,
    /** Drops news whose clock runs for the player who has just moved. */
    ignore_mismatched_payloads: false,
    splunk_logs_enabled: false,
    spine_animation_enabled: true,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
