/** What goals ask of stores that other features bring. Each may be missing. */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PersonalGoalDefinition } from './models/PersonalGoalsSectionData';
import type { PersonalGoalsSection } from './models/PersonalGoalsSection';

/** What the list of goals brings into view. */
export interface GoalTarget {
  readonly scrollToGoal?: PersonalGoalDefinition | undefined;
  readonly scrollToSection?: PersonalGoalsSection | undefined;
}

export const findSeason = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);
export const findClubGoals = () => DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals);
