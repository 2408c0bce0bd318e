import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AccentColors, Fonts, NeutralColors } from '../../theme/tokens';
import { backShadowOf } from './backOf';
import { BubbleText } from './BubbleText';

export type PillRounding = 'left' | 'right';

interface PillTooltipProps {
  /** The side that is rounded; the other one lies against the screen's edge. */
  rounding: PillRounding;
  /** Colour, size and place. */
  style?: StyleProp<ViewStyle>;
  /** The style of the row that holds the content. */
  contentStyle?: StyleProp<ViewStyle>;
  /** A plain text gets the pill's own look. */
  children?: ReactNode;
}

/** Between the pill's ends and its content. */
export const kPillTooltipContentMargin = 16;

/** A tongue that sticks out from the side of the screen. */
export const PillTooltip = ({ rounding, style, contentStyle, children }: PillTooltipProps) => {
  const face = StyleSheet.flatten([styles.pill, style])?.backgroundColor;
  return (
    <View style={[styles.pill, styles[rounding], { boxShadow: backShadowOf(face) }, style]}>
      <View style={[styles.content, contentStyle]}>
        {typeof children === 'string' ? <BubbleText style={styles.text}>{children}</BubbleText> : children}
      </View>
    </View>
  );
};

/** Larger than half the height of any pill, which is then a half circle. */
const kRadius = 100;

const styles = StyleSheet.create({
  pill: { justifyContent: 'center', backgroundColor: AccentColors.merlot },
  left: { borderTopLeftRadius: kRadius, borderBottomLeftRadius: kRadius },
  right: { borderTopRightRadius: kRadius, borderBottomRightRadius: kRadius },
  content: { flexDirection: 'row', alignItems: 'center', marginHorizontal: kPillTooltipContentMargin },
  text: { ...Fonts.label2, flexShrink: 1, color: NeutralColors.white },
});
