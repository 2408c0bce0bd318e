import type { Player } from './players';
import { memory, now } from './service';

const kHour = 3_600_000;
const kDay = 24 * kHour;

/** The days that two players have played in a row. Times are in milliseconds. */
export type Streak = {
  readonly playerIds: readonly [number, number];
  days: number;
  /** By when both have to move again. */
  deadline: number;
  /** Who has moved since the last day was counted. */
  movers: ReadonlySet<number>;
};

const key = (one: number, other: number) => `${Math.min(one, other)}-${Math.max(one, other)}`;

/** At the start, with the hours that are left. */
const everyday = [
  [101, 106, 21, 31],
  [101, 107, 9, 5],
  [101, 102, 4, 27],
  [102, 107, 12, 22],
  [102, 104, 3, 20],
] as const;

const streaks = memory(scenario => {
  const known = scenario === 'newcomer' ? [] : everyday;
  return new Map<string, Streak>(
    known.map(([one, other, days, hours]) => [
      key(one, other),
      { playerIds: [one, other], days, deadline: now() + hours * kHour, movers: new Set() },
    ]),
  );
});

export const allStreaks = (): readonly Streak[] => [...streaks.now.values()];

/** In the server's own form. A streak that was not kept up is over. */
export function streakOf(one: number, other: number): { streak: number; streak_deadline: number } {
  const known = streaks.now.get(key(one, other));
  if (!known || known.deadline <= now()) return { streak: 0, streak_deadline: 0 };
  return { streak: known.days, streak_deadline: Math.floor(known.deadline / 1000) };
}

/** A day counts once both have moved; the next one has to follow within the day after. */
export function countMove(mover: Pick<Player, 'id'>, opponent: Pick<Player, 'id'>): void {
  const name = key(mover.id, opponent.id);
  const known = streaks.now.get(name);
  const isGoingOn = known && known.deadline > now();
  const streak: Streak = isGoingOn
    ? known
    : { playerIds: [mover.id, opponent.id], days: 0, deadline: now() + kDay, movers: new Set() };
  streaks.now.set(name, streak);
  streak.movers = new Set([...streak.movers, mover.id]);
  // The day that was counted last is not over as long as more than one is left.
  if (streak.movers.size < 2 || (streak.days > 0 && streak.deadline - now() > kDay)) return;
  streak.days += 1;
  streak.deadline = now() + 2 * kDay;
  streak.movers = new Set();
}
