/*
 * Builds a single challenge of the day that has one goal for each goal type, for looking at all
 * kinds of rows at once. Each call makes a new model with times around the server's present time.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type PersonalChallengeModel, PersonalDailyGoalChallengeModel } from '@/features/challenges';

/** What some types leave open. */
const subtypes: Partial<Record<ChallengeGoalType, string>> = {
  [ChallengeGoalType.PlayLettersFromWord]: 'TEAPOT',
  [ChallengeGoalType.PlaySpecificLetters]: 'QZ',
  [ChallengeGoalType.PlayWordsEndingWithLetters]: 'ED',
  [ChallengeGoalType.PlayWordsStartingWithLetters]: 'UN',
  [ChallengeGoalType.PlayWordsWithLetter]: 'Y',
  [ChallengeGoalType.PlayWordsWithLetterNTimes]: 'E,2',
};

const kMockId = -1;

/** One goal of each type, at different stages, as the goals of the day. */
export function mockChallenges(): readonly PersonalChallengeModel[] {
  const challenge = new PersonalDailyGoalChallengeModel();
  // It began 12 hours ago and ends in 12, so it is always halfway through. Progress goes round by
  // index: goal 3 has 3 of 4, goal 4 has 4 of 4 and is completed, goal 5 starts again at 0.
  challenge.update({
    id: kMockId,
    type: ChallengeType.PersonalDailyGoal,
    started_at: new Date(TimeUtils.serverTime - kDayInMillis / 2).toISOString(),
    ended_at: new Date(TimeUtils.serverTime + kDayInMillis / 2).toISOString(),
    progress: Object.values(ChallengeGoalType).map((type, index) => ({
      index,
      type,
      subtype: subtypes[type],
      goal_value: 4,
      progress: index % 5,
      completed: index % 5 === 4,
    })),
  });
  return [challenge];
}
