import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import {
  getGoalDescriptionForUseMultipleConsumableGoal,
  getUseMultipleConsumableGoalDescription,
} from './powerupGoals';
import './texts/descriptionTexts';

type Goal = Pick<PersonalGoalModel, 'goal_value' | 'subtype' | 'type'>;

const {
  AnyBonusTile,
  PlaySpecificLetters,
  PlayWordsEndingWithLetters,
  PlayWordsStartingWithLetters,
  PlayWordsWithLetter,
  PlayWordsWithLetterNTimes,
  UseConsumable,
  UseMultipleConsumable,
} = ChallengeGoalType;

/** What the goal's type leaves open, as players read it. */
function subtypeText(type: ChallengeGoalType | undefined, subtype: string, count: number): string {
  switch (type) {
    case AnyBonusTile:
      return loc(`goal_square_${subtype}`, { count, defaultValue: subtype });
    case UseConsumable:
      return loc(DependencyContainer.get(DomainStoreTypes.Economy).getPowerupProductIdentifier(subtype) ?? subtype);
    case UseMultipleConsumable:
      return getUseMultipleConsumableGoalDescription(subtype);
    case PlaySpecificLetters:
    case PlayWordsEndingWithLetters:
    case PlayWordsStartingWithLetters:
    case PlayWordsWithLetter:
      return subtype.toUpperCase();
    default:
      return subtype;
  }
}

/**
 * Says what a goal asks: "Play 5 long words". In a chain, where each goal counts from the start, that is what is left
 * after the one before it.
 */
export function getDescriptionForGoal(
  { goal_value, subtype, type }: Goal,
  challenge?: Pick<PersonalChallengeModel, 'isChained'> | null,
  previousGoalTarget = 0,
): string {
  const isRemainder = challenge?.isChained === true && previousGoalTarget > 0;
  const count = isRemainder ? goal_value - previousGoalTarget : goal_value;
  const amount = numberText(count);

  // A newer server may know goals that this app has no text for.
  const plain = loc(`challenge_goal_type_${type}`, { count, defaultValue: loc('goal_of_newer_app') });
  const text = isRemainder ? loc(`challenge_goal_type_more_${type}`, { count, defaultValue: plain }) : plain;
  const description = sprintf(text, amount);
  if (subtype == null || subtype === '') return description;

  const key = `challenge_goal_type_${type}_subtype`;
  if (type === PlayWordsWithLetterNTimes) {
    const [letter, times] = String(subtype).split(',');
    return Number(times) ? sprintf(loc(key, { count: Number(times) }), Number(times), letter) : description;
  }
  const opened = subtypeText(type, String(subtype), count);
  const whole = sprintf(loc(key, { count, defaultValue: description }), amount, opened);
  return type === UseMultipleConsumable
    ? getGoalDescriptionForUseMultipleConsumableGoal(opened, count, whole, key)
    : whole;
}

/** What the chain has asked for already when it comes to this goal; nothing where it counted something else. */
export function getPreviousGoalTarget(
  challenge: Pick<PersonalChallengeModel, 'isChained' | 'progress'> | null | undefined,
  { index, subtype, type }: Pick<PersonalGoalModel, 'index' | 'subtype' | 'type'>,
): number | undefined {
  const previous = challenge?.isChained ? challenge.progress[index - 1] : undefined;
  return previous?.type === type && previous?.subtype === subtype ? previous?.goal_value : undefined;
}

/** What the row says beside the progress of an extended weekly goal. */
export const getDescriptionForExtendedProgress = (_goal: PersonalGoalModel, description: string): string => description;

/** The same where the progress is drawn in segments. */
export const getDescriptionForSegmentedProgress = (
  _goal: PersonalGoalModel,
  _challenge: PersonalChallengeModel,
  description: string,
): string => description;
