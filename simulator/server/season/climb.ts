import { kDayInMillis } from '@/core/time/TimeConstants';
import { sendProgress } from '../challenges/progressMessages';
import { hasSeason } from '../goals/tracks';
import { players, type Player } from '../players';
import { now } from '../service';
import type { PlannedSeason } from './plannedSeasons';
import { needsNewerApp, progressRecord } from './records';
import { bringRewards } from './rewards';
import { currentSeason, levelAt, nextSeason, pointsUpTo, setPoints, standingOf, termOf } from './seasons';

/** Claimed goals carry players up, if they have a season. */
export function addPoints(player: Player, points: number): boolean {
  const season = currentSeason();
  if (!season || !hasSeason(player)) return false;
  const before = standingOf(season, player);
  setPoints(season, player, before.points + points);
  sendProgress(player, progressRecord(season, player));
  const levelOf = (sum: number) => levelAt(season, sum).level;
  if (levelOf(before.points + points) > levelOf(before.points)) bringRewards(player);
  return true;
}

/** To the very beginning of a level that lies ahead. */
export function addLevels(player: Player, count: number): void {
  const season = currentSeason();
  if (!season) return;
  const { points } = standingOf(season, player);
  const aim = Math.min(levelAt(season, points).level + count, season.levels.length - 1);
  addPoints(player, Math.max(pointsUpTo(aim) - points, 0));
}

/** Devices that know the season hear of its new times. */
function reschedule(season: PlannedSeason | undefined, times: { startsAt?: number; endsAt?: number }): void {
  if (!season) return;
  Object.assign(termOf(season), times, { changedAt: now() });
  for (const player of players.now)
    if (player.plid && hasSeason(player)) sendProgress(player, progressRecord(season, player));
}

/** It ends now, and the next one begins after a gap. */
export function endSeason(gap: number): void {
  const [season, next] = [currentSeason(), nextSeason()];
  if (!season) return;
  reschedule(next, startingAt(next, now() + gap));
  reschedule(season, { endsAt: now() });
}

export function endIn(days: number): void {
  reschedule(currentSeason(), { endsAt: now() + days * kDayInMillis });
}

/** Devices learn of it with their next question. */
export function needNewerApp(isNeeded: boolean): void {
  needsNewerApp.now = isNeeded;
  reschedule(currentSeason(), {});
}

/** The next one begins now, unless one runs. */
export function beginNext(): void {
  const next = nextSeason();
  if (!currentSeason()) reschedule(next, startingAt(next, now()));
}

function startingAt(season: PlannedSeason | undefined, startsAt: number) {
  if (!season) return {};
  const { endsAt, startsAt: planned } = termOf(season);
  return { startsAt, endsAt: startsAt + endsAt - planned };
}
