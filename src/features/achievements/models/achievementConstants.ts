/** The number of levels in each genre of the map. */
export const kNumLevelsPerGenre = 5;
/** Rims around the signs of achievements: plain, bronze, silver and gold. */
export const kNumAchievementTierImages = 4;
