/*
 * Lays falling particles over the top 430 points of the screen, out of the layout and open to
 * touches beneath; with reduced motion the area stays empty.
 */
import { StyleSheet, View } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';

/** Confetti for a player who comes back. */
export const WelcomeBanner = () => (
  <View style={styles.banner}>
    {!isMotionReduced() && <OverlayLottie source={particlesAnimation} resizeMode="cover" style={styles.fill} />}
  </View>
);

const styles = StyleSheet.create({
  banner: { position: 'absolute', top: 0, right: 0, left: 0, height: 430, pointerEvents: 'none' },
  fill: { width: '100%', height: '100%' },
});
