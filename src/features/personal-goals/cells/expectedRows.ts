/*
 * Works out which rows a challenge will have and how high each is, before any is drawn.
 * Short-lived GoalRow objects answer whether a goal is hidden, locked or stands for all, and the
 * heights are then stacked into places.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { getExpectedGoalHeight, kLockedBack, lockedRowHeight } from './goalCellHeights';
import { GoalRow } from './GoalRow';

const goalsScreen = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

function goalsWithRow(challenge: PersonalChallengeModel): readonly PersonalGoalModel[] {
  const { getActiveGoalForChallenge, sortDailyGoals } = goalsScreen();
  // A chain has one row, or none when no goal is active.
  if (challenge.isChained) return [getActiveGoalForChallenge(challenge)].filter(goal => goal !== null);
  const goals = sortDailyGoals(challenge, challenge.progress);
  // An empty list passes through as it is.
  return goals[0] && new GoalRow(challenge, goals[0]).standsForAll ? goals.slice(0, 1) : goals;
}

function expectedHeight(challenge: PersonalChallengeModel, goal: PersonalGoalModel): number {
  const row = new GoalRow(challenge, goal);
  // A hidden goal keeps an entry of height 0, so the indexes of heights and goals still match.
  if (row.isHidden) return 0;
  if (row.isGoalLocked) return lockedRowHeight() + kLockedBack;
  return getExpectedGoalHeight(goal, goalsScreen().isGoalCompleteAndClaimed(challenge, goal), challenge.isChained);
}

/** Where the rows of a challenge will lie once `PersonalGoalsChallengeItem` draws them. Observable. */
export function expectedRows(challenge: PersonalChallengeModel) {
  const goals = goalsWithRow(challenge);
  const places = stackedPlaces(goals.map(goal => expectedHeight(challenge, goal)));
  // Relies on one place for each height, in the same order.
  return places.map((place, at) => ({ ...place, goal: goals[at]! }));
}

/** How high all of them are. */
export const getExpectedChallengeHeight = (challenge: PersonalChallengeModel): number =>
  expectedRows(challenge).reduce((sum, { length }) => sum + length, 0);
