import { Image, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { StoreTagsColors } from '../featureColours';

interface StoreBonusTagProps {
  text: string;
  textColor?: string;
  /** The colour of the stamp. */
  backgroundColor?: string;
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A stamp over the corner of what it praises. */
export const StoreBonusTag = (props: StoreBonusTagProps) => {
  const { text, textColor = NeutralColors.white, backgroundColor = StoreTagsColors.stampColor } = props;
  const { width = 44, height = 45 } = props;
  return (
    <View style={[styles.stamp, { width, height }, props.style]}>
      <Image
        source={Images.tag_bonus_white}
        style={[StyleSheet.absoluteFill, { width, height, tintColor: backgroundColor }]}
      />
      <Text allowFontScaling={false} style={[styles.stampText, props.textStyle, { color: textColor }]}>
        {text}
      </Text>
    </View>
  );
};

interface StoreRibbonTagProps extends Pick<StoreBonusTagProps, 'text' | 'textColor' | 'backgroundColor' | 'style'> {}

/** A ribbon across what it praises. */
export const StoreRibbonTag = ({ text, textColor, backgroundColor, style }: StoreRibbonTagProps) => (
  <View style={[styles.ribbon, { backgroundColor }, style]}>
    <Text numberOfLines={1} allowFontScaling={false} style={[styles.ribbonText, { color: textColor }]}>
      {text}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  stamp: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  stampText: { fontFamily: FontNames.museo700, fontSize: 13, textAlign: 'center' },
  ribbon: { height: 22, paddingHorizontal: 10, borderRadius: 6, justifyContent: 'center', pointerEvents: 'none' },
  ribbonText: { fontFamily: FontNames.museo700, fontSize: 13, textAlign: 'center' },
});
