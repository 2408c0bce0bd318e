import { slot } from '@/core/slots/slot';

/** A move that the server has accepted. */
type MoveCreateEvent = { readonly move?: object };
type MoveHandler = (event: MoveCreateEvent) => unknown;

/**
 * Lets a handler hear only of the player's own moves in games against people. The games bring it:
 * `MoveUtils.filterGameMoveCreateEvent`. Until then every move counts.
 */
export const gameMoveFilter = slot('gameMoveFilter', (handler: MoveHandler): MoveHandler => handler);
