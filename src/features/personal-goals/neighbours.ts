/** What goals ask of stores that other features bring. Each may be missing. */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PersonalGoalDefinition } from './models/PersonalGoalsSectionData';
import type { PersonalGoalsSection } from './models/PersonalGoalsSection';

/** What the list of goals brings into view. */
export interface GoalTarget {
  readonly scrollToGoal?: PersonalGoalDefinition | undefined;
  readonly scrollToSection?: PersonalGoalsSection | undefined;
}

declare module '@/core/container/Token' {
  interface Expected {
    personalGoals: {
      GuildsSharedGoalsStore: {
        readonly isEnabled: boolean;
        readonly shouldShowSharedGoalSection: boolean;
        /** The club can still complete or claim one. */
        readonly hasEligibleMilestone: boolean;
        /** `endDate` in seconds. */
        readonly sharedGoalData?: { readonly endDate: number } | null;
      };
      GuildsSharedGoalsUIStore: {
        /** It wants to be seen at once. */
        readonly shouldShowSharedGoalUnlockAnimation: boolean;
        readonly shouldShowSharedGoalLockedRewardTooltip: boolean;
      };
    };
  }
}

export const findSeason = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);
export const findClubGoals = () => DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals);
