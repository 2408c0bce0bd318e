/*
 * Draws a single line of text centred on a ribbon image. The text colour comes from the
 * surrounding dialog theme, the picture from the caller or a default, and the caller's style can
 * change the ribbon's size and place.
 */
import { type ReactNode, useContext } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { ImageBackground } from '../../pictures/ImageBackground';
import { FittingText } from '../../platform/FittingText';
import { FontNames } from '../../theme/tokens';
import { kDialogBannerFontSize } from '../dialogConstants';
import { DialogThemeContext } from './DialogTheme';

interface DialogBannerProps {
  text: ReactNode;
  /**
   * Undefined brings the default ribbon, so a parent can pass on its own optional image unchecked.
   */
  imageSource?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
}

/** The ribbon above a dialog's title. */
export const DialogBanner = ({ text, imageSource = Images.banner_bluegradient, style }: DialogBannerProps) => {
  const { bannerTextColor } = useContext(DialogThemeContext);
  return (
    <ImageBackground source={imageSource} style={[styles.banner, style]}>
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        ellipsizeMode="tail"
        style={[styles.text, { color: bannerTextColor }]}
      >
        {text}
      </FittingText>
    </ImageBackground>
  );
};

/**
 * The side margins leave 270 - 2 * 25 = 220 for the text.
 */
const styles = StyleSheet.create({
  banner: {
    width: 270,
    height: 32,
    marginBottom: 15,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { marginHorizontal: 25, fontFamily: FontNames.museo700, fontSize: kDialogBannerFontSize, textAlign: 'center' },
});
