import { ColdLaunchOptimizations } from './experiments/optimizationNames';

/** The experiments that this room reads. */
export const experimentDefaults = {
  /** Another way to the servers: a secure address. */
  [ColdLaunchOptimizations.NetworkingRoutes]: { enabled: false, pbr_route: '' },
  [ColdLaunchOptimizations.PerformanceTracking]: { enabled: true },
  /** Counters whose analytics records are not sent. */
  [ColdLaunchOptimizations.TaxonomySampling]: { counters: [] as readonly string[] },
};

declare module './experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
