import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** What the servers can change about collections. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.Collections]: {
    enabled: true,
    /** Coins that are left in a complete collection can be exchanged, at the rates of this document. */
    excess_tokens_enabled: true,
    excess_tokens_rewards_config_url: '',
    /** After coins the player sees three things to unlock. Off: a dialog with all that they suffice for. */
    unlock_priority_enabled: true,
    /** Coins of a goal fly into their notice. */
    tokens_animation_enabled: true,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
