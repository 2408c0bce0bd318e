/*
 * Draws a band with a gradient, a veil and a picture behind one or two centred texts. The texts
 * are wrapped as the Title and Subtitle elements, so inside the overlay they come in at their own
 * turns, while the band itself does not wait. The padding at the top keeps the texts below the
 * system's bar, and a style from the caller is applied last and can replace it.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View, type ViewProps } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenSize } from '@/core/device/ScreenSize';
import { Gradient } from '../../layout/Gradient';
import { FittingText } from '../../platform/FittingText';
import { HexOpacity } from '../../theme/colourHelpers';
import { FontNames, NeutralColors, StartOfGameColors, velvetShadows } from '../../theme/tokens';
import { StartOfGameElement } from './StartOfGameAnimationSequence';
import { StartOfGameElementAnimation } from './StartOfGameElementAnimation';

interface StartOfGameHeaderProps extends ViewProps {
  gradientTop?: string;
  gradientBottom?: string;
  backgroundImage?: ImageSourcePropType;
  topText?: ReactNode;
  /**
   * Without it no Subtitle element is rendered, but the sequence still keeps its turn, since it
   * looks only at whether there is a header.
   */
  bottomText?: ReactNode;
}

/** The band across the top: what is played, and where in it the player stands. */
export const StartOfGameHeader = ({
  gradientTop = StartOfGameColors.classicGradientTopColor,
  gradientBottom = StartOfGameColors.classicGradientBottomColor,
  backgroundImage = Images.bg_tiles,
  topText,
  bottomText,
  style,
  ...viewProps
}: StartOfGameHeaderProps) => (
  <Gradient
    {...viewProps}
    colors={[gradientTop, gradientBottom]}
    style={[styles.band, { paddingTop: ScreenSize.topBarHeight() }, style]}
  >
    <View style={styles.veil} />
    <Image source={backgroundImage} style={styles.picture} />
    <View style={styles.texts}>
      <StartOfGameElementAnimation element={StartOfGameElement.Title}>
        <FittingText numberOfLines={1} style={styles.top}>
          {topText}
        </FittingText>
      </StartOfGameElementAnimation>
      {bottomText && (
        <StartOfGameElementAnimation element={StartOfGameElement.Subtitle}>
          <FittingText numberOfLines={2} style={styles.bottom}>
            {bottomText}
          </FittingText>
        </StartOfGameElementAnimation>
      )}
    </View>
  </Gradient>
);

/**
 * `as const` keeps 'center' a literal type, which the styles that spread this object need.
 */
const text = { textAlign: 'center', color: NeutralColors.white } as const;

/**
 * Veil and picture are taken out of the layout, so only the texts give the band its height. The 56
 * points at each side leave room for the overlay's back button, which ends at 6 + 44 = 50.
 */
const styles = StyleSheet.create({
  band: { boxShadow: velvetShadows.header(StartOfGameColors.veil) },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: StartOfGameColors.veil + HexOpacity(0.2) },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'cover' },
  texts: { justifyContent: 'center', minHeight: 88, paddingHorizontal: 56, paddingBottom: 12, gap: 2 },
  top: { ...text, fontFamily: FontNames.museo700, fontSize: 30 },
  bottom: { ...text, fontFamily: FontNames.museo500, fontSize: 16 },
});
