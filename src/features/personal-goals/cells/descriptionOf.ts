/*
 * Builds a goal's text in two steps: a general description first, then an addition for extended or
 * chained challenges.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import {
  getDescriptionForExtendedProgress,
  getDescriptionForGoal,
  getDescriptionForSegmentedProgress,
} from '../descriptions/getDescriptionForGoal';
import type { GoalRow } from './GoalRow';

/** What a goal asks, in one line. Observable. */
export function descriptionOf({ challenge, goal, start }: GoalRow): string {
  const text = getDescriptionForGoal(goal, challenge, start);
  // Asked first, so an extended weekly challenge gets its own wording even if it is chained.
  if (challenge.type === ChallengeType.PersonalExtWeeklyChallenge) return getDescriptionForExtendedProgress(goal, text);
  return challenge.isChained ? getDescriptionForSegmentedProgress(goal, challenge, text) : text;
}
