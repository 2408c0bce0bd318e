import { StyleSheet, View } from 'react-native';
import { LetterTile } from './LetterTile';
import { ScoreBubble } from './ScoreBubble';

export interface TileWordProps {
  /** In capitals. A blank leaves room for a tile. */
  word: string;
  side: number;
  /** A long word gets smaller tiles. */
  maxWidth?: number | undefined;
  /** The points that it brought, at its end. */
  score?: number | undefined;
  scoreFontSize?: number | undefined;
}

/** Of a tile's side. */
const kGap = 0.09;
/** What the points need beside the last tile. */
const kScoreWidth = 16;

/** A word as players lay it. */
export function TileWord({ word, side, maxWidth = Infinity, score, scoreFontSize = 10 }: TileWordProps) {
  const letters = Array.from(word);
  const room = maxWidth - (score === undefined ? 0 : kScoreWidth);
  const tile = Math.min(side, Math.floor(room / (letters.length * (1 + kGap))));
  return (
    <View accessible role="img" aria-label={word} style={[styles.word, { gap: tile * kGap }]}>
      {letters.map((letter, place) =>
        letter === ' ' ? (
          <View key={place} style={{ width: tile * 0.4 }} />
        ) : (
          <LetterTile key={place} letter={letter} side={tile} />
        ),
      )}
      {score !== undefined && <ScoreBubble score={score} fontSize={scoreFontSize} style={styles.score} />}
    </View>
  );
}

const styles = StyleSheet.create({
  word: { flexDirection: 'row', justifyContent: 'center' },
  score: { alignSelf: 'flex-start', marginTop: -8, marginLeft: -8 },
});
