/*
 * Draws one line of text centred on a ribbon picture that spans its parent's width. Measures come
 * from a style sheet asked of the cache by scale, so text, box and ribbon grow together.
 */
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames } from '@/ui/theme/tokens';
import { MomentColors } from '../featureColours';

/** A number worth a ribbon. */
export const MomentRibbon = ({ text, scale = 1 }: { readonly text: string; readonly scale?: number }) => {
  const styles = styleCache.getOrCreateStyle(scale);
  return (
    <ImageBackground source={Images.ribbon_shareable_moments} resizeMode="contain" style={styles.ribbon}>
      <View style={styles.box}>
        <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.text}>
          {text}
        </FittingText>
      </View>
    </ImageBackground>
  );
};

/**
 * Width stays at 100% whatever the scale; the other measures multiply. A scale of 0.5 gives a
 * ribbon 39 high, a box 115 by 31 and text of 20 on a line of 25.
 */
const styleCache = new StyleCache((scale: number) =>
  StyleSheet.create({
    ribbon: { width: '100%', height: 78 * scale, alignItems: 'center' },
    box: { width: 230 * scale, height: 62 * scale, justifyContent: 'center' },
    text: {
      width: '100%',
      textAlign: 'center',
      fontFamily: FontNames.museo900,
      fontSize: 40 * scale,
      lineHeight: 50 * scale,
      color: MomentColors.ribbonText,
    },
  }),
);
