import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { GameUtils, type GameModel } from '@/features/games';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { ScoreBubble } from '@/ui/controls/ScoreBubble';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { TileWord } from './TileWord';

/** A game in play: against whom, the last word and the score. */
export const GameRow = observer(function GameRow({ game }: { game: GameModel }) {
  const gameStore = useDependency(DomainStoreTypes.Game);
  const { isLocalPlayersTurn, lastMoveScore, lastWord, opponent, opponentsScore, playersScore } = game;
  const name = opponent?.displayName ?? '';
  return (
    <BetterTouchableHighlight
      accessibilityRole="button"
      accessibilityLabel={name}
      underlayColor={MainColors.screenBackground}
      onPress={() => gameStore.openGame(game.id)}
    >
      <View style={styles.row}>
        <Avatar user={opponent} size={isLocalPlayersTurn ? 68 : 52} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.name}>
            {name}
          </FittingText>
          {lastWord ? (
            <View style={styles.word}>
              <TileWord word={lastWord} side={isLocalPlayersTurn ? 24 : 18} />
              <ScoreBubble score={lastMoveScore} fontSize={13} style={styles.points} />
            </View>
          ) : (
            <Text style={styles.note}>{GameUtils.getLastMoveText(game)}</Text>
          )}
          <Text style={styles.score}>{`${playersScore} – ${opponentsScore}`}</Text>
        </View>
      </View>
    </BetterTouchableHighlight>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 76,
    paddingVertical: 12,
    paddingLeft: 19,
    paddingRight: 12,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.quillInk },
  word: { flexDirection: 'row', alignItems: 'flex-start' },
  points: { marginTop: -10, marginLeft: -8 },
  note: { ...Fonts.label2, color: NeutralColors.slate },
  score: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
});
