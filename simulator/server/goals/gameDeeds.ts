/*
 * Turns what happens in a game into deeds and hands them to countDeed. countMoveForGoals reads two
 * moments: `before` for the board that the word was laid on, and the game with the move already in
 * it for the result. One call can therefore count twice, for a mover's word and for a winner who
 * may be the other player.
 */
import type { Move } from '../../rules/Move';
import { newTilesOf, type Position } from '../../rules/replay';
import { clubOf } from '../clubs/clubs';
import { isOver, opponentOf, positionOf, type Game } from '../games/games';
import { playerById, type Player } from '../players';
import { isSoloGame } from '../solo/soloGames';
import { countDeed } from './progress';

/** Counts a move, and the game that it has ended. `before` is how the game stood without it. */
export function countMoveForGoals(game: Game, before: Position, move: Move): void {
  const player = playerById(move.user_id);
  const isWord = Boolean(move.words?.length);
  if (player && isWord && !isSoloGame(game)) {
    const laid = newTilesOf(move, before.layout, before.squares);
    countDeed(player, {
      did: 'play',
      points: move.points,
      words: move.words,
      tiles: laid.map(({ tile }) => tile.toUpperCase()),
      squares: laid.map(({ square }) => before.layout.bonuses[square]),
      isWithClubMate: isAmongClubMates(player, game),
    });
  }
  const winner = isOver(game) ? winnerOf(game) : undefined;
  if (winner) countDeed(winner, { did: isSoloGame(game) ? 'beat a bot' : 'win a game' });
}

function isAmongClubMates(player: Player, game: Game): boolean {
  return clubOf(player.plid)?.members.has(opponentOf(game, player)?.plid ?? 0) ?? false;
}

function winnerOf(game: Game): Player | undefined {
  // Seat 0 can win too, so only undefined means that there is no winner.
  const seat = positionOf(game).result?.winner;
  return seat === undefined ? undefined : playerById(game.playerIds[seat] ?? 0);
}

export function countPowerUp(player: Player, game: Game, productId: string): void {
  if (!isSoloGame(game)) countDeed(player, { did: 'use a power-up', productId });
}

/**
 * A rematch needs no second deed: goals for new games list 'begin a rematch' beside 'begin a
 * game'.
 */
export const countNewGame = (player: Player, game: Game): void =>
  countDeed(player, { did: game.previous_game_id ? 'begin a rematch' : 'begin a game' });
