import { type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { Sound } from '@/core/sound/Sound';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { CustomEasing, elasticOutStrict, easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useIsInFront } from '../path/useIsInFront';

interface Place {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

const move = (value: Animated.Value, toValue: number, duration: number, easing = CustomEasing.inOutCubic, delay = 0) =>
  Animated.timing(value, { toValue, duration, easing, delay, isInteraction: false, useNativeDriver: true });

/** In milliseconds. The badge takes its time to appear. */
const [kUntilBadge, kUntilWhoosh] = [850, 1000];
const kSize = 36;

type FlightValues = Readonly<Record<'opacity' | 'scale' | 'x' | 'y', Animated.Value>>;

/** Puts the reward above the gem, which rises at the same time, and has its way to the badge ready. */
function flightOf({ opacity, scale, x, y }: FlightValues, origin: Place, gem: Place, badge: Place) {
  const middleOf = ({ height, width, ...place }: Place) => ({
    x: place.x + (width - kSize) / 2 - origin.x,
    y: place.y + (height - kSize) / 2 - origin.y,
  });
  const [from, to] = [middleOf({ ...gem, y: gem.y - gem.height / 2 }), middleOf(badge)];
  x.setValue(from.x);
  y.setValue(from.y);
  scale.setValue(1);
  opacity.setValue(0);
  return Animated.sequence([
    Animated.parallel([
      move(y, from.y - gem.height / 3, 400, elasticOutStrict(0.3, 0.5)),
      move(scale, 2, 200),
      move(opacity, 1, 200),
    ]),
    Animated.delay(600),
    Animated.parallel([
      move(x, to.x, 800),
      move(y, to.y, 800),
      move(scale, 1.3, 500),
      move(opacity, 0, 200, easings.linear, 600),
    ]),
  ]);
}

interface LevelUpRewardProps {
  /** The badge of the tab where the player finds the reward. */
  badge: RefObject<HostInstance | null>;
  /** The badge is to show, also before the server has told of the reward. */
  onLanding: (isLanding: boolean) => void;
}

/** A new level brings a reward: it flies from the level's gem to the badge of its tab. */
export function LevelUpReward(props: LevelUpRewardProps) {
  const { isFlying, layer, values } = useFlight(props);
  return (
    <View ref={layer} collapsable={false} style={styles.layer}>
      {isFlying && (
        <Animated.View
          style={{
            opacity: values.opacity,
            transform: [{ translateX: values.x }, { translateY: values.y }, { scale: values.scale }],
          }}
        >
          <Image source={Images.mystery_box_04} resizeMode="contain" style={styles.reward} />
        </Animated.View>
      )}
    </View>
  );
}

/** Flies while the screen is in front, once at a time. */
function useFlight({ badge, onLanding }: LevelUpRewardProps) {
  const layer = useRef<HostInstance>(null);
  const [isFlying, setFlying] = useState(false);
  const [values] = useState(() => ({
    opacity: new Animated.Value(0),
    scale: new Animated.Value(1),
    x: new Animated.Value(0),
    y: new Animated.Value(0),
  }));
  const flight = useRef<{ readonly stop: () => void }>(undefined);
  const canBeSeen = useRef(false);
  const isInFront = useIsInFront();
  useEffect(() => {
    canBeSeen.current = isInFront;
    return () => {
      canBeSeen.current = false;
      flight.current?.stop();
    };
  }, [isInFront]);

  async function fly(gem: Place): Promise<void> {
    if (flight.current || !canBeSeen.current || isMotionReduced()) return;
    flight.current = { stop() {} };
    let timers: ReturnType<typeof setTimeout>[] = [];
    try {
      const [origin, goal] = await Promise.all([
        measureInWindowAsync(layer.current),
        measureInWindowAsync(badge.current),
      ]);
      // The player may have left meanwhile.
      if (!canBeSeen.current) return;
      const running = flightOf(values, origin, gem, goal);
      setFlying(true);
      timers = [setTimeout(whoosh, kUntilWhoosh), setTimeout(() => onLanding(true), kUntilBadge)];
      flight.current = running;
      await new Promise<void>(resolve => running.start(() => resolve()));
    } catch {
      // A gem or a badge that has gone has no reward to show.
    } finally {
      timers.forEach(clearTimeout);
      flight.current = undefined;
      setFlying(false);
      onLanding(false);
    }
  }

  useEventListener(AppEvents.ShowSeasonPassLevelUp, fly);
  return { isFlying, layer, values };
}

const whoosh = () => void DependencyContainer.get(ServiceTypes.Sound).playSound(Sound.TierUpEndWhoosh);

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, width: 1, height: 1, zIndex: 5, elevation: 5, pointerEvents: 'none' },
  reward: { width: kSize, height: kSize },
});

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.ShowSeasonPassLevelUp]: [gem: Place];
  }
}
