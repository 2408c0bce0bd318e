import { StyleSheet } from 'react-native';
import { kLargestInRow } from '../platform/commonFontSize';
import { FittingText } from '../platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import type { MultiToggleButtonProps } from './MultiToggleSelector';

/** One half of a capsule that offers two options, or a part of one that offers more: filled when chosen. */
export const MultiToggleCapsuleButtonCell = ({
  title = '',
  onPress,
  isSelected,
  isFirst = false,
  isLast = false,
  style,
}: MultiToggleButtonProps) => (
  <BetterTouchableOpacity
    accessibilityState={{ selected: isSelected }}
    debounceDuration={0}
    onPress={onPress}
    style={[styles.cell, isFirst && styles.first, isLast && styles.last, isSelected && styles.chosen, style]}
  >
    <FittingText
      numberOfLines={1}
      maxFontSizeMultiplier={kLargestInRow}
      style={[styles.title, isSelected && styles.chosenTitle]}
    >
      {title.toLocaleUpperCase()}
    </FittingText>
  </BetterTouchableOpacity>
);

const kRadius = 18;

const styles = StyleSheet.create({
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: '50%',
    height: 36,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderColor: AccentColors.leaf,
    backgroundColor: NeutralColors.white,
  },
  first: { borderTopLeftRadius: kRadius, borderBottomLeftRadius: kRadius },
  last: { borderTopRightRadius: kRadius, borderBottomRightRadius: kRadius },
  chosen: { backgroundColor: AccentColors.leaf },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 16, color: AccentColors.leaf, textAlign: 'center' },
  chosenTitle: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
