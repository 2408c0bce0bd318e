import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [WarmLaunchOptimizations.FlashEvents]: {
    enabled: true,
    /** Players see flash events once they have made more moves than this. 0 shows them to everybody. */
    moves_threshold: 0,
    inline_notifs_enabled: true,
    /** Shows what is in the reward rather than its package. */
    show_reward_contents: false,
    /** Shares of the goal, rising: players who pass one are told how far they are. */
    inline_notifs_progress_thresholds: [0.25, 0.5, 0.75] as readonly number[],
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
