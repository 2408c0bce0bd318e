import { StyleSheet, View } from 'react-native';
import { LetterTile } from '@/ui/controls/LetterTile';

interface TileWordProps {
  /** In capitals. A blank leaves room for a tile. */
  word: string;
  side: number;
}

/** A word as players lay it. */
export const TileWord = ({ word, side }: TileWordProps) => (
  <View accessible role="img" aria-label={word} style={[styles.word, { gap: side * 0.09 }]}>
    {Array.from(word, (letter, place) =>
      letter === ' ' ? (
        <View key={place} style={{ width: side * 0.4 }} />
      ) : (
        <LetterTile key={place} letter={letter} side={side} />
      ),
    )}
  </View>
);

const styles = StyleSheet.create({ word: { flexDirection: 'row', justifyContent: 'center' } });
