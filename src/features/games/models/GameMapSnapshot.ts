import type { GameSnapshot } from '@/core/bridge/RNGameListBridge';
import type { GameModel } from './GameModel';

const kMissing = -1;

/** What the native list compares with its own games. */
export class GameMapSnapshot implements GameSnapshot {
  private constructor(
    readonly games: GameSnapshot['games'],
    readonly serverGameIds: readonly number[],
  ) {}

  /** Games of which the device has only the last move cannot be compared. */
  static build(games: readonly (GameModel | null | undefined)[], serverGameIds?: readonly number[]): GameMapSnapshot {
    const entries = games.flatMap(game => {
      if (!game || game.isAbridged) return [];
      const moves = game.moves.map(move => move?.id ?? kMissing);
      return [[game.id, { moves, users: game.users.map(user => user?.id ?? kMissing) }] as const];
    });
    return new GameMapSnapshot(Object.fromEntries(entries), serverGameIds ?? []);
  }
}
