/*
 * Shows either the last word as tiles or a line of text, in a row of fixed height, so that
 * changing between them does not move what stands around it. The row measures itself, and the
 * tiles are given that width as their limit.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GameUtils, type GameModel } from '@/features/games';
import { TileWord } from '@/ui/controls/TileWord';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, GameListColors } from '@/ui/theme/tokens';
import { yourTurnRow } from '../../models/yourTurnRow';

/** The opponent's last word in their tiles, or what they did instead. */
export const LastMoveText = observer(function LastMoveText({ game }: { game: GameModel }) {
  const { width } = useWindowDimensions();
  // The width of the window serves until the first layout reports the row's own.
  const [maxWidth, setMaxWidth] = useState(width);
  const { game_data, isSoloSeries, isWaitingForDesperateBuyDecision, lastMoveScore, lastWord } = game;
  // In a solo series the tiles give way to the text once the desperate buy is used or waits for a
  // decision.
  const isAtTheEnd = isSoloSeries && (game_data.used_desperate_buy || isWaitingForDesperateBuyDecision);
  return (
    <View style={styles.row} onLayout={({ nativeEvent }) => setMaxWidth(nativeEvent.layout.width)}>
      {lastWord && !isAtTheEnd ? (
        <TileWord
          word={lastWord}
          tileSize={yourTurnRow().tile}
          maxWidth={maxWidth}
          score={lastMoveScore}
          scoreFontSize={10}
          tilesetId={game.opponentTilesetId}
        />
      ) : (
        <FittingText numberOfLines={1} style={styles.text}>
          {GameUtils.getLastMoveText(game)}
        </FittingText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', alignItems: 'flex-start', justifyContent: 'center', height: 28 },
  text: { ...Fonts.label2, color: GameListColors.text },
});
