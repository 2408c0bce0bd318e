import { observer } from 'mobx-react-lite';
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing, useWindowDimensions } from 'react-native';
import { motion } from '../theme/tokens';
import { between } from './between';
import { isMotionReduced } from './reducedMotion';

interface InGameEventsAnimatedCellContainerProps {
  /** The cell's place in its list: the cells come one after another. */
  readonly index: number;
  /** In milliseconds, before the first of them. */
  readonly initialDelay?: number;
  /** Also after a run that another one has cut short: each drawing starts one. */
  readonly onCompletion?: (() => void) | undefined;
  readonly children: ReactNode;
}

const kDuration = 800;
const kStep = 100;
const kBounciness = 0.8;

/** Brings a cell of a list up from below the screen. */
export const InGameEventsAnimatedCellContainer = observer(function InGameEventsAnimatedCellContainer({
  index,
  initialDelay = 100,
  onCompletion,
  children,
}: InGameEventsAnimatedCellContainerProps) {
  const { height } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const isReduced = isMotionReduced();
  useEffect(() => {
    const timing = isReduced
      ? { duration: motion.reducedMotion.duration }
      : { duration: kDuration, delay: (index + 1) * kStep + initialDelay, easing: Easing.elastic(kBounciness) };
    Animated.timing(progress, { toValue: 1, useNativeDriver: true, ...timing }).start(() => onCompletion?.());
  });
  const style = isReduced ? { opacity: progress } : { transform: [{ translateY: between(progress, height, 0) }] };
  return <Animated.View style={style}>{children}</Animated.View>;
});
