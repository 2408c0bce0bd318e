/*
 * Draws a text above a number in a white-rimmed shape, coloured by the kind of puzzle. The number
 * is always drawn by CountingText, which can run up to it from a lower start. A caller that gives
 * no animation values gets a still number, as the start then equals the end.
 */
import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { CountingText } from '@/ui/progress/CountingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CasualGameEventColors } from '../featureColours';

interface CasualGameEventPuzzleCounterProps {
  readonly puzzleText: string;
  readonly puzzleNumber: number;
  readonly isBonusPuzzle: boolean;
  /** A square in place of the small circle. */
  readonly isLargeMode: boolean;
  /**
   * Left out, it falls back to puzzleNumber, so there is nothing to count.
   */
  readonly countingAnimationStartingNumber?: number;
  /** Milliseconds. */
  readonly countingAnimationDuration?: number;
  readonly countingAnimationDelay?: number;
}

const colours = CasualGameEventColors.puzzleCounter;

/** Which puzzle it is, or how many there were. */
export function CasualGameEventPuzzleCounter({
  puzzleText,
  puzzleNumber,
  isBonusPuzzle,
  isLargeMode,
  countingAnimationStartingNumber = puzzleNumber,
  countingAnimationDuration = 0,
  countingAnimationDelay = 0,
}: CasualGameEventPuzzleCounterProps) {
  // Only bonus puzzles have a ground of their own for the large form. A large standard counter
  // keeps the colour of the small one.
  const bonusGround = isLargeMode ? colours.bonusLargeBackgroundColor : colours.bonusBackgroundColor;
  const color = isBonusPuzzle ? colours.bonusTextColor : colours.standardTextColor;
  const backgroundColor = isBonusPuzzle ? bonusGround : colours.standardBackgroundColor;
  return (
    <View style={[styles.counter, isLargeMode ? styles.large : styles.small, { backgroundColor }]}>
      <FittingText numberOfLines={2} style={[styles.text, { color }]}>
        {puzzleText}
      </FittingText>
      <CountingText
        from={countingAnimationStartingNumber}
        to={puzzleNumber}
        duration={countingAnimationDuration}
        delay={countingAnimationDelay}
        maxFontSizeMultiplier={1}
        textStyle={[styles.number, isLargeMode && styles.largeNumber, { color }]}
      />
    </View>
  );
}

/**
 * A radius of 54 is half of 108 and makes the small form a circle; change them together. For the
 * large form, 28 on 140 just rounds the corners. largeNumber overrides size and line height and
 * leaves the font to number.
 */
const styles = StyleSheet.create({
  counter: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 2,
    borderColor: NeutralColors.white,
  },
  small: { width: 108, height: 108, borderRadius: 54 },
  large: { width: 140, height: 140, borderRadius: 28 },
  text: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 19, textAlign: 'center' },
  number: { fontFamily: FontNames.museo900, fontSize: 42, lineHeight: 46, textAlign: 'center' },
  largeNumber: { fontSize: 58, lineHeight: 62 },
});
