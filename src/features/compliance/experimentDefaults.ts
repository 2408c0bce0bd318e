import { AllGamesOptimizations, ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { AgeBounds } from './age-gate/AgeRange';

/** The experiments that this feature reads. */
export const experimentDefaults = {
  /** Its variant is a `CCPAStatus` for players in California, and anything else for all others. */
  [AllGamesOptimizations.CCPA]: {},
  /** Whether the settings have a row about the sale of one's data, for players in California. */
  [ColdLaunchOptimizations.LRMCCPA]: { enabled: true },
  /** Which ages may play differs from region to region: a gate that lacks them stays open. */
  [ColdLaunchOptimizations.RegionalAgeGate]: {
    show: false,
    type: 'range',
    /** Seconds before players who are too young may answer anew. */
    cooldown: 86_400,
    min_age: 0,
    ranges: [] as readonly AgeBounds[],
  },
  [ColdLaunchOptimizations.AgeGateTest]: { enabled_final: false, configuration: {} as object },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
