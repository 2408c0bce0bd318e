/*
 * Stacks the prize of a celebration in a fixed frame: background first, then the badge if there is
 * one, then the box, and the particles on top, since later children paint over earlier ones.
 * Whether a badge address is given decides the box's place: alone it takes the middle, otherwise
 * it shrinks into the lower right corner.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { RemoteImage } from '@/ui/pictures/RemoteImage';

interface SoloChallengeRewardCenterComponentProps {
  backgroundImage: ImageSourcePropType;
  mysteryBoxAsset: ImageSourcePropType;
  /** Stands in the middle, and the box beside it. */
  badgeUrl?: string | undefined;
}

/** The box that all stars bring, on its stage. */
export const SoloChallengeRewardCenterComponent = ({
  backgroundImage,
  badgeUrl,
  mysteryBoxAsset,
}: SoloChallengeRewardCenterComponentProps) => (
  <View style={styles.stage}>
    <Image source={backgroundImage} style={styles.background} />
    {badgeUrl ? <RemoteImage uri={badgeUrl} style={styles.prize} /> : null}
    <Image source={mysteryBoxAsset} style={badgeUrl ? styles.boxBeside : styles.prize} />
    {!isMotionReduced() && <OverlayElementLottie loop source={particlesAnimation} style={styles.lights} />}
  </View>
);

/**
 * The box beside a badge is positioned absolutely, because in the normal flow it would stand below
 * the badge. The lights cover the whole stage and so must let presses through.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', width: 260, height: 159 },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  prize: { top: 3, width: 150, height: 150, resizeMode: 'contain' },
  boxBeside: { position: 'absolute', right: 4, bottom: -2, width: 95, height: 95, resizeMode: 'contain' },
  lights: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
