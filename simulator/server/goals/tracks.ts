import type { Player } from '../players';
import { memory } from '../service';

/** What players have beside their games: three goals a day with a box each, or many whose points fill a bar or a season. */
export const tracks = ['none', 'daily goals', 'goals', 'season'] as const;
export type Track = (typeof tracks)[number];

const kJonas = 115;

const chosen = memory(() => new Map<number, Track>([[kJonas, 'daily goals']]));

export const trackOf = ({ id }: Pick<Player, 'id'>): Track => chosen.now.get(id) ?? 'none';
/** Goals that pay points. */
export const hasPersonalGoals = (player: Pick<Player, 'id'>): boolean =>
  trackOf(player) === 'goals' || trackOf(player) === 'season';
export const hasSeason = (player: Pick<Player, 'id'>): boolean => trackOf(player) === 'season';

export function setTrack({ id }: Player, track: Track): void {
  chosen.now.set(id, track);
}
