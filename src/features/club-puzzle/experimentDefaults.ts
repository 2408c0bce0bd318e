import { WarmLaunchHubixOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [WarmLaunchHubixOptimizations.GuildsDailyPuzzle]: { enabled: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
