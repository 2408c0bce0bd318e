import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { isMotionReduced } from '../animation/reducedMotion';
import { lockAnimation } from '../overlay/lottie/lockAnimation';
import { OverlayLottie } from '../overlay/OverlayLottie';

/** In milliseconds: the player sees the lock first. */
const kUnlockDelay = 500;

/** The lock over something that the player does not have yet. With `unlock` it springs open. Touches pass through it. */
export const LockIcon = ({ unlock = false }: { unlock?: boolean }) => (
  <View style={styles.whole}>
    {unlock ? (
      <OverlayLottie
        source={lockAnimation}
        delay={kUnlockDelay}
        // Where nothing may move, the lock is open from the beginning.
        autoPlayDisabled={isMotionReduced()}
        progress={isMotionReduced() ? 1 : 0}
        style={styles.lock}
      />
    ) : (
      <Image source={Images.icon_lock_goldframe} resizeMode="contain" style={styles.lock} />
    )}
  </View>
);

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  lock: { width: 37, height: 39 },
});
