import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { easings } from '../animation/easings';
import { isMotionReduced } from '../animation/reducedMotion';
import { useMountEffect } from '../hooks/useMountEffect';
import { announce } from '../platform/announce';
import '../texts/uiTexts';

export interface LoadingSpinnerProps {
  /** Read once, when the spinner comes up. */
  animate?: boolean;
  /** The text beside it that says what is going on. */
  explanation?: string | undefined;
  style?: StyleProp<ImageStyle>;
}

const kTurnDuration = 1200;
/** In milliseconds. Most waits are over before anybody could be told of them. */
const kLongWait = 800;
/** Several parts of a screen can wait at once: it is said of one of them. */
const kSilence = 5000;

let saidAt = 0;

function tellOfWait(text: string): void {
  if (TimeUtils.isRecent(saidAt, kSilence)) return;
  saidAt = Date.now();
  announce(text);
}

/** A wait that goes on is said. */
function useSpokenWait(text: string): void {
  useEffect(() => {
    const timer = setTimeout(() => tellOfWait(text), kLongWait);
    return () => clearTimeout(timer);
  }, [text]);
}

/** A rest, a swing back, a turn that goes too far, and back into place. */
const turn = {
  inputRange: [0, 0.35, 0.55, 0.85, 1],
  outputRange: ['0deg', '0deg', '-15deg', '370deg', '360deg'],
};
const glow = { inputRange: [0, 0.5, 1], outputRange: [1, 0.4, 1] };

/** The app's one sign that something is on its way. With reduced motion it glows instead of turning. */
export const LoadingSpinner = observer(function LoadingSpinner({
  animate = true,
  explanation,
  style,
}: LoadingSpinnerProps) {
  useSpokenWait(explanation ?? loc('loading_spinner'));
  const [progress] = useState(() => new Animated.Value(0));
  useMountEffect(() => {
    if (!animate) return undefined;
    const cycle = { toValue: 1, duration: kTurnDuration, easing: easings.ease, useNativeDriver: true };
    // An endless interaction would hold up whatever waits for the end of all of them.
    const loop = Animated.loop(Animated.timing(progress, { ...cycle, isInteraction: false }));
    loop.start();
    return () => loop.stop();
  });
  const movement = isMotionReduced()
    ? { opacity: progress.interpolate(glow) }
    : { transform: [{ rotate: progress.interpolate(turn) }] };
  return (
    <Animated.Image
      accessible={explanation === undefined}
      accessibilityRole="progressbar"
      accessibilityLabel={explanation ? undefined : loc('loading_spinner')}
      source={Images.icon_loader_w}
      style={[styles.image, style, movement]}
    />
  );
});

const styles = StyleSheet.create({ image: { width: 54, height: 54 } });
