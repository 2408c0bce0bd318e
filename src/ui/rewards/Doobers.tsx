import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { easings } from '../animation/easings';
import { isMotionReduced } from '../animation/reducedMotion';
import { useLatest } from '../hooks/useLatest';
import { useMountEffect } from '../hooks/useMountEffect';
import { AnimatedImageBackground } from '../pictures/animatedComponents';
import { getFastImageSourceWithWebCacheControl } from '../pictures/remoteSources';
import { motion } from '../theme/tokens';
import { type FlightPath, getScale, getTranslation } from './flightPath';

const kMostCopies = 8;

type FlightEnd = (result: { finished: boolean }) => void;

export interface DoobersHandle {
  /** Calls back once, when the last copy has landed or the flight has been cut short. */
  startAnimation(callback?: FlightEnd): void;
}

export interface DoobersProps extends FlightPath {
  /** Above eight no more are drawn. */
  count: number;
  source: ImageSourcePropType;
  width?: number | undefined;
  height?: number | undefined;
  style?: StyleProp<ViewStyle>;
  /** What each copy bears. */
  children?: ReactNode;
  /** Milliseconds: before each copy's flight, for one flight, and from one start to the next. */
  delay?: number | undefined;
  animationDuration?: number | undefined;
  staggerDelay?: number | undefined;
  ref?: Ref<DoobersHandle> | undefined;
}

/** Copies of a reward that fly one after another to where it is counted. They show only while they fly. */
export function Doobers({ ref, ...props }: DoobersProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const [copies] = useState(() => Array.from({ length: kMostCopies }, () => new Animated.Value(0)));
  /** What the flight began with: nothing that the owner changes meanwhile bends it. */
  const [flight, setFlight] = useState<DoobersProps>();
  const running = useRef<Animated.CompositeAnimation>(undefined);
  const latest = useLatest(props);

  function startAnimation(callback?: FlightEnd): void {
    running.current?.stop();
    const begun = latest.current;
    const progress = copies.slice(0, begun.count);
    setFlight(begun);
    opacity.setValue(1);
    const animation = isMotionReduced() ? fadeAtEnd(opacity, progress) : fly(progress, begun);
    running.current = animation;
    animation.start(result => {
      running.current = undefined;
      opacity.setValue(0);
      for (const value of copies) value.setValue(0);
      setFlight(undefined);
      callback?.(result);
    });
  }
  useImperativeHandle(ref, () => ({ startAnimation }));
  useMountEffect(() => () => running.current?.stop());

  const drawn = flight ?? props;
  return (
    <View pointerEvents="none" style={styles.origin}>
      {copies.slice(0, drawn.count).map((progress, index) => (
        <Doober key={index} {...drawn} opacity={opacity} progress={progress} />
      ))}
    </View>
  );
}

interface DooberProps extends DoobersProps {
  opacity: Animated.Value;
  progress: Animated.Value;
}

/** One copy. Key points that do not fit together cost the scaling, or this copy, and never the screen around it. */
function Doober({ children, opacity, progress, source, width, height, style, ...path }: DooberProps) {
  const translation = orLog('Doobers.renderDoober', () => getTranslation(progress, path));
  if (!translation) return null;
  const scale = orLog('Doobers.getScaleTransform', () => getScale(progress, path)) ?? [];
  return (
    <AnimatedImageBackground
      source={getFastImageSourceWithWebCacheControl(source)}
      resizeMode="contain"
      style={[styles.copy, { width, height }, style, { opacity, transform: [...translation, ...scale] }]}
    >
      {children}
    </AnimatedImageBackground>
  );
}

function orLog<T>(tag: string, make: () => T): T | undefined {
  try {
    return make();
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).error(tag, error);
    return undefined;
  }
}

const fly = (copies: Animated.Value[], { animationDuration = 350, staggerDelay, delay }: DoobersProps) =>
  Animated.stagger(
    staggerDelay || 50,
    copies.map(progress =>
      Animated.timing(progress, {
        toValue: 1,
        duration: animationDuration,
        delay,
        easing: easings.inOutCubic,
        useNativeDriver: true,
      }),
    ),
  );

function fadeAtEnd(opacity: Animated.Value, copies: Animated.Value[]): Animated.CompositeAnimation {
  for (const progress of copies) progress.setValue(1);
  return Animated.timing(opacity, { toValue: 0, duration: motion.reducedMotion.duration, useNativeDriver: true });
}

const styles = StyleSheet.create({
  /** Takes no room from what it stands beside. */
  origin: { position: 'absolute', width: 0, height: 0 },
  copy: { position: 'absolute', left: 0, top: 0 },
});
