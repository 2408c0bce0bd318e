/*
 * Draws a ribbon with a text on it and, unless motion is reduced, confetti around it. The outer
 * animation moves the whole banner by the timing of `Banner`, while the ribbon and confetti share
 * that of `BannerLottie` and the text has its own. The confetti comes first in the tree, so it
 * lies behind the ribbon.
 */
import type { AnimationObject } from 'lottie-react-native';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionReduced } from '../../animation/reducedMotion';
import { particlesAnimation } from '../lottie/particlesAnimation';
import { ribbonAnimation } from '../lottie/ribbonAnimation';
import type { LottiePlayerProps } from '../LottiePlayerProps';
import { OverlayElement } from './OverlayElement';
import { OverlayElementAnimation } from './OverlayElementAnimation';
import { OverlayElementLottie } from './OverlayElementLottie';
import { OverlayBannerText } from './overlayTexts';

export interface OverlayBannerProps {
  text: ReactNode;
  /** In place of the ribbon. */
  bannerLottie?: LottiePlayerProps['source'] | undefined;
  /** In place of the confetti. */
  particlesLottie?: AnimationObject | undefined;
  /**
   * Applied after the banner's own style, so a caller can add a margin or replace the height.
   */
  style?: StyleProp<ViewStyle>;
}

/** A ribbon that unfolds among confetti. With reduced motion it is unfolded from the start. */
export const OverlayBanner = ({
  text,
  bannerLottie = ribbonAnimation,
  particlesLottie = particlesAnimation,
  style,
}: OverlayBannerProps) => {
  // Read once per render, so that the three uses below agree: no confetti, the ribbon at progress
  // 1, and no playing that would start it over.
  const isStill = isMotionReduced();
  return (
    <OverlayElementAnimation element={OverlayElement.Banner} style={[styles.banner, style]}>
      {!isStill && (
        <OverlayElementLottie
          element={OverlayElement.BannerLottie}
          source={particlesLottie}
          loop={false}
          style={styles.particles}
        />
      )}
      <View style={styles.box}>
        <OverlayElementLottie
          element={OverlayElement.BannerLottie}
          source={bannerLottie}
          loop={false}
          progress={isStill ? 1 : 0}
          autoPlayDisabled={isStill}
          style={styles.ribbon}
        />
        <OverlayElementAnimation element={OverlayElement.BannerText} style={styles.text}>
          <OverlayBannerText maxFontSizeMultiplier={1.2}>{text}</OverlayBannerText>
        </OverlayElementAnimation>
      </View>
    </OverlayElementAnimation>
  );
};

const kHeight = 49;
/**
 * Taller than the banner on purpose: `top` becomes (49 - 200) / 2 = -75.5, so the confetti sticks
 * out equally above and below. Being absolute, it adds nothing to the layout, and `overflow` has
 * to stay visible or it would be cut to 49.
 */
const kParticlesHeight = 200;

/**
 * The text is 247 wide in a box of 347, which leaves 50 on each side for the ends of the ribbon.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'center', justifyContent: 'center', width: '100%', height: kHeight, overflow: 'visible' },
  particles: { position: 'absolute', top: (kHeight - kParticlesHeight) / 2, width: '100%', height: kParticlesHeight },
  box: { alignItems: 'center', width: 347, height: kHeight },
  ribbon: { position: 'absolute', width: 347, height: kHeight },
  text: { position: 'absolute', bottom: 18, width: 247 },
});
