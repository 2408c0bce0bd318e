import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LetterTile } from '@/ui/controls/LetterTile';

interface EventNameProps {
  name: string;
  /** The side of a tile where there is room, and the width of all. In points. */
  tileSize: number;
  maxWidth: number;
}

/** As shares of a tile's side: between two tiles, and between two words. */
const [kGap, kBlank] = [0.08, 0.34];
/** Below that a second line is better. */
const kSmallestShare = 0.72;

/** An event's name, dealt as tiles. A long one takes two lines. */
export function EventName({ name, tileSize, maxWidth }: EventNameProps) {
  const { width } = useWindowDimensions();
  const room = Math.min(maxWidth, width - 32);
  const words = name.toUpperCase().split(/\s+/).filter(Boolean);
  const letters = words.map(word => Array.from(word));
  const unitsOf = (count: number) => count * (1 + kGap);
  const inOneLine = letters.reduce((sum, { length }) => sum + unitsOf(length), 0) + kBlank * (letters.length - 1);
  const longest = Math.max(...letters.map(({ length }) => unitsOf(length)), 1);
  const isOneLine = letters.length < 2 || room / inOneLine >= tileSize * kSmallestShare;
  const side = Math.min(tileSize, Math.floor(room / (isOneLine ? inOneLine : longest)));
  return (
    <View
      accessible
      role="heading"
      accessibilityLabel={name}
      style={[styles.name, { columnGap: side * kBlank, rowGap: side * 0.3 }, !isOneLine && styles.lines]}
    >
      {letters.map((word, place) => (
        <View key={place} aria-hidden style={[styles.word, { gap: side * kGap }]}>
          {word.map((letter, index) => (
            <View key={index} style={index % 2 === 0 ? styles.even : styles.odd}>
              <LetterTile letter={letter} side={side} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', justifyContent: 'center' },
  lines: { flexDirection: 'column', alignItems: 'center' },
  word: { flexDirection: 'row' },
  even: { transform: [{ rotate: '-4deg' }] },
  odd: { transform: [{ translateY: 4 }, { rotate: '3deg' }] },
});
