/** In points. */
export const kPickMyMatchHeight = 124;
