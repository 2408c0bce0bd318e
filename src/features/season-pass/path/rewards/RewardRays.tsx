import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { Rays } from '@/ui/layout/Rays';

/** Milliseconds for one turn. */
const kTurn = 24_000;
const kUsualRadius = 110;

/** Rays that turn behind a reward to claim. */
export function RewardRays({ isFaint, radius = kUsualRadius }: { isFaint: boolean; radius?: number }) {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const timing = { toValue: 1, duration: kTurn, easing: easings.linear, isInteraction: false, useNativeDriver: true };
    const loop = Animated.loop(Animated.timing(turn, timing));
    loop.start();
    return () => loop.stop();
  }, [turn]);
  if (isMotionReduced()) return null;
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={[styles.rays, { marginTop: -radius, marginLeft: -radius, transform: [{ rotate }] }]}>
      <Rays radius={radius} count={18} opacity={isFaint ? 0.5 : 0.95} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  rays: { position: 'absolute', top: '42%', left: '50%' },
});
