import { StyleSheet, View } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { lockAnimation } from '@/ui/overlay/lottie/lockAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';

/** Milliseconds after which the row goes on, also where the animation cannot be played. */
const kLongest = 3000;

/** A lock that springs open over a goal, once. */
export function UnlockAnimation({ onEnd }: { onEnd: () => void }) {
  const isStill = isMotionReduced();
  useMountEffect(() => {
    const timer = setTimeout(onEnd, isStill ? 0 : kLongest);
    return () => clearTimeout(timer);
  });
  if (isStill) return null;
  return (
    <View style={styles.whole}>
      <OverlayLottie source={lockAnimation} onAnimationFinish={onEnd} style={styles.lock} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  lock: { width: 56, height: 59 },
});
