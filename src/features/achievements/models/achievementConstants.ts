/** The map of levels has so many in each of its genres. */
export const kNumLevelsPerGenre = 5;
/** Rims around the signs of achievements: plain, bronze, silver and gold. */
export const kNumAchievementTierImages = 4;
