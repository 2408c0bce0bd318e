import { slot } from '@/core/slots/slot';

/** Asks a player who would lose something by it, such as the place in a match between teams. `true` asks nothing. */
export const mayLeaveForGame = slot<() => true | Promise<boolean>>('mayLeaveForGame', () => true);
