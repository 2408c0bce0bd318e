/*
 * Checks what the models derive from server data: tiers, star boxes, unlocking and progress.
 * `ladderOf` turns short goal descriptions into a server-like record and fills a `ChallengeModel`
 * from it. The tests wrap that model in a `SoloChallenge`, or one or more of them in a
 * `SoloChallengeSequence`, and compare the getters. Goal indexes start at 0.
 */
import { expect, it } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { ChallengeModel, ChallengeUtils } from '@/features/challenges';
import { SoloChallenge } from './SoloChallenge';
import { SoloChallengeSequence } from './SoloChallengeSequence';

interface Goal {
  readonly stars?: number;
  readonly difficulty?: number;
  readonly isBeaten?: boolean;
  readonly hasBox?: boolean;
}

/**
 * One record feeds both steps, the model's own fields and then its rewards. Ladders that share a
 * sequence need different ids, because goals are looked up by ladder id.
 */
function ladderOf(goals: readonly Goal[], interval_rewards?: object, id = 1): ChallengeModel {
  const record = {
    id,
    type: ChallengeType.SoloSeries,
    interval_rewards,
    progress: goals.map(({ difficulty, hasBox, isBeaten = false, stars }, index) => ({
      index,
      completed: isBeaten,
      attempt_meta: stars === undefined ? undefined : { game_id: index, stars },
      goal_config_data: JSON.stringify({ config: { difficulty } }),
      rewards: { claimables: hasBox ? [{ id: `box_${index}` }] : [] },
    })),
  };
  const ladder = new ChallengeModel();
  ladder.update(record);
  ChallengeUtils.updateChallengeRewardsFromResponse(ladder, record);
  return ladder;
}
/**
 * Only the first `beaten` goals can get stars: spreading `false` adds no key, so the others end up
 * without `attempt_meta`.
 */
const goals = (count: number, beaten = 0, stars?: number): Goal[] =>
  Array.from({ length: count }, (_, index) => ({ isBeaten: index < beaten, ...(index < beaten && { stars }) }));

it('a tier ends with its box, and goals above the last box can be played, too', () => {
  const tiers = (boxes: readonly number[]) =>
    new SoloChallenge(
      ladderOf(goals(9).map((goal, index) => ({ ...goal, hasBox: boxes.includes(index) }))),
    ).sections.map(({ claimables, data, tierIndex }) => [
      tierIndex,
      data.map(({ index }) => index).join(''),
      claimables.length,
    ]);
  expect(tiers([2, 5, 8])).toEqual([
    [3, '876', 1],
    [2, '543', 1],
    [1, '210', 1],
  ]);
  expect(tiers([5])).toEqual([
    [2, '876', 0],
    [1, '543210', 1],
  ]);
});

it('boxes for stars come at shares of all stars, or at numbers of them', () => {
  const starsOf = (rewards: object, isSequence = false) => {
    const ladder = ladderOf(goals(10), rewards);
    const { intervalRewards } = isSequence ? new SoloChallengeSequence([ladder]) : new SoloChallenge(ladder);
    return intervalRewards.map(({ previousRewardPercent, starGoal }) => [starGoal, previousRewardPercent]);
  };
  // The digits after the dot are a percentage, rounded up to whole stars: of 30 stars, 0.25 makes
  // 7.5, so 8, and 0.100 makes all 30.
  const shares = { '0.100': {}, '0.25': {}, '0.50': {} };
  const expected = [
    [8, 0],
    [15, 0.25],
    [30, 0.5],
  ];
  expect(starsOf(shares)).toEqual(expected);
  // A share of 150 % would need 45 of 30 stars and yields no box. The key 12 is a plain count and
  // is sorted in between 8 and 15.
  expect(starsOf({ ...shares, '0.150': {}, 12: {} }, true).map(([stars]) => stars)).toEqual([8, 12, 15, 30]);
  // The key "0.5" is 5 %.
  expect(starsOf({ '0.5': {} })).toEqual([[2, 0]]);
});

it.each([
  [5, null, 8],
  [10, 8, 15],
  [30, 30, 30],
])('with %d stars the box at %s is reached, and the one at %s comes next', (stars, reached, next) => {
  // Fills the goals from the bottom, three stars at most: 10 stars become 3, 3, 3, 1 and then
  // zeros.
  const each = Array.from({ length: 10 }, (_, index) => ({ stars: Math.min(3, Math.max(0, stars - 3 * index)) }));
  const sequence = new SoloChallengeSequence([ladderOf(each, { '0.25': {}, '0.50': {}, '0.100': {} })]);
  expect([sequence.previousIntervalReward?.starGoal ?? null, sequence.currentIntervalReward?.starGoal]).toEqual([
    reached,
    next,
  ]);
});

it('a ladder opens when the one before it is done, and goals are counted through', () => {
  const sequence = new SoloChallengeSequence([ladderOf(goals(9, 9, 3)), ladderOf(goals(9, 1, 1), undefined, 2)]);
  const [, second] = sequence.soloChallenges;
  expect(sequence.latestUnlockedLadder).toBe(second);
  // The first ladder takes up 0 to 8, so the second one's beaten goal 0 counts as 9 and its open
  // goal 1 as 10.
  expect([sequence.latestPlayableGoalIndex, sequence.latestCompletedGoalIndex]).toEqual([10, 9]);
  expect(sequence.getAbsoluteGoalIndexInSequenceWithIds(2, 1)).toBe(10);
  // 9 goals with 3 stars and one with 1 make 28, out of 18 goals times 3.
  expect([sequence.masteryProgress, sequence.masteryStarTotal, sequence.isMasteryCompleted]).toEqual([28, 54, false]);
  const done = new SoloChallengeSequence([ladderOf(goals(9, 9, 3))]);
  expect([done.latestPlayableGoalIndex, done.isChallengeCompleted, done.isMasteryCompleted]).toEqual([8, true, true]);
});

it('stars are still to be had from the weakest bot, or where there are fewest', () => {
  const ladder = new SoloChallenge(
    ladderOf([
      { stars: 3, difficulty: 1 },
      { stars: 1, difficulty: 4 },
      { stars: 2, difficulty: 2 },
      { difficulty: 5 },
    ]),
  );
  const indexes = (list: readonly { readonly index: number }[]) => list.map(({ index }) => index);
  // Goal 0 has its three stars and drops out. Goal 3 was given no stars, which counts as zero and
  // puts it first in the second list.
  expect(indexes(ladder.incompleteMasteryGoalsSortedByLowestBot)).toEqual([2, 1, 3]);
  expect(indexes(ladder.incompleteMasteryGoalsSortedByFewestStars)).toEqual([3, 1, 2]);
});

it('what was completed behind an open goal does not count for a sequence', () => {
  const ladder = ladderOf([{ isBeaten: true }, {}, { isBeaten: true }]);
  // The ladder takes its highest completed goal, 2, while the sequence stops before the first open
  // one, at 0.
  expect(new SoloChallenge(ladder).latestCompletedGoalIndex).toBe(2);
  expect(new SoloChallengeSequence([ladder]).latestCompletedGoalIndex).toBe(0);
});
