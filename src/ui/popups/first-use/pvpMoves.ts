import { slot } from '@/core/slots/slot';

/** How many moves the player has made against people: the games count them. */
export const pvpMoveCount = slot<() => number>('pvpMoveCount', () => 0);
