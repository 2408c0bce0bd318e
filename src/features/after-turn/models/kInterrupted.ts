/** The drawer's result when the player has not closed it: the opponent has moved, or the network is gone. */
export const kInterrupted = 'interrupted';
