import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { RemoteImage } from '../pictures/RemoteImage';
import { FittingText } from '../platform/FittingText';
import { FontNames, NeutralColors } from '../theme/tokens';
import { Gradient } from './Gradient';

interface LinearGradientRibbonProps {
  gradientStartColor: string;
  gradientEndColor: string;
  ribbonTitle: string;
  ribbonIconUrl?: string | undefined;
  ribbonTextColor?: string | undefined;
  /** Cuts a tail at the left end too. */
  doubleSided?: boolean;
  textStyles?: StyleProp<TextStyle>;
}

/** A ribbon with a swallow's tail that reaches over the left edge of its card. */
export const LinearGradientRibbon = ({
  gradientStartColor,
  gradientEndColor,
  ribbonTitle,
  ribbonIconUrl,
  ribbonTextColor = NeutralColors.white,
  doubleSided = false,
  textStyles,
}: LinearGradientRibbonProps) => {
  const tail = { borderTopColor: gradientEndColor, borderBottomColor: gradientEndColor };
  return (
    <View style={styles.ribbon}>
      {doubleSided && <View style={[styles.tail, styles.leftTail, tail]} />}
      <Gradient colors={[gradientStartColor, gradientEndColor]} end={{ x: 1, y: 0.5 }} style={styles.body}>
        {ribbonIconUrl !== undefined && <RemoteImage uri={ribbonIconUrl} style={styles.icon} />}
        <FittingText numberOfLines={1} style={[styles.title, { color: ribbonTextColor }, textStyles]}>
          {ribbonTitle}
        </FittingText>
      </Gradient>
      <View style={[styles.tail, styles.rightTail, tail]} />
    </View>
  );
};

const kHeight = 30;
const kTailDepth = 12;
const kTailRadius = 6;

const styles = StyleSheet.create({
  ribbon: { flexDirection: 'row', alignSelf: 'flex-start', maxWidth: '100%', height: kHeight, marginLeft: -16 },
  body: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  icon: { width: 20.6, height: 15.6, marginRight: 8 },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 15 },
  tail: { width: 0, height: 0, borderTopWidth: kHeight / 2, borderBottomWidth: kHeight / 2 },
  leftTail: {
    borderLeftWidth: kTailDepth,
    borderLeftColor: 'transparent',
    borderTopLeftRadius: kTailRadius,
    borderBottomLeftRadius: kTailRadius,
  },
  rightTail: {
    borderRightWidth: kTailDepth,
    borderRightColor: 'transparent',
    borderTopRightRadius: kTailRadius,
    borderBottomRightRadius: kTailRadius,
  },
});
