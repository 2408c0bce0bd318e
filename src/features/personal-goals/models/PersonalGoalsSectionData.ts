import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import type { PersonalGoalsSection } from './PersonalGoalsSection';

export const PersonalGoalsSectionUIState = { Show: 'show', Hide: 'hide' } as const;
export type PersonalGoalsSectionUIState =
  (typeof PersonalGoalsSectionUIState)[keyof typeof PersonalGoalsSectionUIState];

/** One section of the goals' list. A permanent one without a challenge holds null. */
export interface PersonalGoalsSectionData {
  readonly key: PersonalGoalsSection;
  readonly data: readonly (PersonalChallengeModel | null)[];
  uiState: PersonalGoalsSectionUIState;
}

/** Names one goal of one challenge. */
export interface PersonalGoalDefinition {
  readonly personalChallengeModel: PersonalChallengeModel;
  readonly personalGoalModel: PersonalGoalModel;
}

/** A goal and where the list has it. */
export interface LocatedPersonalGoal extends PersonalGoalDefinition {
  readonly section: PersonalGoalsSectionData;
}
