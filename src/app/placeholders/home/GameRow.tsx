import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { GameUtils, type GameModel } from '@/features/games';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { ScoreBubble } from '@/ui/controls/ScoreBubble';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import './texts/homeTexts';
import { TileWord } from './TileWord';

/** A game in play: against whom, the last word and the score. */
export const GameRow = observer(function GameRow({ game }: { game: GameModel }) {
  const gameStore = useDependency(DomainStoreTypes.Game);
  const { isLocalPlayersTurn, lastMoveScore, lastWord, opponent, opponentsScore, playersScore } = game;
  const name = opponent?.displayName ?? '';
  return (
    <View style={styles.row}>
      <BetterTouchableHighlight
        accessibilityRole="button"
        accessibilityLabel={name}
        underlayColor={MainColors.screenBackground}
        onPress={() => gameStore.openGame(game.id)}
        style={styles.game}
      >
        <View style={styles.opponent}>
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
              isLocalPlayersTurn && <Text style={styles.note}>{GameUtils.getLastMoveText(game)}</Text>
            )}
            <Text style={styles.score}>{`${playersScore} – ${opponentsScore}`}</Text>
          </View>
        </View>
      </BetterTouchableHighlight>
      {game.isNudgeAvailable && (
        <CapsuleButton
          title={loc('placeholder_home_nudge')}
          onPress={() => gameStore.nudgeGame(game.id)}
          style={styles.nudge}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderTopColor: MainColors.cellDivider },
  game: { flex: 1 },
  opponent: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 76,
    paddingVertical: 12,
    paddingLeft: 19,
    paddingRight: 12,
  },
  nudge: { position: 'relative', height: 34, marginRight: 14, paddingHorizontal: 14, borderRadius: 17 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.quillInk },
  word: { flexDirection: 'row', alignItems: 'flex-start' },
  points: { marginTop: -10, marginLeft: -8 },
  note: { ...Fonts.label2, color: NeutralColors.slate },
  score: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
});
