import type { Player } from '../players';
import type { Request } from '../service';

/** Further challenges of one player, as the app asks for them. */
export const personalRecords: ((player: Player, query: Request['query']) => readonly object[])[] = [];

/** Asked with the points of each goal that a player has claimed. Points that one takes do not go to the bar. */
export const pointsTakers: ((player: Player, points: number) => boolean)[] = [];
