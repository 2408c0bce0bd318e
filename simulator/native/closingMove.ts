import { codesOf, type Codes } from '../rules/Move';
import { closingOf, otherSeat, replay, seatOf } from '../rules/replay';
import type { NativeGame } from './nativeGames';

/** The move that closes a game with a bot after the bot's last word, and whose it is. After the player's own, the board closes it. */
export function closingMove(game: NativeGame, botId: number): (Codes & { userId: number; points: number }) | undefined {
  const position = replay(game);
  const closing = closingOf(position);
  if (!closing) return undefined;
  const idAt = (seat: number) => (seat === seatOf(game, botId) ? botId : game.created_by_user_id);
  const winner = closing.winner === undefined ? undefined : idAt(closing.winner);
  return { ...codesOf.over(winner), points: closing.points, userId: idAt(otherSeat(position.turn)) };
}
