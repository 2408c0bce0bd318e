import type { Player } from '../players';
import { gamesOf, isNewMove, isOver, positionOf, type Game } from './games';

export interface WinLossCount {
  readonly winCount: number;
  readonly lossCount: number;
  readonly tieCount: number;
}

/** Counts the games that the server still has, or some of them. */
export function winLossCountOf(
  player: Pick<Player, 'id'>,
  isCounted: (game: Game) => boolean = () => true,
): WinLossCount {
  const winnerOf = (game: Game) => {
    const seat = positionOf(game).result?.winner;
    return seat === undefined ? undefined : game.playerIds[seat];
  };
  const winners = gamesOf(player)
    .filter(game => isOver(game) && isCounted(game))
    .map(winnerOf);
  const winCount = winners.filter(id => id === player.id).length;
  const tieCount = winners.filter(id => id === undefined).length;
  return { winCount, tieCount, lossCount: winners.length - winCount - tieCount };
}

/** Those that have ended since the world began: of earlier ones the players' records tell. */
export const hasEndedHere = ({ moves }: Game): boolean => moves.some(isNewMove);

export const movesHere = (player: Pick<Player, 'id'>): number =>
  gamesOf(player)
    .flatMap(({ moves }) => moves)
    .filter(move => move.user_id === player.id && isNewMove(move)).length;
