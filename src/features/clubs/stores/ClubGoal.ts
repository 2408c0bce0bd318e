/*
 * Searches the active challenges of the personal goals' store, section by section, for a goal
 * whose type contains 'club', and returns it with its challenge, or undefined where the store is
 * missing or nothing matches.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { PersonalGoalDefinition } from '@/features/personal-goals';

/** The first of the day's goals that only members can reach. Observable. */
export function findClubGoal(): PersonalGoalDefinition | undefined {
  const sections = DependencyContainer.find(ScreenStoreTypes.PersonalGoals)?.sections ?? [];
  for (const personalChallengeModel of sections.flatMap(({ data }) => data)) {
    if (!personalChallengeModel?.isActive) continue;
    const personalGoalModel = personalChallengeModel.progress.find(({ type }) => type?.includes('club'));
    if (personalGoalModel) return { personalChallengeModel, personalGoalModel };
  }
  return undefined;
}
