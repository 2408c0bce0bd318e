import { kDayInMillis, kHourInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { playerByAccount, type Player } from '../players';
import { settingsOf } from '../playerSettings';
import { memory, now } from '../service';

/** By account. */
export type Scores = Map<number, number>;

export type Week = {
  readonly number: number;
  readonly startsAt: number;
  endsAt: number;
  readonly scores: Scores;
  /** Who has got the reward of this week, or has heard that there is none. */
  readonly paid: Set<number>;
};

/** Accounts that the server was asked to take off all boards. */
const removed = memory(() => new Set<number>());
export const removeFromBoards = ({ plid }: Pick<Player, 'plid'>): unknown => removed.now.add(plid);

export const takesPart = (player: Pick<Player, 'id'>): boolean =>
  !['0', 'false'].includes(String(settingsOf(player).leaderboard_show_user ?? 1));

/** Players who stop taking part are only hidden: their scores are there again when they return. */
const isHidden = (account: number): boolean => {
  const player = playerByAccount(account);
  return removed.now.has(account) && player !== undefined && !takesPart(player);
};

interface Plan {
  /** As the experiment has it now. */
  readonly name: () => string;
  /** Packages, from the first place on. */
  readonly rewards: () => readonly string[];
  readonly thisWeek: () => Scores;
  readonly lastWeek: () => Scores;
}

const week = (number: number, startsAt: number, scores: Scores): Week => ({
  number,
  startsAt,
  endsAt: startsAt + kWeekInMillis,
  scores,
  paid: new Set(),
});

/** A board that begins anew each week. */
export function weeklyBoard({ lastWeek, name, rewards, thisWeek }: Plan) {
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
      /** A week that is over stays the one that runs: its points are still being counted. */
      isLate: false,
    };
  });

  /** With an offset of 1 the one before the running week. */
  function weekOf(offset = 0): Week | undefined {
    const { all, isLate } = weeks.now;
    const last = all.at(-1)!;
    if (!isLate && last.endsAt <= now()) {
      weeks.now.all = [...all, week(last.number + 1, Math.max(last.endsAt, now() - kDayInMillis), new Map())];
    }
    return weeks.now.all.at(-1 - offset);
  }

  return {
    name,
    weekOf,
    counting: {
      get isLate(): boolean {
        return weeks.now.isLate;
      },
      set isLate(isLate: boolean) {
        weeks.now.isLate = isLate;
      },
    },
    /** The app hears of it with its next look at the board. */
    endWeekSoon: (): void => void (weekOf()!.endsAt = now() + 10_000),
    book(account: number, count: number): void {
      const { scores } = weekOf()!;
      if (account && count) scores.set(account, (scores.get(account) ?? 0) + count);
    },
    /** For a rank, from 0. */
    rewardFor: (rank: number): string | undefined => rewards()[rank],
  };
}
export type WeeklyBoard = ReturnType<typeof weeklyBoard>;

/** From the first place on. */
export const standingsOf = ({ scores }: Week) =>
  [...scores]
    .filter(([id]) => !isHidden(id))
    .toSorted(([, a], [, b]) => b - a)
    .map(([id, score], rank) => ({ id, rank, score }));

export const rankOf = (of: Week, account: number): number => standingsOf(of).findIndex(({ id }) => id === account);
