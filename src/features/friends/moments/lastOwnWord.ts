import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { MoveType, MoveUtils } from '@/features/games';

export interface PlayedWord {
  readonly word: string;
  readonly points: number;
}

/** The word that the player has just laid on the board. The server need not have it yet, and a quick opponent may have answered. */
export function lastOwnWord(): PlayedWord | undefined {
  const game = DependencyContainer.get(ScreenStoreTypes.Gameboard).attachedGame;
  const move = game?.moves.slice(-2).findLast(each => each?.user_id === game.localPlayer?.id);
  if (!move || MoveUtils.getMoveType(move) !== MoveType.Play) return undefined;
  return { word: (move.words?.[0] ?? move.text ?? '').toUpperCase(), points: move.points };
}
