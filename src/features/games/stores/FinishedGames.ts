import { compareShallow, computed, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, token } from '@/core/container';
import { list, object, serialisable } from '@/core/model';
import { GameModel } from '../models/GameModel';
import type { GameStore } from './GameStore';
import { copiedGames, finishedGames } from './storedGames';

/**
 * How many rows share the finished games. Players have thousands, phones read no row over 2 MB, and the end of a game writes
 * one row. A prime number spreads ids of any pattern. Another one loses no game, but leaves old rows behind.
 */
const kRows = 17;

/** Keeps some of the game store's finished games on the device, so that a move writes only those in play. */
class FinishedGames {
  @serialisable(finishedGames(), { serverCopy: copiedGames }) accessor gameMap;

  constructor(
    private readonly row: number,
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    this.gameMap = gameStore.gameMap;
  }

  /** The same list until one of these games comes or goes. */
  @computed({ equals: compareShallow }) get games(): readonly GameModel[] {
    const { finishedGames, unsettledGames } = this.gameStore;
    return finishedGames.filter(game => Math.abs(game.id) % kRows === this.row && !unsettledGames.includes(game));
  }
}

/** The one row in which earlier versions kept them all. */
class FormerFinishedGames {
  @serialisable(list(object(GameModel)), { serverCopy: copiedGames })
  @observableRef
  accessor gameMap: readonly GameModel[] = [];

  /** Hands the games over, but for those that have a row already. */
  moveTo({ gameFlavor, gameMap }: GameStore): void {
    if (this.gameMap.length === 0) return;
    for (const game of this.gameMap) {
      game.flavor = gameFlavor;
      if (!gameMap.has(game.id)) gameMap.set(game.id, game);
    }
    this.gameMap = [];
  }
}

export const kFormerFinishedGames = token<FormerFinishedGames>('FinishedGames');
export const kFinishedGames = Array.from({ length: kRows }, (_, row) => token<object>(`FinishedGames${row}`));

export function bindFinishedGames(): void {
  DependencyContainer.bind(kFormerFinishedGames, FormerFinishedGames);
  for (const [row, each] of kFinishedGames.entries()) {
    const Row = class extends FinishedGames {
      constructor() {
        super(row);
      }
    };
    DependencyContainer.bind(each, Row);
  }
}
