/*
 * Lays the planned seasons end to end on the server's clock and keeps each player's points in
 * them. The terms are worked out once, when first read, and stay until the world is reset, so a
 * moved clock passes through the seasons instead of shifting them. The current, last and next
 * season come from comparing those terms with the clock. A level is not stored but derived from
 * the points when asked for.
 */
import { kDayInMillis } from '@/core/time/TimeConstants';
import type { Player } from '../players';
import { memory, now } from '../service';
import { kSeasonLength, kTides, seasons, type PlannedSeason } from './plannedSeasons';
import { pointsTo } from './levels';

const kDaysLeft = 6;

/** When a season runs, the same for all players. */
export interface Term {
  startsAt: number;
  endsAt: number;
  changedAt: number;
}

/** One follows the other. */
const terms = memory(() => {
  const changedAt = now();
  const end = changedAt + kDaysLeft * kDayInMillis;
  const place = seasons.findIndex(({ id }) => id === kTides);
  return new Map(
    seasons.map(({ id }, index): [number, Term] => {
      // The season at `place` ends at `end`. The one after it starts at that very moment and ends
      // one length later, so terms neither overlap nor leave a gap.
      const endsAt = end + (index - place) * kSeasonLength;
      return [id, { startsAt: endsAt - kSeasonLength, endsAt, changedAt }];
    }),
  );
});
export const termOf = ({ id }: PlannedSeason): Term => terms.now.get(id)!;

/**
 * The start belongs to the season and the end does not, so at the moment of change just the new
 * one runs.
 */
const isRunning = (season: PlannedSeason): boolean => termOf(season).startsAt <= now() && now() < termOf(season).endsAt;
export const currentSeason = (): PlannedSeason | undefined => seasons.find(isRunning);
export const lastSeason = (): PlannedSeason | undefined => seasons.findLast(season => termOf(season).endsAt <= now());
export const nextSeason = (): PlannedSeason | undefined => seasons.find(season => termOf(season).startsAt > now());

/** Points to a level from the season's start. */
export const pointsUpTo = (level: number): number =>
  Array.from({ length: level + 1 }, (_, index) => pointsTo(index)).reduce((sum, points) => sum + points, 0);

interface Standing {
  readonly points: number;
  readonly changedAt: number;
}
const standings = memory(() => new Map<string, Standing>());

export const standingOf = (season: PlannedSeason, { id }: Pick<Player, 'id'>): Standing =>
  standings.now.get(`${season.id} ${id}`) ?? { points: 0, changedAt: termOf(season).changedAt };

export function setPoints(season: PlannedSeason, player: Pick<Player, 'id'>, points: number): void {
  // Later than the change before, even within one millisecond or after the clock went back: 1000
  // is followed by at least 1001.
  const changedAt = Math.max(now(), standingOf(season, player).changedAt + 1);
  standings.now.set(`${season.id} ${player.id}`, { points, changedAt });
}

/** Beyond the last level points count no more. */
export function levelAt({ levels }: PlannedSeason, points: number) {
  const last = levels.length - 1;
  // If the steps were 0, 10 and 20 points, the sums would be 0, 10 and 30: 15 points put `ahead`
  // at 2, which gives level 1 with 5 of 20.
  const ahead = levels.findIndex((_, index) => pointsUpTo(index) > points);
  if (ahead === -1) return { level: last, level_progress: 0, level_target: 0 };
  return { level: ahead - 1, level_progress: points - pointsUpTo(ahead - 1), level_target: pointsTo(ahead) };
}
