/** The drawer's result when nobody has closed it: the opponent has moved, or the network is gone. */
export const kInterrupted = 'interrupted';
