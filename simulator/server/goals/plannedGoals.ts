import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import * as ids from '@/core/catalogue/productIds';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import type { BoxAssetName } from '@/features/rewards/boxes/boxProducts';
import { boxPackageId } from '../catalogue';
import { kOrbitCoin, orbitPackageId } from '../collections/collectionCoins';
import type { Challenge, Goal } from '../challenges/plannedChallenges';
import { spoken } from '../spoken';

/** The day changes at seven, by universal time. */
const kChange = 7 * kHourInMillis;
export const dayAt = (time: number): number => Math.floor((time - kChange) / kDayInMillis);
export const startOfDay = (day: number): number => day * kDayInMillis + kChange;

/** What the reward for a goal comes in. */
export const pointsPackageId = (points: number): string => `personal_points_${points}`;
export const pointsIn = (packageId: string): number => Number(packageId.split('_').at(-1)) || 0;

/** A goal of one player. Once claimed, it pays its points, or else what is in its package. */
export interface PersonalGoal extends Goal {
  readonly points: number;
  readonly package: string;
}

export interface PersonalChallenge extends Challenge {
  readonly playerId: number;
  readonly goals: readonly PersonalGoal[];
  /** Its goals are reached one after another, and each counts from the start. */
  readonly isChained: boolean;
}

const goal = (type: ChallengeGoalType, value: number, points: number, subtype?: string): PersonalGoal => ({
  type,
  value,
  subtype,
  points,
  package: pointsPackageId(points),
  more: { rewards: { personal_points: points, claimables: [{ id: pointsPackageId(points) }], packages: [] } },
});

/** Besides its points it pays coins of the collection that runs. */
const goalForCoins = (type: ChallengeGoalType, value: number, points: number, subtype: string): PersonalGoal => {
  const coins = 10;
  const id = orbitPackageId(coins, points);
  const rewards = {
    personal_points: points,
    collection_coins: { [kOrbitCoin]: coins },
    claimables: [{ id }],
    packages: [],
  };
  return { ...goal(type, value, points, subtype), package: id, more: { rewards } };
};

const goalForBox = (type: ChallengeGoalType, value: number, box: BoxAssetName): PersonalGoal => ({
  type,
  value,
  points: 0,
  package: boxPackageId(box),
  more: { rewards: { claimables: [{ id: boxPackageId(box) }], packages: [] } },
});

/** A word to spell, one for each language. All have the same length. */
const goalForWord = (points: number, words: string): PersonalGoal => ({
  ...goal(ChallengeGoalType.PlayLettersFromWord, words.indexOf('|'), points),
  get subtype() {
    return spoken(words);
  },
});

/** Goals of one kind: each plan holds for some days, and one follows the other. */
interface Cycle {
  readonly type: ChallengeType;
  readonly name: string;
  /** From one beginning to the next. */
  readonly days: number;
  /** Some rest between two. */
  readonly lasts?: number;
  /** How many days of it are over when the world begins. */
  readonly passed: number;
  readonly isChained?: boolean;
  readonly plans: readonly (readonly PersonalGoal[])[];
}

const { AnyBonusTile, Bingo, ClaimPersonalDailyGoals, ClubMatesMove, DefeatSoloSeriesBot } = ChallengeGoalType;
const { GamesWon, GreaterThanPoint, NewGamesCreated, PlayWordsWithLetter } = ChallengeGoalType;
const { Points, UseMultipleConsumable, WordLength, WordsPlayed } = ChallengeGoalType;

/** By their place, which is a digit of the challenges' ids. Squares are named as on the board. */
const cycles: readonly Cycle[] = [
  {
    type: ChallengeType.PersonalDooberEvent,
    name: 'keys',
    days: 60,
    passed: 20,
    // Nothing counts for it but the points of claimed goals.
    plans: [[{ type: ClaimPersonalDailyGoals, value: 500, points: 0, package: '' }]],
  },
  {
    type: ChallengeType.PersonalDailyGoal,
    name: 'daily_goals',
    days: 1,
    passed: 0,
    plans: [
      [
        goal(PlayWordsWithLetter, 1, 40, 'Y'),
        goal(WordLength, 5, 60, '5'),
        goalForCoins(GreaterThanPoint, 1, 50, '30'),
        goal(GamesWon, 1, 70),
        goalForWord(80, 'TEAPOT|TETERA|BOUGIE|KUCHEN|TEIERA|CANECA'),
      ],
      [
        goal(PlayWordsWithLetter, 2, 40, 'H'),
        goal(WordsPlayed, 6, 50),
        goal(AnyBonusTile, 3, 60, 'DW'),
        goalForWord(80, 'LEMON|CREMA|POIRE|BIRNE|PESCA|MANGA'),
      ],
      [goal(Points, 150, 60), goal(NewGamesCreated, 1, 40), goal(GreaterThanPoint, 2, 70, '25')],
    ],
  },
  {
    type: ChallengeType.PersonalPremiumDailyGoal,
    name: 'premium_daily_goals',
    days: 1,
    passed: 0,
    plans: [
      [goal(Bingo, 1, 120), goal(WordsPlayed, 10, 90)],
      [goal(GamesWon, 2, 120), goal(PlayWordsWithLetter, 3, 90, 'R')],
    ],
  },
  {
    type: ChallengeType.PersonalWeeklyChallenge,
    name: 'weekly_chain',
    days: 7,
    passed: 4,
    isChained: true,
    plans: [
      [
        goal(WordsPlayed, 10, 60),
        goal(AnyBonusTile, 12, 80, 'DL'),
        goal(AnyBonusTile, 20, 120, 'DL'),
        goal(Points, 600, 150),
      ],
      [goal(WordsPlayed, 15, 60), goal(WordsPlayed, 30, 80), goal(GamesWon, 3, 120), goal(Points, 800, 150)],
    ],
  },
  {
    type: ChallengeType.PersonalExtWeeklyChallenge,
    name: 'extended_weekly_chain',
    days: 7,
    passed: 4,
    isChained: true,
    plans: [[goal(Points, 1000, 100), goal(Points, 1500, 100), goal(Points, 2000, 100)]],
  },
  {
    type: ChallengeType.PersonalSoloChallenge,
    name: 'ladder_event',
    days: 6,
    lasts: 5,
    passed: 1,
    plans: [[goal(DefeatSoloSeriesBot, 3, 100)]],
  },
  {
    type: ChallengeType.PersonalSeasonalChallenge,
    name: 'seasonal_goals',
    days: 30,
    passed: 12,
    plans: [
      [
        goal(NewGamesCreated, 10, 200),
        goal(
          UseMultipleConsumable,
          5,
          150,
          JSON.stringify([ids.kStoreHindsightProductId, ids.kStoreSwapPlusProductId]),
        ),
      ],
    ],
  },
  {
    type: ChallengeType.PersonalWeekendChallenge,
    name: 'weekend_goals',
    days: 7,
    lasts: 3,
    passed: 1,
    plans: [[goal(Points, 250, 90), goal(UseMultipleConsumable, 2, 60, JSON.stringify([ids.kStoreHeatMapProductId]))]],
  },
  {
    type: ChallengeType.DailyGoal,
    name: 'daily_boxes',
    days: 1,
    passed: 0,
    plans: [
      [
        goalForBox(WordsPlayed, 3, 'mystery_box_bronze_01'),
        goalForBox(Points, 80, 'mystery_box_bronze_02'),
        goalForBox(GamesWon, 1, 'mystery_box_silver_05'),
      ],
      [
        goalForBox(NewGamesCreated, 1, 'mystery_box_bronze_01'),
        goalForBox(WordsPlayed, 5, 'mystery_box_bronze_03'),
        goalForBox(Points, 150, 'mystery_box_silver_05'),
      ],
    ],
  },
];

/** Members of clubs have it besides their others of the day. */
export const clubGoal = goal(ClubMatesMove, 3, 60);

/** One of a player's goals. A round is one plan's time, and the first one runs when the world begins. */
function challengeOf(playerId: number, firstDay: number, place: number, round: number): PersonalChallenge {
  const { days, isChained = false, lasts = days, name, passed, plans, type } = cycles[place]!;
  const day = firstDay - passed + round * days;
  const startsAt = startOfDay(day);
  return {
    // Never that of another player.
    id: (playerId * 100_000 + day) * 10 + place,
    name,
    type,
    status: 'Published',
    startsAt,
    endsAt: startOfDay(day + lasts),
    changedAt: startsAt,
    goals: plans[round % plans.length]!,
    isChained,
    playerId,
    config: { is_chained: isChained },
  };
}

/** What a player has now and next, of each kind. */
export const challengesAround = (playerId: number, firstDay: number, time: number): PersonalChallenge[] =>
  cycles.flatMap(({ days, passed }, place) => {
    const round = Math.floor((dayAt(time) - firstDay + passed) / days);
    return [round, round + 1].map(each => challengeOf(playerId, firstDay, place, each));
  });
