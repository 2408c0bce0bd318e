/*
 * Plays through the goals from outside: requests go through handle as one player or another,
 * switches set the scene, and the answers are compared with the planned goals and their starting
 * progress. Only countFor and countDeed are called directly. Time is faked, and rewards appear
 * some moments after a goal is reached, so the tests advance the timers before they look for them.
 * Expected numbers come from the first plan of each cycle and from Maya's progress when the world
 * begins; a change to either changes them.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis } from '@/core/time/TimeConstants';
import type { IChallengeResponse } from '@/features/challenges/models/ChallengeRecord';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { chooseMove } from '../../rules/chooseMove';
import { codesOf } from '../../rules/Move';
import { replay } from '../../rules/replay';
import { everydayWordsOf, wordsOf } from '../../rules/words/wordsOf';
import { tokenOf } from '../accounts';
import { controls } from '../control';
import type { GameRecord } from '../games/records';
import { handle } from '../handle';
import { playerById } from '../players';
import { now } from '../service';
import { countFor, type Deed, type Play } from './counts';
import type { PersonalGoal } from './plannedGoals';
import { countDeed } from './progress';

const kMaya = 101;
const kGreta = 102;
/**
 * Has the daily goals with boxes without a switch being turned, whereas Maya and Greta have no
 * personal goals until theirs is.
 */
const kJonas = 115;

/**
 * Each request carries the token of `id`, so the same path answers differently for each player.
 * Only the body comes back, not the status: a refusal shows only in what the body holds.
 */
const ask = async (method: string, path: string, { query = {}, body = {}, id = kMaya } = {}) => {
  const answer = await handle({ method, path, query, body, headers: { authorization: tokenOf({ id }) } });
  return answer!.body;
};
/**
 * Switches that merely do something, such as 'Reach it', go without a value and send null.
 */
const turn = (name: string, value: unknown = null) =>
  controls['PUT switch']!({ body: { service: 'Goals', name, value } });

/**
 * Asks for what runs and for at most five challenges to come. The types are joined with commas
 * because goalRecordsFor splits them there.
 */
const fetchGoals = async (id = kMaya) => {
  const types = Object.values(ChallengeType).filter(type => type.startsWith('Personal'));
  const query = {
    only_personal_challenges: 'true',
    future_challenge_types: types.join(),
    future_challenge_limit: '5',
    recently_expired_challenge_types: ChallengeType.SeasonPassDooberEvent,
  };
  return ((await ask('GET', 'hubix/users/challenges', { query, id })) as { challenges: IChallengeResponse[] })
    .challenges;
};

/**
 * The start belongs to the time and the end does not. A missing date parses to NaN, which fails
 * both comparisons, so such a challenge does not count as running.
 */
const isRunning = ({ ended_at = '', started_at = '' }: IChallengeResponse) =>
  Date.parse(started_at) <= now() && now() < Date.parse(ended_at);

// The timers are faked before the reset, so that whatever the reset starts already runs on the
// clock that the tests advance.
beforeEach(() => {
  vi.useFakeTimers();
  controls['POST reset']!({ body: {} });
});
afterEach(() => {
  vi.useRealTimers();
});

it('has goals of all kinds for those who are to have any, and what comes next', async () => {
  expect(await fetchGoals()).toEqual([]);
  await turn('Maya’s progress', 'goals');
  const challenges = await fetchGoals();
  const running = challenges.filter(isRunning).map(({ type }) => type);
  expect(running.toSorted()).toEqual(
    Object.values(ChallengeType)
      .filter(type => type.startsWith('Personal'))
      .toSorted(),
  );
  // Eight personal kinds each have a next round, but the limit in the query cuts them to the five
  // that start first.
  expect(challenges.length - running.length).toBe(5);
  expect(await ask('GET', 'native/goals')).toMatchObject({ isEnabled: true });
  expect(await ask('GET', 'native/goals', { id: kGreta })).toMatchObject({ isEnabled: false });
  expect(await fetchGoals(kGreta)).toEqual([]);
});

type Claimable = { readonly id: number; readonly data: Readonly<Record<string, unknown>> };
/**
 * Boxes and other claimable items share this list, so the claim type keeps them out of the counts.
 */
const fetchRewards = async () => {
  const { claimable_items } = (await ask('GET', 'hubix/inventory_items')) as { claimable_items: Claimable[] };
  return claimable_items.filter(({ data }) => data.claim_type === ClaimType.PersonalGoals);
};
/**
 * Finds the running challenge even where the next one is listed too, because goalRecordsFor puts
 * those that run first.
 */
const goalsOfType = async (type: ChallengeType) => (await fetchGoals()).find(goals => goals.type === type)!;
const fetchBar = async () => (await goalsOfType(ChallengeType.PersonalDooberEvent)).win_conditions;
/**
 * 500 is the value of the one goal in the 'keys' cycle.
 */
const barAt = (current_score: number) => [{ score: { score_to_win: 500, current_score } }];

it('pays for a goal a moment after it was reached, once, and only while the goal is there', async () => {
  await turn('Maya’s progress', 'goals');
  const [waiting, ...others] = await fetchRewards();
  const daily = await goalsOfType(ChallengeType.PersonalDailyGoal);
  expect([waiting!.data, others]).toMatchObject([
    { granted_from_challenge_id: daily.id, granted_from_goal_index: 2, expires_at: daily.ended_at },
    [],
  ]);

  // The name counts goals from one, so this is the goal at index 0 of the progress below.
  await turn('Goal', 'daily_goals 1: play_words_with_letter 1 Y');
  await turn('Reach it');
  expect((await goalsOfType(ChallengeType.PersonalDailyGoal)).progress![0]).toMatchObject({ completed: true });
  // Still the one from the beginning: the new reward has not come yet.
  expect(await fetchRewards()).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(3000);
  const claimable_ids = (await fetchRewards()).map(({ id }) => id).join();
  // The second round sends the same ids again and must add nothing. The bar gets 50 for the goal
  // at index 2, 40 for the one with the Y and 50 for the seventh day, which makes 480 and stays
  // short of the 500 that would empty it.
  for (const _ of [1, 2]) await ask('POST', 'hubix/inventory_items/claim', { body: { claimable_ids } });
  // The first claim of a day makes it seven days in a row.
  expect([await fetchRewards(), await fetchBar()]).toEqual([[], barAt(340 + 50 + 40 + 50)]);

  await turn('Reach it');
  await vi.advanceTimersByTimeAsync(3000);
  expect(await fetchRewards()).toHaveLength(1);
  // Daily goals last one day, so a whole day ahead is past their end whatever the hour, and the
  // unclaimed reward goes with them.
  controls['PUT clock']!({ body: { offset: kDayInMillis } });
  expect(await fetchRewards()).toEqual([]);
});

it('knows what each deed brings', () => {
  const play = (word: string, more: Partial<Play> = {}): Play => {
    const tiles = word.split('');
    return { did: 'play', points: 12, words: [word], tiles, squares: tiles.map(() => undefined), ...more };
  };
  // countFor reads only the type and the subtype; the value and the points are there to complete
  // the type.
  const goal = (type: ChallengeGoalType, subtype?: string) => ({ type, subtype, value: 9, points: 10, package: '' });
  const { AnyBonusTile, GamesWon, GreaterThanPoint, PlayLettersFromWord, UseMultipleConsumable } = ChallengeGoalType;
  const { PlayWordsWithLetter, WordLength } = ChallengeGoalType;
  // Expected count, goal, deed, and how much was done before. With one letter of "TEAPOT" done,
  // "LATE" gives the E and the A and stops at the missing P, so 2; "TAP" has no E and gives 0
  // despite its A and P. For the length only the first word counts, so "BUNDLES" beside "HONEY"
  // does not reach 6.
  const cases: [number, PersonalGoal, Deed, number?][] = [
    [2, goal(PlayWordsWithLetter, 'Y'), play('HONEY', { words: ['HONEY', 'YE', 'HA'] })],
    [1, goal(WordLength, '5'), play('HONEY')],
    [0, goal(WordLength, '6'), play('HONEY', { words: ['HONEY', 'BUNDLES'] })],
    [1, goal(GreaterThanPoint, '12'), play('HONEY')],
    [1, goal(AnyBonusTile, 'DL'), play('HONEY', { squares: ['DL', 'TW'] })],
    [2, goal(AnyBonusTile), play('HONEY', { squares: ['DL', undefined, 'TW'] })],
    // "TEAPOT" has the T.
    [2, goal(PlayLettersFromWord, 'TEAPOT'), play('LATE'), 1],
    [0, goal(PlayLettersFromWord, 'TEAPOT'), play('TAP'), 1],
    [1, goal(GamesWon), { did: 'win a game' }],
    [0, goal(GamesWon), { did: 'beat a bot' }],
    [1, goal(UseMultipleConsumable, '["a","b"]'), { did: 'use a power-up', productId: 'b' }],
    [0, goal(UseMultipleConsumable, '["a","b"]'), { did: 'use a power-up', productId: 'c' }],
  ];
  // With the type on both sides, a failed comparison shows which goal it was.
  for (const [count, counted, deed, done = 0] of cases)
    expect([counted.type, countFor(counted, done, deed)]).toEqual([counted.type, count]);
});

it('counts what players do in their games', async () => {
  await turn('Maya’s progress', 'goals');
  await turn('Greta’s progress', 'goals');
  const body = { create_type: 'InviteFriend', opponent_id: kGreta, random_seed: 7 };
  const game = (await ask('POST', 'hubix/games', {
    body: { ...body, game: { game_data: { game_lang: 'en' } } },
  })) as GameRecord;
  // The points are read from the chosen move, so the expectation below holds for whichever word it
  // is.
  const word = chooseMove(replay(game), await wordsOf('en'), await everydayWordsOf('en'), () => 0);
  const move = { ...word, game_id: game.id, user_id: kMaya, move_index: 0 };
  await ask('POST', 'hubix/moves', { body: { game_type: 'WordGame', move } });

  const progressIn = async (type: ChallengeType, id = kMaya) =>
    (await fetchGoals(id)).find(goals => goals.type === type)!.progress!.map(({ progress }) => progress);
  const extended = await progressIn(ChallengeType.PersonalExtWeeklyChallenge);
  // All three goals of the chain count from the start, so the same points bring each of them on
  // from 232, though they are reached in order.
  expect(extended).toEqual([1, 2, 3].map(() => 232 + word.points));
  // Beginning the game lifts the first goal from 4 to 5; no power-up was used, so the second stays
  // at 1.
  expect(await progressIn(ChallengeType.PersonalSeasonalChallenge)).toEqual([5, 1]);

  const resign = { ...codesOf.resign(), points: 0, game_id: game.id, user_id: kMaya, move_index: 1 };
  await ask('POST', 'hubix/moves', { body: { game_type: 'WordGame', move: resign } });
  // Maya's resignation has no words and counts as no play, but it ends the game, and Greta gets
  // the win at index 3 of her daily goals.
  expect((await progressIn(ChallengeType.PersonalDailyGoal, kGreta))[3]).toBe(1);
});

it('counts the days in a row by their first claim', async () => {
  await turn('Maya’s progress', 'goals');
  // The row belongs to the player, not to a challenge, so today's and tomorrow's goals tell the
  // same number.
  const days = async () => {
    const daily = (await fetchGoals()).filter(({ type }) => type === ChallengeType.PersonalDailyGoal);
    return daily.map(goals => (goals['daily_goal_streaks'] as { current_streak: number }).current_streak);
  };
  const claimAll = async () => {
    await turn('Reach it');
    await vi.advanceTimersByTimeAsync(3000);
    const claimable_ids = (await fetchRewards()).map(({ id }) => id).join();
    await ask('POST', 'hubix/inventory_items/claim', { body: { claimable_ids } });
  };
  // Tomorrow’s goals are there, too.
  expect(await days()).toEqual([6, 6]);
  await claimAll();
  // The second claim falls on the same day, where countDay finds that no day has passed and leaves
  // the row at 7.
  await claimAll();
  expect(await days()).toEqual([7, 7]);
  await turn('To the next day');
  await claimAll();
  expect(await days()).toEqual([8, 8]);
  await turn('Miss a day');
  // Missing a day changes nothing by itself. The next claim finds more than one day passed and
  // begins again at 1.
  expect(await days()).toEqual([8, 8]);
  await claimAll();
  expect(await days()).toEqual([1, 1]);
});

it('leaves a box when the bar is full, and gives others a box for each daily goal', async () => {
  const boxesOf = async (type: ClaimType, id = kMaya) => {
    const { claimable_items } = (await ask('GET', 'hubix/inventory_items', { id })) as { claimable_items: Claimable[] };
    return claimable_items.filter(({ data }) => data.claim_type === type).length;
  };
  await turn('Maya’s progress', 'goals');
  await turn('Fill the bar');
  // A full bar starts over at 0 and leaves its box to be claimed.
  expect([await fetchBar(), await boxesOf(ClaimType.PersonalDooberEventChallenge)]).toEqual([barAt(0), 1]);

  const query = { challenge_types: ChallengeType.DailyGoal };
  const classicGoals = async (id: number) =>
    ((await ask('GET', 'hubix/users/challenges', { query, id })) as { challenges: IChallengeResponse[] }).challenges;
  // The two kinds exclude each other: Maya has no goals with boxes, and Jonas has no personal
  // ones.
  expect([await classicGoals(kMaya), await fetchGoals(kJonas)]).toEqual([[], []]);
  countDeed(playerById(kJonas)!, { did: 'win a game' });
  await vi.advanceTimersByTimeAsync(3000);
  const [daily] = await classicGoals(kJonas);
  // The first plan asks for 3 words, 80 points and 1 win, so a win alone reaches just the last
  // goal and brings one box.
  expect(daily!.progress!.map(({ completed }) => completed)).toEqual([false, false, true]);
  expect(await boxesOf(ClaimType.DailyGoal, kJonas)).toBe(1);
});
