import type { Player } from '../players';
import { memory } from '../service';

/** What players collect points on beside their games: the bar to the next box, or a whole season. */
export const tracks = ['none', 'goals', 'season'] as const;
export type Track = (typeof tracks)[number];

const chosen = memory(() => new Map<number, Track>());

export const trackOf = ({ id }: Pick<Player, 'id'>): Track => chosen.now.get(id) ?? 'none';
export const hasSeason = (player: Pick<Player, 'id'>): boolean => trackOf(player) === 'season';

export function setTrack({ id }: Player, track: Track): void {
  chosen.now.set(id, track);
}
