import type { Player } from '../players';
import type { Request } from '../service';

/** Further challenges of one player, as the app asks for them. */
export const personalRecords: ((player: Player, query: Request['query']) => readonly object[])[] = [];

/** Called with the points of each goal that a player has claimed. */
export const pointsListeners: ((player: Player, points: number) => void)[] = [];
