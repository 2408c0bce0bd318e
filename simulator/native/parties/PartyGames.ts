import type { Move } from '../../rules/Move';
import type { BoardGame } from '../gameboard/Board';

/** The player's own board in a match, for the `Gameboard` that it is played on. */
export class PartyGames {
  all: readonly BoardGame[] = [];
  private readonly listeners = new Set<() => void>();

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** The server may not have heard of the last words yet. */
  take(game: BoardGame): void {
    const [known] = this.all;
    const isBehind = known?.id === game.id && (known.moves?.length ?? 0) > (game.moves?.length ?? 0);
    if (!isBehind) this.put([game]);
  }

  addMove(move: Move): void {
    this.put(this.all.map(game => ({ ...game, moves: [...(game.moves ?? []), move] })));
  }

  clear(): void {
    this.put([]);
  }

  private put(games: readonly BoardGame[]): void {
    this.all = games;
    for (const listener of this.listeners) listener();
  }
}
