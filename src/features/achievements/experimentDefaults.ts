import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What the servers can change about achievements. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.Achievements]: {
    display_map: true,
    /** Limits how many completions a day show on the board. The others wait in the list. */
    completion_dialog_cap_enabled: true,
    completion_dialog_cap: 5,
    /** Marked as new until the player has seen them. */
    new_achievement_ids: [1] as readonly (number | string)[],
  },
  /** What the map of levels shows beside its books. Slow devices do without it in any case. */
  [WarmLaunchOptimizations.LowEndDevice]: { level_map_background: true, level_map_decorations: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
