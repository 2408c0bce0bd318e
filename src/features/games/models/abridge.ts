import type { GameModel } from './GameModel';

/** Lets go of all moves but the last, and keeps what they add up to. */
export function abridge(game: GameModel): void {
  const { lastMove, moves, users } = game;
  if (game.isAbridged || moves.length < 2 || users.length < 2) return;
  const tally = Object.fromEntries(users.map(user => [user.id, game.tallyOf(user)]));
  game.moves = moves.map(move => (move === lastMove ? move : undefined));
  game.tally = tally;
  game.is_over = true;
}
