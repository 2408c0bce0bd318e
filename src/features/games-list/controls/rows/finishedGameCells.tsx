/*
 * Draws the rows of finished games: how each ended, the points if it was played out, and buttons
 * for what can be done next. Both cells fill SmallGameCell with the same Result and differ in
 * their buttons. The sentence about the end is used twice, as visible text and as news for those
 * who hear the list, so both say the same.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { MoveType, type GameModel } from '@/features/games';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, GameListColors } from '@/ui/theme/tokens';
import { GameListConstants } from '../../models/GameListConstants';
import '../../texts/gamesListTexts';
import { DeleteGameButton, RematchButton } from './finishedGameButtons';
import { SmallGameCell, type GameCellProps } from './SmallGameCell';

/**
 * The player's points go in first and the opponent's second; the translated text decides what
 * stands around them. The cells of running games use it too.
 */
export const getScoreText = (playersScore: number, opponentsScore: number): string =>
  sprintf(loc('gamelist_vs'), String(playersScore), String(opponentsScore));

/**
 * Declines, time-outs and resignations are worded by who made the last move: if the player
 * resigned it is the "you" text, otherwise the "they" text. A draw has a single text, and the rest
 * goes by the winner.
 */
function resultOf(game: GameModel): string {
  const { isLastMoveByLocalPlayer: isOwn, isLocalPlayerWinner, lastMoveType } = game;
  switch (lastMoveType) {
    case MoveType.Decline:
      return loc(isOwn ? 'gamelist_you_declined' : 'gamelist_they_declined');
    case MoveType.AutoResign:
      return loc(isOwn ? 'gamelist_you_timed_out' : 'gamelist_they_timed_out');
    case MoveType.Resign:
      return loc(isOwn ? 'gamelist_you_resigned' : 'gamelist_they_resigned');
    case MoveType.Draw:
      return loc('gamelist_you_tied');
    // Also takes the games that were played to their end, as GameOver has no case of its own.
    default:
      return loc(isLocalPlayerWinner ? 'gamelist_you_won' : 'gamelist_you_lost');
  }
}

/** How a game has ended. */
const GameOverText = observer(function GameOverText({ game, lines }: { game: GameModel; lines: number }) {
  return (
    <FittingText numberOfLines={lines} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.end}>
      {resultOf(game)}
    </FittingText>
  );
});

/** How it ended, and the points of a game that was played to its end. */
const Result = observer(function Result({ game }: { game: GameModel }) {
  // Only these two ends show points. A resigned game, for one, gives its sentence a second line
  // instead.
  const isPlayedOut = game.lastMoveType === MoveType.GameOver || game.lastMoveType === MoveType.Draw;
  // The row may wrap: where sentence and points do not fit beside each other, the points move to
  // the next line.
  return (
    <View style={styles.result}>
      <GameOverText game={game} lines={isPlayedOut ? 1 : 2} />
      {isPlayedOut && (
        <Text maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.score}>
          {getScoreText(game.playersScore, game.opponentsScore)}
        </Text>
      )}
    </View>
  );
});

/**
 * Keeps the buttons side by side and away from the edge of the card.
 */
const Actions = ({ children }: { children: ReactNode }) => <View style={styles.actions}>{children}</View>;

/** A game whose end is news to the player. */
export const ResultsCell = observer(function ResultsCell({ game, isLast }: GameCellProps) {
  // RematchButton draws nothing when no rematch is available, and the box around it is then empty.
  const actions = (
    <Actions>
      <RematchButton game={game} />
    </Actions>
  );
  return (
    <SmallGameCell game={game} isLast={isLast} news={resultOf(game)} action={actions}>
      <Result game={game} />
    </SmallGameCell>
  );
});

/**
 * A finished game that can also be taken off the list.
 */
export const CompletedCell = observer(function CompletedCell({ game, isLast }: GameCellProps) {
  // With a neighbour the rematch button needs a wider list for its word, 430 instead of 350. In a
  // list 400 wide it can show the word in ResultsCell, but only its picture here.
  const actions = (
    <Actions>
      <RematchButton hasNeighbour game={game} />
      <DeleteGameButton game={game} />
    </Actions>
  );
  return (
    <SmallGameCell game={game} isLast={isLast} news={resultOf(game)} action={actions}>
      <Result game={game} />
    </SmallGameCell>
  );
});

const styles = StyleSheet.create({
  end: { ...Fonts.label2, flexShrink: 1, color: GameListColors.text, textAlign: 'left' },
  result: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  score: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 21, color: GameListColors.playerName },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8, marginRight: 14 },
});
