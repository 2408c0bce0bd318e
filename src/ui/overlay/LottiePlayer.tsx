/*
 * Wraps the native Lottie view so that it waits for `play` on its handle instead of starting by
 * itself, and passes on an end only when the run was not cancelled.
 */
import LottieView from 'lottie-react-native';
import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import type { LottiePlayerProps } from './LottiePlayerProps';

/** Plays a vector animation on devices. */
export const LottiePlayer = ({ ref, loop = false, onError, onAnimationFinish, ...props }: LottiePlayerProps) => {
  const view = useRef<ComponentRef<typeof LottieView>>(null);
  // While the view is not mounted, `play` does nothing.
  useImperativeHandle(ref, () => ({ play: () => view.current?.play() }));
  return (
    <LottieView
      ref={view}
      autoPlay={false}
      {...props}
      loop={loop}
      onAnimationFailure={onError}
      onAnimationFinish={isCancelled => {
        if (!isCancelled) onAnimationFinish?.();
      }}
    />
  );
};
