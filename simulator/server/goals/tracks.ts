import type { Player } from '../players';
import { memory } from '../service';
import { firstDay, type Track } from './firstDay';

export type { Track };

export const tracks = ['none', 'daily goals', 'goals', 'season'] as const satisfies readonly Track[];

const [kMaya, kGreta, kLeo, kSuki, kKofi, kJonas] = [101, 102, 103, 107, 111, 115];

const chosen = memory(scenario => {
  const first = scenario === 'everyday' ? firstDay.track : 'none';
  return new Map<number, Track>([
    [kJonas, 'daily goals'],
    [kMaya, first],
    [kGreta, first],
    [kLeo, first],
    [kSuki, first],
    [kKofi, first === 'none' ? first : 'goals'],
  ]);
});

export const trackOf = ({ id }: Pick<Player, 'id'>): Track => chosen.now.get(id) ?? 'none';
/** Goals that pay points. */
export const hasPersonalGoals = (player: Pick<Player, 'id'>): boolean =>
  trackOf(player) === 'goals' || trackOf(player) === 'season';
export const hasSeason = (player: Pick<Player, 'id'>): boolean => trackOf(player) === 'season';

export function setTrack({ id }: Player, track: Track): void {
  chosen.now.set(id, track);
}
