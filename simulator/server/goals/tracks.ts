/*
 * Remembers which track of goals a player is on and answers what that track includes. Players
 * without an entry of their own follow `firstDay.track`, until `setTrack` writes one for them.
 */
import type { Player } from '../players';
import { memory } from '../service';
import { firstDay, type Track } from './firstDay';

export type { Track };

export const tracks = ['none', 'daily goals', 'goals', 'season'] as const satisfies readonly Track[];

const [kKofi, kJonas] = [111, 115];

const chosen = memory(
  () =>
    new Map<number, Track>([
      [kJonas, 'daily goals'],
      [kKofi, firstDay.track === 'none' ? 'none' : 'goals'],
    ]),
);

export const trackOf = ({ id }: Pick<Player, 'id'>): Track => chosen.now.get(id) ?? firstDay.track;
/** Goals that pay points. */
export const hasPersonalGoals = (player: Pick<Player, 'id'>): boolean =>
  trackOf(player) === 'goals' || trackOf(player) === 'season';
/**
 * A season includes the personal goals, so `hasPersonalGoals` is true here too.
 */
export const hasSeason = (player: Pick<Player, 'id'>): boolean => trackOf(player) === 'season';

export function setTrack({ id }: Player, track: Track): void {
  chosen.now.set(id, track);
}
