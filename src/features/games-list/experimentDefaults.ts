import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that the games list reads. */
export const experimentDefaults = {
  /** The carousel's pages in their order; those that are not named come last. */
  [ColdLaunchOptimizations.FeatureCarousel]: { content_ordering: [] as readonly string[] },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
