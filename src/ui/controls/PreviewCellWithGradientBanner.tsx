/*
 * Draws a square frame with a gradient ribbon along its top and the caller's preview centred in
 * it. The size feeds the cached styles, while the banner's settings choose the colours and
 * direction of the gradient at each render. Presses reach the handler through the preview alone,
 * since the ribbon is a sibling of the touchable. Nothing is kept between renders.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Images } from '@/assets/images';
import { Gradient } from '../layout/Gradient';
import { ImageBackground } from '../pictures/ImageBackground';
import { FittingText } from '../platform/FittingText';
import { StyleCache } from '../theme/StyleCache';
import { FontNames, NeutralColors } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import type { PressHandler } from './TouchableHandle';

interface BannerConfig {
  text: string;
  textStyle?: StyleProp<TextStyle>;
  /** From left to right unless set. */
  verticalGradient?: boolean;
  gradientStart: string;
  /**
   * Left out, the gradient runs straight from start to end. An empty string still counts as a
   * colour, because only undefined is tested.
   */
  gradientMiddle?: string;
  gradientEnd: string;
}

interface PreviewCellWithGradientBannerProps {
  /** The side of the square. */
  size: number;
  preview: ReactNode;
  /**
   * Without a handler the touchable is disabled and the preview is only shown.
   */
  onPress?: PressHandler | undefined;
  bannerConfig: BannerConfig;
}

/** A square that shows a thing under a ribbon with its name. */
export function PreviewCellWithGradientBanner({
  size,
  preview,
  onPress,
  bannerConfig: { text, textStyle, verticalGradient = false, gradientStart, gradientMiddle, gradientEnd },
}: PreviewCellWithGradientBannerProps) {
  const styles = styleCache.getOrCreateStyle(size);
  const colors =
    gradientMiddle === undefined ? [gradientStart, gradientEnd] : [gradientStart, gradientMiddle, gradientEnd];
  return (
    <View style={styles.cell}>
      <ImageBackground source={Images.reward_container} style={styles.frame}>
        <Gradient colors={colors} end={verticalGradient ? { x: 0, y: 1 } : { x: 1, y: 0 }} style={styles.ribbon}>
          <FittingText numberOfLines={1} minimumFontScale={0.75} style={[styles.text, textStyle]}>
            {text}
          </FittingText>
        </Gradient>
        <BetterTouchableOpacity disabled={!onPress} onPress={onPress}>
          <View style={styles.preview}>{preview}</View>
        </BetterTouchableOpacity>
      </ImageBackground>
    </View>
  );
}

/**
 * With its top at 1 the ribbon ends 18 points down. It is positioned absolutely and pushes nothing
 * aside, so the preview's top padding has to make room for it.
 */
const kRibbonHeight = 17;

/**
 * Size is the only input of these styles. A style that depends on another prop needs that prop as
 * an argument here and in the lookup. At size 100 the ribbon asks for 100 points and is held to
 * 93.
 */
const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({
    cell: { width: size, height: size },
    frame: { width: size, height: size, alignItems: 'center', justifyContent: 'center', paddingBottom: '3%' },
    ribbon: {
      position: 'absolute',
      top: 1,
      width: size,
      maxWidth: '93%',
      height: kRibbonHeight,
      borderTopLeftRadius: 10,
      borderTopRightRadius: 10,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
    },
    text: {
      width: 80,
      maxWidth: '100%',
      fontFamily: FontNames.museo500,
      fontSize: 12,
      color: NeutralColors.white,
      textAlign: 'center',
    },
    preview: { paddingTop: 16 },
  }),
);
