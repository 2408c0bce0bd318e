import { compareShallow, computed, type IComputedValue } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { placeGame, type PlacedGame } from './placeGame';

/** A game is placed anew only when something of it has changed: after a move that is one of thousands. */
const placings = new WeakMap<GameModel, IComputedValue<PlacedGame | undefined>>();

/** Observable. */
export function placeOf(game: GameModel): PlacedGame | undefined {
  let placing = placings.get(game);
  if (!placing) {
    placing = computed(() => placeGame(game), { name: 'placeOf', equals: compareShallow });
    placings.set(game, placing);
  }
  return placing.get();
}

const waitingGames = computed(
  () =>
    DependencyContainer.get(DomainStoreTypes.Game).games.filter(game => placeOf(game)?.section === 'YourTurn').length,
);

/** In how many games it is the player's turn. Observable. */
export const countWaitingGames = (): number => waitingGames.get();

/** It is the player's turn somewhere: all that stands above that game makes itself small. Observable. */
export const isGameWaiting = (): boolean => countWaitingGames() > 0;
