import { type ReactNode, useEffect, useState } from 'react';
import { useMountEffect } from '../../hooks/useMountEffect';
import { AnimationContext } from '../AnimatedElement';
import { Timeline } from './Timeline';
import type { AnimationSet } from './TimelineEvent';

interface AnimationCoordinatorProps {
  animationSets: readonly AnimationSet[];
  /** Receives the function that plays a set by its name. */
  setPlay: (play: (name: string) => void) => void;
  children?: ReactNode;
}

/** Moves the `AnimatedElement`s inside it as its animation sets say. */
export function AnimationCoordinator({ animationSets, setPlay, children }: AnimationCoordinatorProps) {
  const [timeline] = useState(() => new Timeline());
  useEffect(() => timeline.setSets(animationSets), [animationSets, timeline]);
  useMountEffect(() => {
    setPlay(timeline.play);
    return () => timeline.stop();
  });
  return <AnimationContext value={timeline.context}>{children}</AnimationContext>;
}
