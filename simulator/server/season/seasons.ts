import { kDayInMillis } from '@/core/time/TimeConstants';
import type { Player } from '../players';
import { memory, now } from '../service';
import { kSeasonLength, kTides, seasons, type PlannedSeason } from './plannedSeasons';
import { pointsTo } from './levels';

const kMaya = 101;
const kDaysLeft = 6;
/** She stands on the twelfth level, players count from one, and has 340 of the next 500 points. */
const kMayasLevel = 11;
const kMayasProgress = 340;

/** When a season runs, the same for all players. */
export interface Term {
  startsAt: number;
  endsAt: number;
  changedAt: number;
}

/** They follow each other, and the one after the last begins when the panel says so. */
export const terms = memory(() => {
  const end = now() + kDaysLeft * kDayInMillis;
  const place = seasons.findIndex(({ id }) => id === kTides);
  return new Map(
    seasons.map(({ id }, index): [number, Term] => {
      const endsAt = end + (index - place) * kSeasonLength;
      return [id, { startsAt: endsAt - kSeasonLength, endsAt, changedAt: endsAt - kSeasonLength }];
    }),
  );
});
export const termOf = ({ id }: PlannedSeason): Term => terms.now.get(id)!;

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
const keyOf = (season: PlannedSeason, { id }: Pick<Player, 'id'>): string => `${season.id} ${id}`;

export function standingOf(season: PlannedSeason, player: Pick<Player, 'id'>): Standing {
  const known = standings.now.get(keyOf(season, player));
  if (known) return known;
  const isMayas = player.id === kMaya && season.id === kTides;
  return { points: isMayas ? pointsUpTo(kMayasLevel) + kMayasProgress : 0, changedAt: termOf(season).changedAt };
}

/** Beyond the last level points count no more. */
export function levelAt({ levels }: PlannedSeason, points: number) {
  const last = levels.length - 1;
  const ahead = levels.findIndex((_, index) => pointsUpTo(index) > points);
  if (ahead === -1) return { level: last, level_progress: 0, level_target: 0 };
  return { level: ahead - 1, level_progress: points - pointsUpTo(ahead - 1), level_target: pointsTo(ahead) };
}
