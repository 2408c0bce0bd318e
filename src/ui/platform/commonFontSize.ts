import { Dimensions } from 'react-native';

/** Neighbours in a row grow less than texts that stand alone. */
export const kLargestInRow = 1.2;
const kLeastSize = 13;

/** How wide bold letters are on average, for each point of their size. */
const kCapital = 0.7;
const kSmallLetter = 0.56;
const widthOf = (text: string): number => {
  const capitals = text.replace(/[^\p{Lu}]/gu, '').length;
  return capitals * kCapital + (text.length - capitals) * kSmallLetter;
};

/**
 * One size for texts side by side, each with so much `room` in points: by themselves the longer ones would shrink more
 * than the others. Draw them without `allowFontScaling`.
 */
export function commonFontSize(texts: readonly string[], fontSize: number, room: number): number {
  const largest = fontSize * Math.min(Dimensions.get('window').fontScale, kLargestInRow);
  const widest = Math.max(1, ...texts.map(widthOf));
  return Math.max(kLeastSize, Math.min(largest, Math.floor(room / widest)));
}
