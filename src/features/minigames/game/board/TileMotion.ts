import { Animated, type EasingFunction } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import { kTileBloopDelay } from './tileTimings';

/** Until a tile stands on its edge, and from then on. */
export const kHalfTurn = 200;
const kFade = 200;
/** A tile that has turned is seen for a moment before it pales. */
const kUntilFade = 400;
const kHop = 300;
const kUntilHop = 400;
const kUntilFoundFades = 1000;
const kFall = 1000;

const go = (value: Animated.Value, toValue: number, duration: number, easing: EasingFunction = easings.linear) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

/** Falls onto the board's edge and jumps up twice. */
const bounce: EasingFunction = t => {
  const steps = [
    [1 / 2.75, 0, 0],
    [2 / 2.75, 1.5 / 2.75, 0.75],
    [2.5 / 2.75, 2.25 / 2.75, 0.9375],
    [Infinity, 2.625 / 2.75, 0.984375],
  ] as const;
  const [, offset, base] = steps.find(([end]) => t < end)!;
  return 7.5625 * (t - offset) ** 2 + base;
};

/** How one tile of a board moves. With reduced motion it fades in its place. */
export class TileMotion {
  private readonly x = new Animated.Value(0);
  private readonly y = new Animated.Value(0);
  private readonly turn = new Animated.Value(0);
  private readonly scale = new Animated.Value(1);
  private readonly opacity: Animated.Value;

  constructor(opacity: number) {
    this.opacity = new Animated.Value(opacity);
  }

  get style() {
    // Edge on, the tile changes its face. The second half begins on the other side.
    const rotateY = this.turn.interpolate({
      inputRange: [0, 0.5, 0.5001, 1],
      outputRange: ['0deg', '-90deg', '90deg', '0deg'],
    });
    return {
      opacity: this.opacity,
      transform: [
        { perspective: 100 },
        { translateX: this.x },
        { translateY: this.y },
        { scale: this.scale },
        ...(isMotionReduced() ? [] : [{ rotateY }]),
      ],
    };
  }

  flip(onEnd: () => void): void {
    this.turn.setValue(0);
    Animated.sequence([go(this.turn, 0.5, kHalfTurn), go(this.turn, 1, kHalfTurn)]).start(onEnd);
  }

  turnBack(): void {
    this.turn.setValue(1);
    Animated.sequence([go(this.turn, 0.5, kHalfTurn), go(this.turn, 0, kHalfTurn)]).start();
  }

  shake(): void {
    if (isMotionReduced()) return;
    const once = () => Animated.sequence([go(this.x, 2, 50), go(this.x, -2, 100), go(this.x, 0, 50)]);
    Animated.sequence([once(), once()]).start();
  }

  fadeTo(opacity: number): void {
    Animated.sequence([Animated.delay(kUntilFade), go(this.opacity, opacity, kFade, easings.ease)]).start();
  }

  /** The letters of a word hop one after another, and pale together where no other word needs them. */
  hop(place: number, length: number, opacity: number | undefined): void {
    const hop = Animated.sequence([
      Animated.delay(place * kTileBloopDelay + kUntilHop),
      go(this.scale, 1.25, kHop, easings.outBack),
      go(this.scale, 1, kHop, easings.outBack),
    ]);
    const fade = Animated.sequence([
      Animated.delay(length * kTileBloopDelay + kUntilFoundFades),
      go(this.opacity, opacity ?? 1, kFade, easings.ease),
    ]);
    Animated.parallel([...(isMotionReduced() ? [] : [hop]), ...(opacity === undefined ? [] : [fade])]).start();
  }

  fall(delay: number, distance: number): void {
    const isShort = isMotionReduced();
    const duration = isShort ? motion.reducedMotion.duration : kFall;
    const fade = go(this.opacity, 0, duration);
    const drop = isShort ? fade : Animated.parallel([go(this.y, distance, duration, bounce), fade]);
    Animated.sequence([Animated.delay(delay), drop]).start();
  }

  /** At once. */
  reset(opacity = 1): void {
    for (const value of [this.x, this.y, this.turn]) {
      value.stopAnimation();
      value.setValue(0);
    }
    this.scale.setValue(1);
    this.opacity.stopAnimation();
    this.opacity.setValue(opacity);
  }

  stop(): void {
    for (const value of [this.x, this.y, this.turn, this.scale, this.opacity]) value.stopAnimation();
  }
}
