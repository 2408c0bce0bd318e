/*
 * Draws a pressable row with a title on the left and its data, in a quieter colour, on the right.
 */
import { StyleSheet, View } from 'react-native';
import { FittingText } from '../platform/FittingText';
import { FontNames, MainColors, semantic } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import type { PressHandler } from './TouchableHandle';

interface SettingsDataCellProps {
  readonly title: string;
  readonly data: string;
  readonly onPress: PressHandler;
}

/** A row of settings that shows what is known. */
export const SettingsDataCell = ({ title, data, onPress }: SettingsDataCellProps) => (
  <BetterTouchableOpacity onPress={onPress}>
    <View style={styles.row}>
      <FittingText numberOfLines={2} style={styles.text}>
        {title}
      </FittingText>
      <FittingText numberOfLines={2} style={[styles.text, styles.data]}>
        {data}
      </FittingText>
    </View>
  </BetterTouchableOpacity>
);

/**
 * Two lines of text need 2 * 21 + 2 * 4 = 50, still under `minHeight`, so rows with one line and
 * with two are equally high at the normal font size. Both texts may shrink: a row 320 wide leaves
 * them 320 - 2 * 14 - 12 = 280 together.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 52,
    paddingHorizontal: 14,
    paddingVertical: 4,
    backgroundColor: MainColors.cardBackground,
  },
  text: {
    flexShrink: 1,
    maxWidth: 243,
    fontFamily: FontNames.museo300,
    fontSize: 16,
    lineHeight: 21,
    color: semantic.text,
  },
  data: { color: semantic.quietText, textAlign: 'right' },
});
