import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { LetterTile } from '@/ui/controls/LetterTile';

interface EventNameProps {
  name: string;
  /** The side of a tile where there is room, and the width of all. In points. */
  tileSize: number;
  maxWidth: number;
}

type Word = readonly string[];

/** As shares of a tile's side: between two tiles, and between two words. */
const [kGap, kBlank] = [0.08, 0.34];
/** Below that a second line is better. */
const kSmallestShare = 0.72;
/** Low screens have no room for one. */
const kSmallestShareOnLowScreen = 0.5;
const kShareInTwoLines = 0.8;

/** In sides of a tile. */
const lengthOf = (line: readonly Word[]) =>
  line.reduce((sum, { length }) => sum + length * (1 + kGap), 0) + kBlank * (line.length - 1);
const longestOf = (lines: readonly (readonly Word[])[]) => Math.max(1, ...lines.map(lengthOf));

/** As even as they get. */
const inTwoLines = (words: readonly Word[]) =>
  words
    .slice(1)
    .map((_, place) => [words.slice(0, place + 1), words.slice(place + 1)])
    .toSorted((one, other) => longestOf(one) - longestOf(other))[0];

/** An event's name, dealt as tiles. A long one takes two lines. */
export function EventName({ maxWidth, name, tileSize }: EventNameProps) {
  const { width } = useWindowDimensions();
  const room = Math.min(maxWidth, width - 32);
  const words = name
    .toUpperCase()
    .split(/\s+/)
    .filter(Boolean)
    .map(word => Array.from(word));
  const smallest = DeviceInfoService.isSmallScreenDevice() ? kSmallestShareOnLowScreen : kSmallestShare;
  const isOneLine = room / lengthOf(words) >= tileSize * smallest;
  const lines = (!isOneLine && inTwoLines(words)) || [words];
  const largest = tileSize * (lines.length > 1 ? kShareInTwoLines : 1);
  const side = Math.min(largest, Math.floor(room / longestOf(lines)));
  return (
    <View accessible role="heading" accessibilityLabel={name} style={{ gap: side * 0.3 }}>
      {lines.map((line, index) => (
        <View key={index} aria-hidden style={[styles.line, { gap: side * kBlank }]}>
          {line.map((word, place) => (
            <View key={place} style={[styles.word, { gap: side * kGap }]}>
              {word.map((letter, letterPlace) => (
                <View key={letterPlace} style={letterPlace % 2 === 0 ? styles.even : styles.odd}>
                  <LetterTile letter={letter} side={side} />
                </View>
              ))}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'center' },
  word: { flexDirection: 'row' },
  even: { transform: [{ rotate: '-4deg' }] },
  odd: { transform: [{ translateY: 4 }, { rotate: '3deg' }] },
});
