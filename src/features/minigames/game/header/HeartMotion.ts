/*
 * Moves a heart and the cross on it by changing animated values on the native side, without
 * rendering the component again. Losing and gaining both run through `start`, which keeps the
 * latest animation so that `stop` can end it. A stopped animation calls nothing back, so whoever
 * stops one must not wait for its end.
 */
import { Animated, type EasingFunction } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';

const { inOutCubic, outBack } = easings;

const go = (value: Animated.Value, toValue: number, duration: number, easing: EasingFunction, delay = 0) =>
  Animated.timing(value, { toValue, duration, easing, delay, useNativeDriver: true, isInteraction: false });

/** How one heart leaves or comes back. With reduced motion it only fades. */
export class HeartMotion {
  private readonly opacity = new Animated.Value(1);
  private readonly crossOpacity = new Animated.Value(0);
  private readonly scale = new Animated.Value(1);
  private readonly y = new Animated.Value(0);
  private running: Animated.CompositeAnimation | undefined;

  /**
   * Made once and bound to the values, so a component can keep using the same objects while they
   * change.
   */
  readonly style = { opacity: this.opacity, transform: [{ translateY: this.y }, { scale: this.scale }] };
  readonly crossStyle = { opacity: this.crossOpacity };

  /** Calls back at its end, and not when it is stopped. */
  private start(animation: Animated.CompositeAnimation, onEnd?: () => void): void {
    this.running = animation;
    animation.start(({ finished }) => finished && onEnd?.());
  }

  readonly stop = (): void => this.running?.stop();

  /** It breaks, jumps up and falls. */
  lose(onEnd: () => void): void {
    const { crossOpacity, opacity, scale, y } = this;
    const cross = go(crossOpacity, 1, 200, outBack);
    const fade = go(opacity, 0, isMotionReduced() ? motion.reducedMotion.duration : 250, inOutCubic);
    if (isMotionReduced()) return this.start(Animated.sequence([cross, fade]), onEnd);
    const fall = Animated.parallel([
      go(y, 20, 400, inOutCubic),
      Animated.sequence([Animated.delay(100), Animated.parallel([go(scale, 0, 400, inOutCubic), fade])]),
    ]);
    // Cross, hop and fall follow each other: 200, 400 and 500 milliseconds, 1100 in all. The fall
    // takes 500 because its shrinking starts 100 late and lasts 400.
    return this.start(Animated.sequence([cross, go(y, -5, 400, outBack), fall]), onEnd);
  }

  gain(delay: number, offset: number, onArrival: () => void, onEnd: () => void): void {
    const { opacity, scale, y } = this;
    // Hidden at once, before the delay begins, or the heart would be seen ahead of its turn.
    opacity.setValue(0);
    const fade = go(opacity, 1, 100, inOutCubic);
    // Runs when the heart has arrived, 400 milliseconds after the delay, or 100 with reduced
    // motion. If it is stopped earlier, neither callback comes.
    const settle = () => {
      onArrival();
      if (isMotionReduced()) return onEnd();
      scale.setValue(1.2);
      return this.start(Animated.parallel([go(scale, 1, 400, outBack), go(y, 0, 100, outBack)]), onEnd);
    };
    if (isMotionReduced()) return this.start(Animated.sequence([Animated.delay(delay), fade]), settle);
    scale.setValue(0);
    y.setValue(offset);
    const rise = Animated.parallel([fade, go(scale, 1.2, 400, inOutCubic), go(y, 0, 300, outBack, 100)]);
    return this.start(Animated.sequence([Animated.delay(delay), rise]), settle);
  }
}
