/*
 * Gives an element one `ElementMotion` for as long as it is mounted and registers a handle to it
 * under the element's name. A timeline plays events through that handle, and the begin and end
 * callbacks around each movement let it count what is running.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { ElementMotion } from './ElementMotion';
import type { TimelineEvent } from './TimelineEvent';

export interface TargetHandle {
  play(event: TimelineEvent): void;
  readonly motion: ElementMotion;
}

interface AnimationTargetProps {
  name?: string;
  style?: StyleProp<ViewStyle>;
  onAnimationBegin: (event: TimelineEvent) => void;
  onAnimationEnd: (event: TimelineEvent) => void;
  register: (name: string, target: TargetHandle) => void;
  unregister: (name: string, target: TargetHandle) => void;
  children?: ReactNode;
}

/** What an `AnimatedElement` becomes inside an `AnimationCoordinator`: a view that its events move. */
export function AnimationTarget({
  name = '',
  style,
  onAnimationBegin,
  onAnimationEnd,
  register,
  unregister,
  children,
}: AnimationTargetProps) {
  const [motion] = useState(() => new ElementMotion());
  const enrol = useEffectEvent(() => {
    const target: TargetHandle = {
      motion,
      play(event) {
        onAnimationBegin(event);
        motion.play(event, () => onAnimationEnd(event));
      },
    };
    register(name, target);
    return () => {
      unregister(name, target);
      motion.stop();
    };
  });
  // Only a new name enrols again. The cleanup still holds the old name and handle, so it removes
  // the right entry before the new one is added.
  useEffect(() => enrol(), [name]);
  return <Animated.View style={[style, motion.style]}>{children}</Animated.View>;
}
