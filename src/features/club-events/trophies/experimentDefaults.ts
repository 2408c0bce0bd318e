import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [WarmLaunchOptimizations.GuildsTrophyBoost]: {
    enabled: true,
    /** How often each trophy counts while a boost runs. */
    multiplier: 2,
    /** How long a boost runs, in seconds, by the product that brings it. */
    durations: {
      lrm3_trophy_boost_1h: 3600,
      lrm3_trophy_boost_3h: 10_800,
      lrm3_trophy_boost_24h: 86_400,
    } as Readonly<Record<string, number>>,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
