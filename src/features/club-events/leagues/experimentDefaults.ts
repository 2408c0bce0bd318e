import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [WarmLaunchOptimizations.GuildsLeaderboard]: {
    enabled: true,
    /** Three documents: the leagues with their tiers, what each rank brings, and what brings trophies. */
    config_url: '',
    reward_config_url: '',
    trophies_config_url: '',
    /** What the clubs' store sells. */
    store_config_url: '',
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
