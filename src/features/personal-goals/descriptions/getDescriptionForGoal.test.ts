import { beforeEach, expect, it, vi } from 'vitest';
import { ChallengeGoalType as Goal } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import {
  kPowerupProductIdentifiers,
  kStoreHindsightProductId,
  kStoreSwapPlusProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { setupi18n } from '@/core/text/translations';
import '@/features/economy';
import { getChallengeName } from './getChallengeName';
import { getDescriptionForGoal, getPreviousGoalTarget } from './getDescriptionForGoal';

const error = vi.fn();
/**
 * The store below holds this very array, so a test changes what the code finds by pushing into it.
 */
const personalChallenges: object[] = [];
beforeEach(async () => {
  error.mockClear();
  DependencyContainer.override(ServiceTypes.Logging, { error } as never)
    .override(DomainStoreTypes.Economy, {
      getPowerupProductIdentifier: (id: string) => kPowerupProductIdentifiers[id],
    } as never)
    .override(DomainStoreTypes.Challenges, { personalChallenges } as never);
  await setupi18n('en');
});

const describeGoal = (type: Goal, goal_value: number, subtype?: string) =>
  getDescriptionForGoal({ type, goal_value, subtype });

it('says what a goal asks', () => {
  // Besides plain counts, the rows cover the edges: 1200 gets its separator, a count of 1 drops
  // the number in most texts, "e,3" splits into letter and times, and "e" alone has no times, so
  // the text without a subtype stays. An unknown type falls back to the request to update.
  const texts: readonly [Goal, number, string | undefined, string][] = [
    [Goal.WordLength, 5, '5', 'Play 5 long words'],
    [Goal.GamesWon, 1, undefined, 'Win a game'],
    [Goal.WordsPlayed, 1200, undefined, 'Play 1,200 words'],
    [Goal.PlayWordsWithLetter, 1, 'y', 'Play a word with Y'],
    [Goal.PlayWordsStartingWithLetters, 3, 'qz', 'Start 3 words with QZ'],
    [Goal.PlayWordsWithLetterNTimes, 1, 'e,3', 'Use “e” 3 times in one word'],
    [Goal.PlayWordsWithLetterNTimes, 2, 'e', 'Use a letter 2 times in one word'],
    [Goal.GreaterThanPoint, 1, '30', 'Score 30 in one move'],
    [Goal.AnyBonusTile, 12, 'DL', 'Cover 12 double letters'],
    [Goal.AnyBonusTile, 1, 'TW', 'Cover a triple word'],
    [Goal.PlayLettersFromWord, 6, 'TEAPOT', 'Spell TEAPOT'],
    [Goal.UseConsumable, 2, 'swap_plus', 'Use Swap+ 2 times'],
    ['from_a_newer_server' as Goal, 2, 'x', 'Update the app to see this goal'],
  ];
  for (const [type, value, subtype, text] of texts) expect(describeGoal(type, value, subtype)).toBe(text);
});

it('names the one power-up that counts, else says that any does', () => {
  const use = (count: number, subtype: string) => describeGoal(Goal.UseMultipleConsumable, count, subtype);
  expect(use(3, JSON.stringify([kStoreHindsightProductId]))).toBe('Use Hindsight 3 times');
  expect(use(3, JSON.stringify([kStoreHindsightProductId, kStoreSwapPlusProductId]))).toBe('Use any power-up 3 times');
  // A well-formed list of one, so no fault is logged, yet its entry is merely a property that
  // objects inherit. The check for own keys turns it away; a plain lookup would find a function.
  expect(use(1, '["toString"]')).toBe('Use any power-up');
  expect(error).not.toHaveBeenCalled();
  // An empty list, JSON that is no list, and text that is no JSON: each logs one error and still
  // yields a usable text, which makes the three calls expected below.
  for (const faulty of ['[]', '7', 'hindsight']) expect(use(3, faulty)).toBe('Use any power-up 3 times');
  expect(error).toHaveBeenCalledTimes(3);
});

it('asks in a chain for what is left', () => {
  // Each index has to match the position in the array, since the goal before is looked up at index
  // - 1.
  const goals = [
    { index: 0, type: Goal.WordsPlayed, goal_value: 4, subtype: undefined },
    { index: 1, type: Goal.WordsPlayed, goal_value: 10, subtype: undefined },
    { index: 2, type: Goal.AnyBonusTile, goal_value: 12, subtype: 'DL' },
    { index: 3, type: Goal.AnyBonusTile, goal_value: 13, subtype: 'DL' },
    { index: 4, type: Goal.AnyBonusTile, goal_value: 20, subtype: 'TW' },
  ];
  const inChain = (isChained: boolean) =>
    goals.map(goal => {
      const challenge = { isChained, progress: goals as never };
      return getDescriptionForGoal(goal, challenge, getPreviousGoalTarget(challenge, goal));
    });
  // The second goal asks for 10 - 4 = 6 more. The third follows another type, so its 12 stand
  // whole; the fourth leaves 13 - 12 = 1 and takes the singular. The last has the same type but
  // another subtype, which also starts the count afresh.
  expect(inChain(true)).toEqual([
    'Play 4 words',
    'Play 6 more words',
    'Cover 12 double letters',
    'Cover a double letter',
    'Cover 20 triple words',
  ]);
  expect(inChain(false)[1]).toBe('Play 10 words');
});

it('has a text for each goal in each language', async () => {
  for (const language of ['en', 'de', 'es', 'fr', 'it', 'pt']) {
    await setupi18n(language);
    // Counts 1 and 5 reach singular and plural. In the chained call 5 is added to the target and
    // taken off again as the previous one, so the remainders are 1 and 5 too.
    const texts = Object.values(Goal).flatMap(type =>
      [1, 5].flatMap(count => [
        getDescriptionForGoal({ type, goal_value: count, subtype: undefined }),
        getDescriptionForGoal({ type, goal_value: count + 5, subtype: undefined }, { isChained: true }, 5),
        getDescriptionForGoal({ type, goal_value: count, subtype: 'a,2' }),
      ]),
    );
    // A percent sign betrays an unfilled slot and an underscore a key shown in place of its text.
    // Comparing the filtered list with an empty one makes a failure print the offending texts.
    expect(texts.filter(text => /%|_|undefined|NaN/.test(text))).toEqual([]);
  }
});

it('names premium goals by how many there are', () => {
  const { PersonalPremiumDailyGoal } = ChallengeType;
  // With no active premium challenge the count is 0, which English words as a plural.
  expect(getChallengeName(PersonalPremiumDailyGoal)).toBe('VIP goals');
  personalChallenges.push({ type: PersonalPremiumDailyGoal, isActive: true, numGoals: 1 });
  expect(getChallengeName(PersonalPremiumDailyGoal)).toBe('VIP goal');
  expect(getChallengeName(ChallengeType.DailyGoal)).toBe('');
});
