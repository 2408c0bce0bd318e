import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { loc } from '@/core/text/loc';
import '../texts/uiTexts';
import { LetterTile, tileStyleOf } from './LetterTile';
import { ScoreBubble } from './ScoreBubble';

interface TileWordProps {
  /** A blank leaves room for a tile. */
  word: string;
  tileSize: number;
  /** A long word gets smaller tiles. */
  maxWidth?: number | undefined;
  /** The points that it brought, at its end. */
  score?: number | undefined;
  scoreFontSize?: number | undefined;
  /** The style in which it was laid. */
  tilesetId?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** As a share of a tile's side. */
const kGap = 0.09;
/** What the points need beside the last tile. */
const kScoreWidth = 16;

/** A word as players lay it. */
export const TileWord = observer(function TileWord({
  word,
  tileSize,
  maxWidth = Infinity,
  score,
  scoreFontSize = 10,
  tilesetId,
  style,
}: TileWordProps) {
  const tileStyle = tilesetId === undefined ? undefined : tileStyleOf.get()(tilesetId);
  const letters = Array.from(word.toUpperCase());
  const room = maxWidth - (score === undefined ? 0 : kScoreWidth);
  const tile = Math.max(0, Math.min(tileSize, Math.floor(room / (letters.length * (1 + kGap)))));
  return (
    <View
      accessible
      role="img"
      aria-label={score === undefined ? word : loc('spoken_word', { word, points: score })}
      style={[styles.word, { gap: tile * kGap }, style]}
    >
      {letters.map((letter, place) =>
        letter === ' ' ? (
          <View key={place} style={{ width: tile * 0.4 }} />
        ) : (
          <LetterTile key={place} letter={letter} side={tile} tileStyle={tileStyle} />
        ),
      )}
      {score !== undefined && <ScoreBubble score={score} fontSize={scoreFontSize} style={styles.score} />}
    </View>
  );
});

const styles = StyleSheet.create({
  word: { flexDirection: 'row', justifyContent: 'center' },
  score: { alignSelf: 'flex-start', marginTop: -8, marginLeft: -8 },
});
