import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { MoveType, type GameModel } from '@/features/games';
import { FontNames, GameListColors } from '@/ui/theme/tokens';
import '../../texts/gamesListTexts';
import { DeleteGameButton, RematchButton } from './finishedGameButtons';
import { GameOverText } from './GameOverText';
import { SmallGameCell, type GameCellProps } from './SmallGameCell';

export const getScoreText = (playersScore: number, opponentsScore: number): string =>
  sprintf(loc('gamelist_vs'), String(playersScore), String(opponentsScore));

/** How it ended, and the points of a game that was played to its end. */
const Result = observer(function Result({ game }: { game: GameModel }) {
  const isPlayedOut = game.lastMoveType === MoveType.GameOver || game.lastMoveType === MoveType.Draw;
  return (
    <View style={styles.result}>
      <GameOverText game={game} />
      {isPlayedOut && <Text style={styles.score}>{getScoreText(game.playersScore, game.opponentsScore)}</Text>}
    </View>
  );
});

const Actions = ({ children }: { children: ReactNode }) => <View style={styles.actions}>{children}</View>;

/** A game whose end is news to the player. */
export const ResultsCell = observer(function ResultsCell({ game, isLast }: GameCellProps) {
  const actions = (
    <Actions>
      <RematchButton game={game} />
    </Actions>
  );
  return (
    <SmallGameCell game={game} isLast={isLast} action={actions}>
      <Result game={game} />
    </SmallGameCell>
  );
});

export const CompletedCell = observer(function CompletedCell({ game, isLast }: GameCellProps) {
  const actions = (
    <Actions>
      <RematchButton game={game} />
      <DeleteGameButton game={game} />
    </Actions>
  );
  return (
    <SmallGameCell game={game} isLast={isLast} action={actions}>
      <Result game={game} />
    </SmallGameCell>
  );
});

const styles = StyleSheet.create({
  result: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  score: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 21, color: GameListColors.playerName },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8, marginRight: 14 },
});
