import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { Fonts } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

const still = (k: unknown) => ({ a: 0, k });
const curve = { i: { x: [0.3], y: [1] }, o: { x: [0.3], y: [0] } };

/** A tile that turns once. */
const tile: ComponentProps<typeof OverlayLottie>['source'] = {
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: 60,
  w: 100,
  h: 100,
  assets: [],
  layers: [
    {
      ty: 4,
      ip: 0,
      op: 60,
      st: 0,
      ks: {
        o: still(100),
        p: still([50, 50, 0]),
        a: still([0, 0, 0]),
        s: still([100, 100, 100]),
        r: {
          a: 1,
          k: [
            { ...curve, t: 0, s: [0] },
            { t: 59, s: [180] },
          ],
        },
      },
      shapes: [
        {
          ty: 'gr',
          it: [
            { ty: 'rc', p: still([0, 0]), s: still([60, 60]), r: still(16) },
            { ty: 'fl', c: still([1, 0.76, 0.24, 1]), o: still(100) },
            { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
          ],
        },
      ],
    },
  ],
};

export default function Overlays() {
  const player = useRef<LottieHandle>(null);
  const [news, setNews] = useState('not played');
  const [failure, setFailure] = useState('loads');
  return (
    <States title="Vector animations">
      <State name="loops">
        <OverlayLottie source={tile} loop style={styles.animation} />
      </State>
      <State name={news}>
        <OverlayLottie
          ref={player}
          source={tile}
          autoPlayDisabled
          progress={0.25}
          style={styles.animation}
          onAnimationFinish={() => setNews('finished')}
        />
        <Text accessibilityRole="button" style={styles.play} onPress={() => player.current?.play()}>
          Play
        </Text>
      </State>
      <State name={failure}>
        <OverlayLottie
          source={{ uri: '/simulator/none.json' }}
          style={styles.animation}
          onError={error => setFailure(String(error))}
        />
      </State>
    </States>
  );
}

const styles = StyleSheet.create({ animation: { width: 100, height: 100 }, play: Fonts.smallCtaBold });
