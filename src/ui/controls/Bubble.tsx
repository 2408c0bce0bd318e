import { PixelRatio, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { FittingText } from '../platform/FittingText';
import { StyleCache } from '../theme/StyleCache';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';

export interface BubbleProps {
  value: number | string;
  /** What it counts, for those who hear it. */
  label?: string | undefined;
  fontSize: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A pill with one short value, as large as its text asks. */
export function Bubble({ value, fontSize, label, style, textStyle }: BubbleProps) {
  const styles = styleCache.getOrCreateStyle(fontSize);
  // The pill is wide enough for two characters: lists full of counts need not measure each of them.
  const Line = String(value).length > 2 ? FittingText : Text;
  return (
    <View style={[styles.bubble, style]}>
      <Line
        aria-label={label}
        numberOfLines={1}
        minimumFontScale={0.75}
        allowFontScaling={false}
        style={[styles.text, textStyle]}
      >
        {value}
      </Line>
    </View>
  );
}

const styleCache = new StyleCache((fontSize: number) =>
  StyleSheet.create({
    bubble: {
      minWidth: 1.8 * fontSize,
      paddingHorizontal: 3,
      paddingBottom: isAndroid() ? PixelRatio.roundToNearestPixel(2) : 0,
      borderWidth: 1,
      borderRadius: 0.8 * fontSize,
      borderColor: NeutralColors.white,
      backgroundColor: MainColors.scoreBubble,
      alignItems: 'center',
      justifyContent: 'center',
      pointerEvents: 'none',
    },
    text: { fontFamily: FontNames.helvetica, fontSize, color: NeutralColors.white, textAlign: 'center' },
  }),
);
