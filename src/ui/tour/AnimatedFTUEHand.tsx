/*
 * Draws a hand that presses down and lifts off in a loop while a ring spreads from the tapped
 * spot. Two animated values, `press` and `wave`, hold the whole state, and the moving styles are
 * derived from them, so the loop runs without rendering again. It starts on mount with `autoPlay`
 * or through the ref, and a start first stops what runs, so two loops never drive the same values.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { between } from '../animation/between';
import { easings } from '../animation/easings';
import { isMotionReduced } from '../animation/reducedMotion';
import { useMountEffect } from '../hooks/useMountEffect';
import { NeutralColors } from '../theme/tokens';

export interface AnimatedFTUEHandHandle {
  /** From the beginning. */
  startAnimation(): void;
  stopAnimation(): void;
}

interface AnimatedFTUEHandProps {
  /** The hand's side, in points. */
  size?: number | undefined;
  /** Points from the first moment on. */
  autoPlay?: boolean | undefined;
  /** Milliseconds before the first tap. */
  delay?: number | undefined;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<AnimatedFTUEHandHandle> | undefined;
}

const kTap = 260;
const kPause = 900;

/** The hand of first-use tours. It taps the spot at its upper left, again and again. */
export function AnimatedFTUEHand({ size = 64, autoPlay = false, delay = 0, style, ref }: AnimatedFTUEHandProps) {
  const [press] = useState(() => new Animated.Value(0));
  const [wave] = useState(() => new Animated.Value(0));
  const pointing = useRef<Animated.CompositeAnimation>(undefined);

  const stopAnimation = () => {
    // As a whole: stopping the values alone would leave the pauses running, and the next tap would follow.
    pointing.current?.stop();
    // Zero is the rest position: hand lifted, ring invisible.
    press.setValue(0);
    wave.setValue(0);
  };
  const startAnimation = () => {
    stopAnimation();
    // The native driver suffices because only opacity and transforms move. `isInteraction: false`
    // keeps the endless loop from holding back work that waits for interactions to end.
    const go = (value: Animated.Value, toValue: number, duration: number) =>
      Animated.timing(value, {
        toValue,
        duration,
        easing: easings.outQuad,
        useNativeDriver: true,
        isInteraction: false,
      });
    // The ring spreads while the hand lifts, and the longer of the two counts: a round takes 260 +
    // 520 + 900 = 1680 ms.
    const tap = Animated.sequence([
      go(press, 1, kTap),
      Animated.parallel([go(press, 0, kTap), go(wave, 1, kTap * 2)]),
      Animated.delay(kPause),
    ]);
    // The delay stands outside the loop, so it is waited for once per start and not before each
    // tap.
    pointing.current = Animated.sequence([Animated.delay(delay), Animated.loop(tap)]);
    pointing.current.start();
  };
  useMountEffect(() => {
    if (autoPlay) startAnimation();
    return stopAnimation;
  });
  // Without a dependency list the handle is renewed on each render, so `startAnimation` uses the
  // current `delay`.
  useImperativeHandle(ref, () => ({ startAnimation, stopAnimation }));

  const reach = isMotionReduced() ? 0 : size * 0.14;
  const spot = { width: size * 0.5, height: size * 0.5, borderRadius: size * 0.25 };
  // The ring is invisible at both ends, so its jump from 1 back to 0 between rounds doesn't show.
  const opening = { opacity: wave.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 0.8, 0] }) };
  const hand = {
    transform: [
      { translateX: between(press, reach, 0) },
      { translateY: between(press, reach, 0) },
      { scale: between(press, 1, 0.92) },
    ],
  };
  return (
    <View style={[styles.place, { width: size, height: size }, style]}>
      <Animated.View style={[styles.wave, spot, opening, { transform: [{ scale: between(wave, 0.3, 1.6) }] }]} />
      <Animated.Image source={Images.icon_ftue_hand} resizeMode="contain" style={[styles.hand, hand]} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { pointerEvents: 'none' },
  wave: { position: 'absolute', top: '-6%', left: '4%', borderWidth: 3, borderColor: NeutralColors.white },
  hand: { width: '100%', height: '100%' },
});
