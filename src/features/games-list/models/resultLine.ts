/*
 * Puts ended games into one line of text, naming each opponent where that fits and falling back to
 * a count.
 */
import { loc } from '@/core/text/loc';
import { MoveType, type GameModel } from '@/features/games';
import { listedOpponent } from './listedOpponent';
import '../texts/gamesListTexts';

const kMostNamed = 2;

function outcomeOf({ isLocalPlayerWinner, lastMoveType }: GameModel): 'beat' | 'lost_to' | 'tied_with' {
  // A draw comes first, since the winner flag alone would make it a loss.
  if (lastMoveType === MoveType.Draw) return 'tied_with';
  return isLocalPlayerWinner ? 'beat' : 'lost_to';
}

/** How games have ended, in one line of at most `room` letters: against whom, or how many there are. */
export function resultLine(games: readonly GameModel[], room: number): string {
  const parts = games.map((game, index) => {
    const name = listedOpponent(game)?.displayName ?? '';
    return loc(`gamelist_${index === 0 ? '' : 'and_'}${outcomeOf(game)}`, { name });
  });
  const line = parts.join(', ');
  // Three games, one declined game, or a line of 31 letters in a room of 30 each give the count.
  const isTold = games.length <= kMostNamed && games.every(({ lastMoveType }) => lastMoveType !== MoveType.Decline);
  return isTold && line.length <= room ? line : loc('gamelist_results_folded', { count: games.length });
}
