import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What the servers can change about achievements. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.Achievements]: {
    display_map: true,
    /** So many completions a day show on the board. The others wait in the list. */
    completion_dialog_cap_enabled: true,
    completion_dialog_cap: 5,
    /** Marked as new until the player has seen them. */
    new_achievement_ids: [1] as readonly (number | string)[],
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
