import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';

/** The first of those that wait for the player, as the list has them. Observable. */
export const nextGame = (): GameModel | undefined =>
  DependencyContainer.get(ScreenStoreTypes.GameList).yourTurnGames[0];
