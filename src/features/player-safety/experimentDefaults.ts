import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** Who may chat with whom. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.PlayerSafety]: {
    chat_enabled: true,
    chat_accept_gate_enabled: false,
    suspicious_player_chat_block_enabled: true,
    global_chat_switch_enabled: true,
    inform_safety_enabled: true,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
