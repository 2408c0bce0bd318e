import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const experimentDefaults = {
  [ColdLaunchOptimizations.PersonalGoalList]: {
    /** A second list of daily goals, for those with the season's VIP side. */
    premium_goals: false,
    /** It stands before all others. */
    premium_goals_first: false,
    /** What its goals are shows only once they are the player's. */
    premium_goals_hidden: false,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
