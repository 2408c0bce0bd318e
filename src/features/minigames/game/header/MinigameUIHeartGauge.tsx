import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { StyleCache } from '@/ui/theme/StyleCache';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventStaticImageName } from '../../models/minigameNames';
import { TileBurst } from '../board/TileBurst';
import { minigameSizes } from '../stores/sizeConstants';
import { HeartMotion } from './HeartMotion';

interface MinigameUIHeartGaugeProps {
  totalHearts: number;
  currentHearts: number;
  minigameEvent: MinigameEvent;
}

export const MinigameHeartState = {
  Empty: 'empty',
  Full: 'full',
  AnimatingGain: 'gain',
  AnimatingLose: 'lose',
} as const;
export type MinigameHeartState = (typeof MinigameHeartState)[keyof typeof MinigameHeartState];

const { AnimatingGain, AnimatingLose, Empty, Full } = MinigameHeartState;
const { heart_meter_empty, heart_meter_full, heart_meter_x } = MinigameEventStaticImageName;

/** Regained hearts come one after another. */
const kStagger = 400;

const heartsOf = (total: number, current: number): readonly MinigameHeartState[] =>
  Array.from({ length: Math.max(0, total) }, (_, index) => (index < current ? Full : Empty));

/** The player's hearts on a board. While some come back, no tile can be turned over. */
export const MinigameUIHeartGauge = observer(function MinigameUIHeartGauge({
  currentHearts,
  minigameEvent,
  totalHearts,
}: MinigameUIHeartGaugeProps) {
  const around = DependencyContainer.get(ScreenStoreTypes.MinigameEventsGame);
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const [hearts, setHearts] = useState(() => heartsOf(totalHearts, currentHearts));
  const before = useRef({ totalHearts, currentHearts });
  const isGaining = hearts.includes(AnimatingGain);

  useEffect(() => {
    const last = before.current;
    before.current = { totalHearts, currentHearts };
    if (last.totalHearts !== totalHearts || last.currentHearts === currentHearts) {
      if (last.totalHearts !== totalHearts) setHearts(heartsOf(totalHearts, currentHearts));
      return;
    }
    const settled = heartsOf(totalHearts, currentHearts);
    const isLoss = currentHearts < last.currentHearts;
    const isMoving = (index: number) =>
      isLoss
        ? index === currentHearts
        : !dialogs.isShowingDialog && index >= last.currentHearts && index < currentHearts;
    setHearts(settled.map((state, index) => (isMoving(index) ? (isLoss ? AnimatingLose : AnimatingGain) : state)));
  }, [totalHearts, currentHearts, dialogs]);

  // However they come to rest, and also when they go: the board is free then.
  useEffect(() => {
    if (!isGaining) return undefined;
    around.lock('hearts');
    return () => around.unlock('hearts');
  }, [isGaining, around]);

  const settle = (index: number) =>
    setHearts(all =>
      all.map((state, place) => {
        if (place !== index) return state;
        if (state === AnimatingGain) return Full;
        return state === AnimatingLose ? Empty : state;
      }),
    );
  const firstGained = hearts.indexOf(AnimatingGain);
  return (
    <View style={styles.hearts}>
      {hearts.map((state, index) => (
        <Heart
          key={`${index} ${state === AnimatingGain || state === AnimatingLose ? state : ''}`}
          index={index}
          state={state}
          delay={state === AnimatingGain ? (index - firstGained) * kStagger : 0}
          event={minigameEvent}
          onSettled={() => settle(index)}
        />
      ))}
    </View>
  );
});

export const MinigameUIHeartGaugeWithTooltip = withTooltip(MinigameUIHeartGauge);

interface HeartProps {
  index: number;
  state: MinigameHeartState;
  delay: number;
  event: MinigameEvent;
  onSettled: () => void;
}

const gainSounds = [Sound.MinigameEventsHeartGain1, Sound.MinigameEventsHeartGain2, Sound.MinigameEventsHeartGain3];

/** It is mounted anew for each movement. */
const Heart = ({ delay, event, index, onSettled, state }: HeartProps) => {
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const { heartSize: size } = minigameSizes();
  const [motion] = useState(() => new HeartMotion());
  const [isBursting, setBursting] = useState(false);
  useMountEffect(() => {
    if (state === AnimatingLose) motion.lose(onSettled);
    if (state !== AnimatingGain) return motion.stop;
    const onArrival = () => {
      setBursting(true);
      void soundService.playSound(gainSounds[index % gainSounds.length]!);
    };
    motion.gain(delay, size / 2, onArrival, onSettled);
    return motion.stop;
  });
  const heart = heartStyles.getOrCreateStyle(size);
  return (
    <View style={heart.place}>
      <Picture name={heart_meter_empty} size={size} />
      {isBursting && <TileBurst event={event} size={size} onEnd={() => setBursting(false)} />}
      {state !== Empty && (
        <Animated.View style={[heart.over, motion.style]}>
          {/* The crossed-out heart comes over the full one. */}
          <Picture name={heart_meter_full} size={size} />
          {state === AnimatingLose && (
            <Animated.View style={[heart.over, motion.crossStyle]}>
              <Picture name={heart_meter_x} size={size} />
            </Animated.View>
          )}
        </Animated.View>
      )}
    </View>
  );
};

const Picture = observer(({ name, size }: { name: keyof typeof MinigameEventStaticImageName; size: number }) => {
  const { getMinigameEventStaticImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const source = getFastImageSourceWithWebCacheControl(getMinigameEventStaticImageSource(name));
  return <Image source={source} resizeMode="contain" style={{ width: size, height: size }} />;
});

const styles = StyleSheet.create({ hearts: { flexDirection: 'row', justifyContent: 'center', gap: 4 } });
const heartStyles = new StyleCache((size: number) =>
  StyleSheet.create({
    place: { width: size, height: size },
    over: { position: 'absolute', top: 0, left: 0 },
  }),
);
