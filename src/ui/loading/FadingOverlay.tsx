import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { motionTiming } from '../animation/easings';
import { MainColors } from '../theme/tokens';

export interface FadingOverlayProps {
  showOverlay: boolean;
  /** Without it the overlay comes up at once. */
  fadeInOverlay?: boolean | undefined;
  /** Milliseconds to wait before it comes up. */
  delay?: number | undefined;
  /** It is gone after this time at the latest, in milliseconds, even if its fading never ends, as in a hidden page. */
  timeout?: number | undefined;
  /** Until it is gone no touch gets through, or the second one of two would hit what lies beneath. */
  shieldsWhileFading?: boolean | undefined;
  /** Called when it is gone; also when it was no longer wanted before it came up. */
  onFadeOut?: (() => void) | undefined;
  /** A style whose background colour is undefined shows what lies beneath. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Lies over a screen's content and takes its touches while shown; its children exist only then. */
export function FadingOverlay({
  showOverlay,
  fadeInOverlay = false,
  delay = 0,
  timeout = 10_000,
  shieldsWhileFading = false,
  onFadeOut,
  style,
  children,
}: FadingOverlayProps) {
  const [isUp, setUp] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  const wasWanted = useRef(false);
  // At once, so that what it covers is never seen first.
  if (showOverlay && !delay && !isUp) setUp(true);

  const fadeTo = (toValue: number) => Animated.timing(opacity, { toValue, ...motionTiming('fade') });
  const comeUp = () => {
    if (fadeInOverlay) fadeTo(1).start();
    else opacity.setValue(1);
  };
  const reportEnd = () => {
    wasWanted.current = false;
    onFadeOut?.();
  };

  const follow = useEffectEvent(() => {
    if (showOverlay) {
      wasWanted.current = true;
      if (!delay) return comeUp();
      const waiting = setTimeout(() => {
        setUp(true);
        comeUp();
      }, delay);
      return () => clearTimeout(waiting);
    }
    if (!wasWanted.current) return undefined;
    if (!isUp) return reportEnd();
    const fading = fadeTo(0);
    const atTheLatest = setTimeout(() => fading.stop(), timeout);
    fading.start(() => {
      if (!wasWanted.current) return;
      setUp(false);
      reportEnd();
    });
    return () => {
      wasWanted.current = false;
      clearTimeout(atTheLatest);
      fading.stop();
    };
  });
  useLayoutEffect(() => follow(), [showOverlay]);

  if (!isUp) return null;
  return (
    <Animated.View
      pointerEvents={showOverlay ? 'auto' : shieldsWhileFading ? 'box-only' : 'none'}
      style={[StyleSheet.flatten([styles.overlay, style]), { opacity }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: MainColors.screenBackground },
});
