/**
 * The features that sign-in and home cannot do without. Their code runs before the first screen, for every player and
 * at every launch. All others stand in `laterFeatures.ts`: moving a feature's line there moves the feature.
 */
export { registerFinalSunset } from '@/features/editions';
export { registerGames } from '@/features/games';
export { registerGamesList } from '@/features/games-list';
export { registerPlayers } from '@/features/players';
export { registerSignIn } from '@/features/sign-in';
