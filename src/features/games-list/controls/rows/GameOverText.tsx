/*
 * Turns the last move of a finished game into one translated sentence of at most two lines. The
 * sentence is made while rendering, so the observer follows the game's fields that it reads.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { MoveType, type GameModel } from '@/features/games';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, GameListColors } from '@/ui/theme/tokens';
import '../../texts/gamesListTexts';

function resultOf(game: GameModel): string {
  const { isLastMoveByLocalPlayer: isOwn, isLocalPlayerWinner, lastMoveType } = game;
  // Who moved last decides the wording of a decline, a time-out and a resignation. The winner
  // counts only in the default case, and a draw asks for neither.
  switch (lastMoveType) {
    case MoveType.Decline:
      return loc(isOwn ? 'gamelist_you_declined' : 'gamelist_they_declined');
    case MoveType.AutoResign:
      return loc(isOwn ? 'gamelist_you_timed_out' : 'gamelist_they_timed_out');
    case MoveType.Resign:
      return loc(isOwn ? 'gamelist_you_resigned' : 'gamelist_they_resigned');
    case MoveType.Draw:
      return loc('gamelist_you_tied');
    default:
      return loc(isLocalPlayerWinner ? 'gamelist_you_won' : 'gamelist_you_lost');
  }
}

/** How a game has ended. */
export const GameOverText = observer(function GameOverText({ game }: { game: GameModel }) {
  return (
    <FittingText numberOfLines={2} style={styles.text}>
      {resultOf(game)}
    </FittingText>
  );
});

const styles = StyleSheet.create({
  text: { ...Fonts.label2, flexShrink: 1, color: GameListColors.text, textAlign: 'left' },
});
