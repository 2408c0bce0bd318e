import {
  Image,
  type ImageSourcePropType,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { StoreTagsColors } from '../featureColours';

interface StoreBonusTagProps {
  text: string;
  textColor?: string;
  /** Of the stamp. */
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

interface StoreTwoLineValueTagProps extends Omit<StoreBonusTagProps, 'textStyle'> {
  secondLineText?: string | undefined;
  imageOverride?: ImageSourcePropType | undefined;
}

/** A larger stamp: how much, and of what. */
export const StoreTwoLineValueTag = (props: StoreTwoLineValueTagProps) => {
  const { backgroundColor, height = 72, imageOverride = Images.tag_bonus_white, text, width = 72 } = props;
  const { secondLineText = loc('season_pass_vip_purchase_tag_value'), textColor = NeutralColors.white } = props;
  const tint = backgroundColor ?? (props.imageOverride ? undefined : StoreTagsColors.stampColor);
  return (
    <View style={[styles.stamp, { width, height }, props.style]}>
      <Image source={imageOverride} style={[StyleSheet.absoluteFill, { width, height }, tint && { tintColor: tint }]} />
      <FittingText numberOfLines={1} allowFontScaling={false} style={[styles.value, { color: textColor }]}>
        {text}
      </FittingText>
      <FittingText numberOfLines={1} allowFontScaling={false} style={[styles.ofWhat, { color: textColor }]}>
        {secondLineText}
      </FittingText>
    </View>
  );
};

const styles = StyleSheet.create({
  stamp: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  stampText: { fontFamily: FontNames.museo700, fontSize: 13, textAlign: 'center' },
  value: { width: 55, fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 22, textAlign: 'center' },
  ofWhat: {
    width: 55,
    marginTop: -4,
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 18,
    textAlign: 'center',
  },
  ribbon: { height: 22, paddingHorizontal: 10, borderRadius: 6, justifyContent: 'center', pointerEvents: 'none' },
  ribbonText: { fontFamily: FontNames.museo700, fontSize: 13, textAlign: 'center' },
});
