/*
 * Draws one row with an icon and a text of up to three lines, under a thin line that can be left
 * out. The caller's styles come last in each style list, so they win over the defaults here; the
 * preview dialog relies on that to replace the fixed row height.
 */
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import type { TextStyle, ViewStyle } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';

export interface MysteryBoxPreviewCellProps {
  icon: ImageSourcePropType;
  text: string;
  /**
   * The line is drawn on top of the row, so the first row of a list is the one to set this on.
   */
  hideDivider?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** One kind of thing that a box may hold. */
export const MysteryBoxPreviewCell = (props: MysteryBoxPreviewCellProps) => (
  <View style={[styles.row, !props.hideDivider && styles.divider, props.style]}>
    <Image source={props.icon} resizeMode="contain" style={[styles.icon, props.iconStyle]} />
    <FittingText numberOfLines={3} style={[styles.text, props.textStyle]}>
      {props.text}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 44 },
  divider: { borderTopWidth: 0.5, borderTopColor: NeutralColors.slate40 },
  icon: { width: 26, height: 26 },
  text: { ...Fonts.label2, marginLeft: 8, color: NeutralColors.slate },
});
