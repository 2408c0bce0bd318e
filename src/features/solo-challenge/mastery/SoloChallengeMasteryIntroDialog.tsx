/*
 * Shows the one-button overlay that introduces replaying beaten bots for stars. Mounting reports
 * the view and pressing the button reports the click, so the component holds no state. The texts
 * come from keys, and the bare import of the texts module runs only for its side effects.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import './texts/masteryTexts';

/** Bots that are beaten can still have stars to give. */
export function SoloChallengeMasteryIntroDialog() {
  // Tracked from the mount hook and not in the body, because a body runs again with each render
  // and would count one showing several times.
  useMountEffect(() => SoloChallengeTaxonomy.trackMasteryFTUEOverlayViewed());
  return (
    <StandardOverlay
      title={loc('lrm3_solo_series_replay_mastery_intro')}
      message={loc('lrm3_solo_series_replay_mastery_description')}
      middleContent={
        <View style={styles.stage}>
          <Image source={Images.image_overlay_SC_replay} style={styles.picture} />
          {!isMotionReduced() && <OverlayElementLottie loop source={particlesAnimation} style={styles.lights} />}
        </View>
      }
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      buttonText={loc('lrm3_solo_series_replay_lets_play')}
      onPress={SoloChallengeTaxonomy.trackMasteryFTUEOverlayClicked}
    />
  );
}

/**
 * The lights fill the stage without taking part in its layout, so the picture alone sets its size.
 * They lie over the picture, and `pointerEvents: 'none'` lets touches pass through them.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', maxWidth: '100%' },
  picture: { maxWidth: '100%', resizeMode: 'contain' },
  lights: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
