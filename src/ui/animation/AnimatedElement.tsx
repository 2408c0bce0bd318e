import { createContext, useContext, type ComponentType, type ReactNode } from 'react';

/** How a target reports to the timeline that moves it. */
interface TimelineCallbacks {
  readonly onAnimationBegin: (...args: never[]) => void;
  readonly onAnimationEnd: (...args: never[]) => void;
  readonly register: (...args: never[]) => void;
  readonly unregister: (...args: never[]) => void;
}

export interface AnimationTimeline extends TimelineCallbacks {
  /** The view that the timeline knows how to move. */
  readonly AnimationTarget: ComponentType<TimelineCallbacks & { children?: ReactNode }>;
}

/** The component that plays a timeline provides it. */
export const AnimationContext = createContext<AnimationTimeline | undefined>(undefined);

/** Lets the surrounding timeline move its children; without one it leaves them as they are. */
export function AnimatedElement({ children, ...props }: { children?: ReactNode; [property: string]: unknown }) {
  const timeline = useContext(AnimationContext);
  if (!timeline) return children;
  const { AnimationTarget, ...callbacks } = timeline;
  return (
    <AnimationTarget {...props} {...callbacks}>
      {children}
    </AnimationTarget>
  );
}
