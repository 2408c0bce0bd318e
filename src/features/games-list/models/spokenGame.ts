import { loc } from '@/core/text/loc';
import { GameUtils, type GameModel } from '@/features/games';
import { listedOpponent } from './listedOpponent';
import '../texts/gamesListTexts';

/** What the opponent did last. */
export const theirMoveText = (game: GameModel): string =>
  game.lastWord
    ? loc('gamelist_spoken_word', { word: game.lastWord, points: game.lastMoveScore })
    : GameUtils.getLastMoveText(game);

/** A row of the list for those who hear it: against whom, what happened last, and the score. */
export const spokenGame = (game: GameModel, news?: string): string =>
  [
    listedOpponent(game)?.displayName,
    news,
    loc('gamelist_spoken_score', { own: game.playersScore, other: game.opponentsScore }),
  ]
    .filter(Boolean)
    .join(', ');

/** Many rows have the same buttons: those who hear them learn whom each is about. */
export const actionOn = (title: string, game: GameModel): string =>
  [title, listedOpponent(game)?.displayName].filter(Boolean).join(', ');
