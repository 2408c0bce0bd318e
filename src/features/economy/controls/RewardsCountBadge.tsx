import { type StyleProp, StyleSheet, type TextProps, type TextStyle, View, type ViewStyle } from 'react-native';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';

interface RewardsCountBadgeProps {
  /** Or how long it lasts, in words. */
  count: number | string;
  badgeStyle?: StyleProp<ViewStyle>;
  badgeTextStyle?: StyleProp<TextStyle>;
  textProps?: TextProps | undefined;
}

/** How many of a reward there are, over the lower right of its picture. */
export const RewardsCountBadge = ({ count, badgeStyle, badgeTextStyle, textProps }: RewardsCountBadgeProps) => (
  <View style={[styles.badge, badgeStyle]}>
    <FittingText numberOfLines={1} allowFontScaling={false} {...textProps} style={[styles.count, badgeTextStyle]}>
      {typeof count === 'number' ? `x${numberText(count)}` : count}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    bottom: 8,
    left: 45,
    alignItems: 'center',
    justifyContent: 'center',
    height: 22,
    minWidth: 30,
    // One value for all sides, so that a caller's `padding` replaces it.
    padding: 5,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: NeutralColors.white,
    backgroundColor: AccentColors.azure,
  },
  count: { fontFamily: FontNames.museo500, color: NeutralColors.white },
});
