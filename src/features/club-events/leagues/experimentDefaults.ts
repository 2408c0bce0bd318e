import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [WarmLaunchOptimizations.GuildsLeaderboard]: {
    enabled: true,
    /** Two documents: the leagues with their tiers, and what each rank brings. */
    config_url: '',
    reward_config_url: '',
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
