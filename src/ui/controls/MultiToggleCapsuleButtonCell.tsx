import { StyleSheet, View } from 'react-native';
import { FittingText } from '../platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import type { MultiToggleButtonProps } from './MultiToggleSelector';

/** One half of a capsule that offers two options: filled when chosen. */
export const MultiToggleCapsuleButtonCell = ({
  title = '',
  onPress,
  isSelected,
  isFirst = false,
  isLast = false,
  style,
}: MultiToggleButtonProps) => (
  <View style={[styles.cell, style]}>
    <BetterTouchableOpacity
      accessibilityState={{ selected: isSelected }}
      debounceDuration={0}
      onPress={onPress}
      style={[styles.button, isFirst && styles.first, isLast && styles.last, isSelected && styles.chosen]}
    >
      <FittingText numberOfLines={1} style={[styles.title, isSelected && styles.chosenTitle]}>
        {title.toLocaleUpperCase()}
      </FittingText>
    </BetterTouchableOpacity>
  </View>
);

const kRadius = 18;

const styles = StyleSheet.create({
  cell: { width: '50%', height: 36 },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: AccentColors.leaf,
    backgroundColor: NeutralColors.white,
  },
  first: { borderTopLeftRadius: kRadius, borderBottomLeftRadius: kRadius },
  last: { borderTopRightRadius: kRadius, borderBottomRightRadius: kRadius },
  chosen: { backgroundColor: AccentColors.leaf },
  title: { fontFamily: FontNames.museo500, fontSize: 16, color: AccentColors.leaf, textAlign: 'center' },
  chosenTitle: { fontFamily: FontNames.museo700, color: NeutralColors.white },
});
