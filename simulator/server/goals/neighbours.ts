import type { Player } from '../players';
import type { Request } from '../service';
import type { Deed } from './counts';

/** Further challenges of one player, as the app asks for them. */
export const personalRecords: ((player: Player, query: Request['query']) => readonly object[])[] = [];

/** Told of all that players do. */
export const deedListeners: ((player: Player, deed: Deed) => void)[] = [];

/** Asked with the points of each goal that a player has claimed. Points that one takes do not go to the bar. */
export const pointsTakers: ((player: Player, points: number) => boolean)[] = [];
