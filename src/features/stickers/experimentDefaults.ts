import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  /** A variable named like a set replaces the order of its stickers. */
  [ColdLaunchOptimizations.Stickers]: {
    enabled: true,
    should_show_in_inventory: true,
    /** The sets to show, in order. Without any, all that there are. */
    set_ordering: [] as readonly string[],
    /** Players who have stickers and never sent one are shown how: after this time, and again after this many moves. */
    ftue_delay_seconds: 2,
    ftue_move_cooldown: 5,
    /** Players who have sent one are reminded after this many moves without. */
    reminder_move_threshold: 3,
    reminder_timer_seconds: 10,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
