/*
 * Plays Lottie animations in the browser through `lottie-web`. Loading is asynchronous, so the
 * component keeps a promise of the animation, and the effects and the handle's methods act through
 * it once it is there. A new `source` or `loop` loads another animation and destroys the old one.
 */
import type { LottieViewProps } from 'lottie-react-native';
import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { View } from 'react-native-web';

/** What callers of `lottie-react-native` hold. */
export interface LottieHandle {
  play(startFrame?: number, endFrame?: number): void;
  pause(): void;
  resume(): void;
  reset(): void;
}

const fits = { cover: 'xMidYMid slice', contain: 'xMidYMid meet', center: 'xMidYMid meet' } as const;

/** The player is loaded with the first animation, so that it costs nothing before. */
async function load(container: Element, { source, loop, resizeMode = 'contain' }: LottieViewProps) {
  const { default: lottie } = await import('lottie-web/build/player/lottie_light');
  // A string or a `uri` is fetched by the player. Anything else is the animation's data, cloned
  // because the player writes into what it is given.
  const file = typeof source === 'object' && 'uri' in source ? source.uri : source;
  return lottie.loadAnimation({
    container,
    renderer: 'svg',
    loop: loop ?? true,
    autoplay: false,
    ...(typeof file === 'string' ? { path: file } : { animationData: structuredClone(file) }),
    rendererSettings: { preserveAspectRatio: fits[resizeMode] },
  });
}

/** The browser's `lottie-react-native`, on the player made for browsers. */
export function LottieView(props: LottieViewProps & { ref?: Ref<LottieHandle> }) {
  const { source, style, autoPlay, speed = 1, progress, loop, ref } = props;
  const view = useRef<Element>(null);
  const animation = useRef<Promise<AnimationItem | undefined>>(undefined);
  const latest = useRef(props);
  // Runs after each render and before the effects below, so callbacks that fire much later still
  // reach the current props.
  useEffect(() => {
    latest.current = props;
  });
  // Calls made during loading take effect afterwards; after a failed load they do nothing.
  const withAnimation = (act: (item: AnimationItem) => void) => void animation.current?.then(item => item && act(item));

  // Must stay above the effects for speed, play and progress: they run in this order and need the
  // new promise.
  useEffect(() => {
    const begun = load(view.current!, latest.current).catch((error: unknown) => {
      latest.current.onAnimationFailure?.(String(error));
      return undefined;
    });
    animation.current = begun;
    withAnimation(item => {
      item.addEventListener('complete', () => latest.current.onAnimationFinish?.(false));
      item.addEventListener('data_failed', () => latest.current.onAnimationFailure?.('The animation is missing'));
      latest.current.onAnimationLoaded?.();
    });
    // Waits for its own `begun`, since `animation.current` may already hold the successor.
    return () => void begun.then(item => item?.destroy());
  }, [source, loop]);

  useEffect(() => withAnimation(item => item.setSpeed(speed)), [speed, source]);
  useEffect(() => {
    if (autoPlay) withAnimation(item => item.play());
  }, [autoPlay, source, loop]);
  useEffect(() => {
    // Frames count from 0: with 61 of them, a progress of 0.5 stops at frame 30.
    if (progress !== undefined) withAnimation(item => item.goToAndStop(progress * (item.totalFrames - 1), true));
  }, [progress, source]);

  useImperativeHandle(ref, () => ({
    play: (start, end) =>
      withAnimation(item =>
        start === undefined || end === undefined
          ? item.goToAndPlay(start ?? 0, true)
          : item.playSegments([start, end], true),
      ),
    pause: () => withAnimation(item => item.pause()),
    resume: () => withAnimation(item => item.play()),
    reset: () => withAnimation(item => item.goToAndStop(0, true)),
  }));

  return <View ref={view as never} style={style as never} />;
}

export default LottieView;
