import { useImperativeHandle, useRef } from 'react';
import { useMountEffect } from '../hooks/useMountEffect';
import { LottiePlayer } from './LottiePlayer';
import type { LottieHandle, LottiePlayerProps } from './LottiePlayerProps';

export interface OverlayLottieProps extends LottiePlayerProps {
  /** Milliseconds before it starts by itself. */
  delay?: number;
  /** It waits for `play` of its handle. */
  autoPlayDisabled?: boolean;
}

/** The one place where the app plays vector animations. */
export const OverlayLottie = ({ delay = 0, autoPlayDisabled = false, ref, ...playerProps }: OverlayLottieProps) => {
  const player = useRef<LottieHandle>(null);
  useImperativeHandle(ref, () => ({ play: () => player.current?.play() }));
  useMountEffect(() => {
    if (autoPlayDisabled) return undefined;
    const timer = setTimeout(() => player.current?.play(), delay);
    return () => clearTimeout(timer);
  });
  return <LottiePlayer {...playerProps} ref={player} />;
};
