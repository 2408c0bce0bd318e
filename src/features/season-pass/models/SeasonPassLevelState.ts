/** How a level of the path stands to the player. */
export const SeasonPassLevelState = { Incomplete: 'incomplete', Current: 'current', Complete: 'complete' } as const;
export type SeasonPassLevelState = (typeof SeasonPassLevelState)[keyof typeof SeasonPassLevelState];
