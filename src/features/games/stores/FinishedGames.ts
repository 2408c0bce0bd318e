import { DomainStoreTypes, inject, token } from '@/core/container';
import { serialisable } from '@/core/model';
import { finishedGames } from './storedGames';

/** Keeps the finished games of the game store on the device, so that a move writes only those in play. */
export class FinishedGames {
  @serialisable(finishedGames()) accessor gameMap;

  constructor(readonly gameStore = inject(DomainStoreTypes.Game)) {
    this.gameMap = gameStore.gameMap;
  }
}

export const kFinishedGames = token<FinishedGames>('FinishedGames');
