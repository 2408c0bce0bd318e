import { slot } from '@/core/slots/slot';

/** Leads from the board to the place where players go on with a duel that they have paid for. */
export const duelLobby = slot<() => Promise<void>>('duelLobby', async () => {});
