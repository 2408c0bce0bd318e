import type { Player } from '../players';
import { gamesOf, isOver, positionOf, type Game } from './games';

export interface WinLossCount {
  readonly winCount: number;
  readonly lossCount: number;
  readonly tieCount: number;
}

/** Counts the games that the server still has. */
export function winLossCountOf(player: Pick<Player, 'id'>): WinLossCount {
  const winnerOf = (game: Game) => {
    const seat = positionOf(game).result?.winner;
    return seat === undefined ? undefined : game.playerIds[seat];
  };
  const winners = gamesOf(player).filter(isOver).map(winnerOf);
  const winCount = winners.filter(id => id === player.id).length;
  const tieCount = winners.filter(id => id === undefined).length;
  return { winCount, tieCount, lossCount: winners.length - winCount - tieCount };
}
