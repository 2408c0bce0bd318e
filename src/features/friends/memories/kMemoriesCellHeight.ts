/** In points. */
export const kMemoriesCellHeight = 118;
