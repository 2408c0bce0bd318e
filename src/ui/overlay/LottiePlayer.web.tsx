import type { AnimationItem } from 'lottie-web';
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import type { LottiePlayerProps } from './LottiePlayerProps';

const fits = { contain: 'xMidYMid meet', cover: 'xMidYMid slice' };

/** The player writes into the data it gets, and its own download fails without a word. */
const dataOf = async (source: LottiePlayerProps['source']): Promise<unknown> => {
  if (!('uri' in source)) return structuredClone(source);
  const response = await fetch(source.uri);
  if (!response.ok) throw new Error(`The animation answered ${response.status}`);
  return response.json();
};

/** The player is large: what stands around the animation is drawn before. */
const nextFrame = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)));

/** Plays a vector animation in a browser; the player itself is loaded with the first one. */
export const LottiePlayer = (props: LottiePlayerProps) => {
  const { source, loop = false, progress = 0, imageAssetsFolder, resizeMode = 'contain', style, ref } = props;
  const container = useRef<unknown>(null);
  const animation = useRef<AnimationItem>(undefined);
  const isAskedToPlay = useRef(false);
  const finish = useEffectEvent(() => props.onAnimationFinish?.());
  const fail = useEffectEvent((error: unknown) => props.onError?.(error));

  useImperativeHandle(ref, () => ({
    play() {
      isAskedToPlay.current = true;
      animation.current?.goToAndPlay(0, true);
    },
  }));

  const begin = useEffectEvent(() => {
    let isGone = false;
    const load = async () => {
      await nextFrame();
      if (isGone) return;
      const [{ default: lottie }, animationData] = await Promise.all([
        import('lottie-web/build/player/lottie_light'),
        dataOf(source),
      ]);
      if (isGone) return;
      const item = lottie.loadAnimation({
        container: container.current as HTMLElement,
        renderer: 'svg',
        loop,
        autoplay: false,
        assetsPath: imageAssetsFolder,
        rendererSettings: { preserveAspectRatio: fits[resizeMode] },
        animationData,
      });
      animation.current = item;
      item.addEventListener('DOMLoaded', () => {
        if (isAskedToPlay.current) item.goToAndPlay(0, true);
        else item.goToAndStop(progress * (item.totalFrames - 1), true);
      });
      item.addEventListener('complete', () => finish());
    };
    load().catch((error: unknown) => fail(error));
    return () => {
      isGone = true;
      animation.current?.destroy();
      animation.current = undefined;
    };
  });
  // Callers write `{ uri }` anew each time they draw.
  const animated = 'uri' in source ? source.uri : source;
  useEffect(() => begin(), [animated]);

  return <View ref={container as never} style={style} />;
};
