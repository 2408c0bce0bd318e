/*
 * Moves its content with one animated value, `height`, which runs to 1 while `isUp` holds and back
 * to 0 when it does not. A change of `isUp` stops the running movement and starts the opposite one
 * from where the value then stands.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useLatest } from '@/ui/hooks/useLatest';
import { motion } from '@/ui/theme/tokens';

const kDuration = 300;

interface RisingSheetProps {
  /** False lets it sink again. */
  readonly isUp: boolean;
  /** Called when it has sunk. */
  readonly onGone?: (() => void) | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Content that comes up from the lower edge and goes back there; with reduced motion it fades. */
export function RisingSheet({ isUp, onGone, style, children }: RisingSheetProps) {
  const [height] = useState(() => new Animated.Value(0));
  // Read only when a movement ends, so a new `onGone` does not restart the effect.
  const report = useLatest(onGone);
  useEffect(() => {
    const duration = isMotionReduced() ? motion.reducedMotion.duration : kDuration;
    const easing = isUp ? easings.outQuad : easings.inQuad;
    const movement = Animated.timing(height, { toValue: isUp ? 1 : 0, duration, easing, useNativeDriver: true });
    // `finished` is false when the cleanup stops the movement, so a sheet that is raised again
    // halfway down does not report that it has gone.
    movement.start(({ finished }) => finished && !isUp && report.current?.());
    return () => movement.stop();
  }, [isUp, height]);
  // On a screen 800 high, a `height` of 0.5 puts the content 400 below its place.
  const look = isMotionReduced()
    ? { opacity: height }
    : { transform: [{ translateY: between(height, ScreenSize.screenHeight(), 0) }] };
  return <Animated.View style={[style, look]}>{children}</Animated.View>;
}
