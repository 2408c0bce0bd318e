import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  /** A variable named like a set replaces the order of its stickers. */
  [ColdLaunchOptimizations.Stickers]: {
    enabled: true,
    should_show_in_inventory: true,
    /** The sets to show, in order. Without any, all that there are. */
    set_ordering: [] as readonly string[],
    /** Who has stickers and never sent one is shown how: after so long, and again after so many moves. */
    ftue_delay_seconds: 2,
    ftue_move_cooldown: 5,
    /** Who has sent one is reminded after so many moves without. */
    reminder_move_threshold: 3,
    reminder_timer_seconds: 10,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
