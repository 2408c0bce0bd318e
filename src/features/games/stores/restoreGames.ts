import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes, type Token } from '@/core/container';
import type { GameModel } from '../models/GameModel';
import { kFinishedGames, kFormerFinishedGames } from './FinishedGames';
import type { GameStore } from './GameStore';

/** Brings the games of last time back: those in play, and then the finished ones, which are kept apart. */
export async function restoreGames(store: GameStore): Promise<void> {
  const localStorageService = DependencyContainer.get(ServiceTypes.LocalStorage);
  const { gameFlavor } = store;
  const context = { userStore: DependencyContainer.get(DomainStoreTypes.User), gameFlavor };
  const restore = (key: Token<object>, how?: { writtenLast: true }) =>
    localStorageService.hydrate(key, DependencyContainer.get(key), context, how);
  // The store also keeps which moves are there: it is written behind the games.
  const isWhole = [await localStorageService.hydrate(store.name, store, context, { writtenLast: true })];
  for (const row of kFinishedGames) isWhole.push(await restore(row));
  isWhole.push(await restore(kFormerFinishedGames, { writtenLast: true }));
  runInAction(() => {
    DependencyContainer.get(kFormerFinishedGames).moveTo(store);
    // From 0 on the server sends all moves again.
    if (isWhole.includes(false)) store.highestMoveId = 0;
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
