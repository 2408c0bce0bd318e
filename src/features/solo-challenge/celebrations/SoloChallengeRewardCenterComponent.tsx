import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';

interface SoloChallengeRewardCenterComponentProps {
  backgroundImage: ImageSourcePropType;
  mysteryBoxAsset: ImageSourcePropType;
}

/** The box that all stars bring, on its stage. */
export const SoloChallengeRewardCenterComponent = ({
  backgroundImage,
  mysteryBoxAsset,
}: SoloChallengeRewardCenterComponentProps) => (
  <View style={styles.stage}>
    <Image source={backgroundImage} style={styles.background} />
    <Image source={mysteryBoxAsset} style={styles.box} />
    {!isMotionReduced() && <OverlayElementLottie loop source={particlesAnimation} style={styles.lights} />}
  </View>
);

const styles = StyleSheet.create({
  stage: { alignItems: 'center', width: 260, height: 159 },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  box: { top: 3, width: 150, height: 150, resizeMode: 'contain' },
  lights: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
