/** The stripe of what picks an opponent for the player. */
export const PickMyMatchColors = { stripe: '#FD7527' } as const;
