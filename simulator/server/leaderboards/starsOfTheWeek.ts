import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kHourInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import type { experimentDefaults } from '@/features/quick-play/experimentDefaults';
import { rewardsByRank } from '@/features/leaderboards/weeks/rewardsByRank';
import { playerById } from '../players';
import { memory, now } from '../service';
import { variablesOf } from '../services/experiments';

type Rules = (typeof experimentDefaults)['QuickPlayEvents'];
export const rules = (): Rules => variablesOf(ColdLaunchOptimizations.QuickPlayEvents) as Rules;

/** Stars by account. */
type Stars = Map<number, number>;

export type Week = {
  readonly number: number;
  readonly startsAt: number;
  endsAt: number;
  readonly stars: Stars;
  /** Who has got the reward of this week, or has heard that there is none. */
  readonly paid: Set<number>;
};

const kMaya = 101;
/** An account that the game server does not know. */
const kStranger = 9990;

const accountOf = (id: number): number => playerById(id)?.plid ?? 0;

/** By player, from the first place on. */
const thisWeek = (): Stars =>
  new Map([
    ...Object.entries({
      107: 96,
      115: 88,
      102: 81,
      112: 74,
      105: 70,
      519: 63,
      104: 58,
      114: 52,
      103: 47,
      514: 41,
      116: 36,
      [kMaya]: 34,
      117: 31,
      113: 28,
      119: 25,
      121: 22,
      123: 20,
      124: 17,
      501: 15,
      503: 12,
      505: 9,
      507: 6,
      126: 3,
    }).map(([id, stars]) => [accountOf(Number(id)), stars] as const),
    [kStranger, 29],
  ]);

const lastWeek = (): Stars =>
  new Map(
    Object.entries({ 107: 61, [kMaya]: 57, 115: 55, 102: 49, 105: 40, 104: 33, 103: 21, 116: 12 }).map(
      ([id, stars]) => [accountOf(Number(id)), stars],
    ),
  );

const week = (number: number, startsAt: number, stars: Stars): Week => ({
  number,
  startsAt,
  endsAt: startsAt + kWeekInMillis,
  stars,
  paid: new Set(),
});

/** The last week comes first. */
const weeks = memory(scenario => {
  // Three days and a bit are left.
  const startsAt = now() - 4 * kDayInMillis + kHourInMillis;
  const isNew = scenario === 'newcomer';
  return {
    all: [
      week(41, startsAt - kWeekInMillis, isNew ? new Map() : lastWeek()),
      week(42, startsAt, isNew ? new Map() : thisWeek()),
    ] as readonly Week[],
    /** A week that is over stays the one that runs: the stars are still being counted. */
    isLate: false,
  };
});

export const counting = {
  get isLate(): boolean {
    return weeks.now.isLate;
  },
  set isLate(isLate: boolean) {
    weeks.now.isLate = isLate;
  },
};

/** With an offset of 1 the one before the running week. */
export function weekOf(offset = 0): Week | undefined {
  const { all, isLate } = weeks.now;
  const last = all.at(-1)!;
  if (!isLate && last.endsAt <= now()) {
    weeks.now.all = [...all, week(last.number + 1, Math.max(last.endsAt, now() - kDayInMillis), new Map())];
  }
  return weeks.now.all.at(-1 - offset);
}

/** The app hears of it with its next look at the board. */
export const endWeekSoon = (): void => void (weekOf()!.endsAt = now() + 10_000);

/** From the first place on. */
export const standingsOf = ({ stars }: Week) =>
  [...stars].toSorted(([, a], [, b]) => b - a).map(([id, score], rank) => ({ id, rank, score }));

export const rankOf = (of: Week, account: number): number => standingsOf(of).findIndex(({ id }) => id === account);

export function bookStars(account: number, count: number): void {
  const { stars } = weekOf()!;
  if (account && count) stars.set(account, (stars.get(account) ?? 0) + count);
}

/** The package for a rank, from 0. */
export const rewardFor = (rank: number): string | undefined => rewardsByRank(rules().rank_rewards)[rank];
