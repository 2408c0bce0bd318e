import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { GameModel } from '../models/GameModel';
import { kFinishedGames } from './FinishedGames';
import type { GameStore } from './GameStore';

/** Brings the games of last time back: those in play, and then the finished ones, which are kept apart. */
export async function restoreGames(store: GameStore): Promise<void> {
  const localStorageService = DependencyContainer.get(ServiceTypes.LocalStorage);
  const context = { userStore: DependencyContainer.get(DomainStoreTypes.User) };
  await localStorageService.hydrate(store.name, store, context);
  const finishedGames = DependencyContainer.find(kFinishedGames);
  const isComplete = finishedGames && (await localStorageService.hydrate(kFinishedGames, finishedGames, context));
  runInAction(() => {
    for (const game of store.games) game.flavor = store.gameFlavor;
    // From 0 on the server sends all moves again.
    if (!isComplete) store.highestMoveId = 0;
  });
  leaveBreadcrumb(store);
}

function leaveBreadcrumb({ gameMap, games, outOfSyncGameIds }: GameStore): void {
  const count = (isWanted: (game: GameModel) => boolean) => games.filter(isWanted).length;
  DependencyContainer.get(ServiceTypes.Logging).leaveBreadcrumb('GameStore post-hydration data', {
    matchmaking: count(game => game.is_matchmaking),
    offlineGames: count(({ id }) => id < 0),
    onlineGames: count(({ id }) => id > 0),
    oosCount: outOfSyncGameIds.length,
    oosGameIds: outOfSyncGameIds.join(),
    rivalsGame: count(game => game.isWordRivals),
    totalGames: gameMap.size,
  });
}
