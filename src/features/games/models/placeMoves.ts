import type { GameFields } from './GameFields';
import { MoveModel, type MoveRecord } from './MoveModel';

/** Far more than any game has: a wild index must not blow the list up. */
const kMostMoves = 2000;

/**
 * Known moves keep their objects. What stands before a move that cannot be placed is placed; the count then stays, so
 * that the game is known to lack moves.
 */
export function placeMoves(game: GameFields, records: readonly (MoveRecord | null)[]): void {
  const moves = [...game.moves];
  try {
    for (const record of records) if (record) placeMove(game, moves, record);
  } finally {
    if (moves.some((move, index) => move !== game.moves[index])) game.moves = moves;
  }
  game.moves_count = moves.length;
  if (!moves.includes(undefined)) game.tally = undefined;
}

function placeMove(game: GameFields, moves: (MoveModel | undefined)[], record: MoveRecord): void {
  const { id, move_index } = record;
  if (!Number.isInteger(move_index) || move_index < 0 || move_index > kMostMoves) {
    throw new RangeError(`A move of game ${game.id} has no place`);
  }
  while (moves.length < move_index) moves.push(undefined);
  const known = moves[move_index];
  if (game.id > 0 && id === 0 && known && known.id !== 0) {
    const ids = `gameId: ${game.id} move id: ${known.id} -> ${id} move index: ${move_index}`;
    throw new Error(`Attempting to overwrite a server move with a local pending move. ${ids}`);
  }
  const move = known ?? new MoveModel();
  move.update(record);
  moves[move_index] = move;
}
