/** The place of a level's row within the path. */
export const CellPosition = { First: 0, Center: 1, Last: 2 } as const;
export type CellPosition = (typeof CellPosition)[keyof typeof CellPosition];
