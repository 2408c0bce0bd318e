import type { Edition } from '@/core/build/RNBuildConfig';

/** What not every edition offers. */
export const SkuFeature = {
  WordOfTheDay: 'WordOfTheDay',
  Memories: 'Memories',
  FastPlay: 'FastPlay',
  /** The player's level beside the name in the heads-up display. */
  HUDLevel: 'HUDLevel',
  /** The pages that the player has read, in place of the line below their name on home. */
  HUDAchievementsProgressBar: 'HUDAchievementsProgressBar',
  /** The round button over the games list that starts a game. */
  FAB: 'FAB',
  Leaderboard: 'Leaderboard',
} as const;

export type SkuFeature = keyof typeof SkuFeature;

const everything = new Set(Object.values(SkuFeature));

/** The first edition stays the plain game that its players know. */
export const editionFeatures: Record<Edition, ReadonlySet<SkuFeature>> = {
  lrm1: new Set([SkuFeature.WordOfTheDay, SkuFeature.FAB, SkuFeature.Leaderboard]),
  lrm2: everything,
  // Its home has the season’s card for that.
  lrm3: new Set([...everything].filter(feature => feature !== SkuFeature.HUDAchievementsProgressBar)),
};
