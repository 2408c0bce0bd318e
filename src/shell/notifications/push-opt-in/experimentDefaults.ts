import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that the push opt-in reads. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.IncentivizedNotification]: {
    enabled: true,
    /** The system's question comes without ours before it, and not at all to players who have refused. */
    soft_disabled: false,
    incent_enabled: true,
    /** After how many moves the player is asked; later on, after every further multiple of the last one. */
    prompt_rate: [3, 10] as readonly number[],
    coin_amount: 50,
    cooldown_seconds: 86_400,
    claim_cap_seconds: 7_776_000,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
