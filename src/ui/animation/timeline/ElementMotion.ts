/*
 * Turns timeline events into `Animated` movements of one element's position, scale and opacity.
 * Plain fields keep the goals of the movements beside the animated values, so a later event can
 * build on an earlier one. A new run calls `reset`, then `prepare`, then `play` for each event as
 * its time comes.
 */
import { Animated } from 'react-native';
import { isMotionReduced } from '../reducedMotion';
import { easingOf, type TimelineEvent } from './TimelineEvent';

/** Where an element stands and how it looks, moved by events. */
export class ElementMotion {
  private readonly x = new Animated.Value(0);
  private readonly y = new Animated.Value(0);
  private readonly scale = new Animated.Value(1);
  private readonly opacity = new Animated.Value(1);
  /** Where the movements so far lead: the animated values themselves are moved by the native part. */
  private offset = { x: 0, y: 0 };
  private size = 1;

  /**
   * One object for good: movements change the values inside it, without a render. Translation
   * stands before scale, so distances are not scaled.
   */
  readonly style = {
    opacity: this.opacity,
    transform: [{ translateX: this.x }, { translateY: this.y }, { scale: this.scale }],
  };

  reset(): void {
    this.offset = { x: 0, y: 0 };
    this.size = 1;
    for (const value of [this.x, this.y]) value.setValue(0);
    for (const value of [this.scale, this.opacity]) value.setValue(1);
  }

  /** The look before an event that has yet to come. */
  prepare(event: TimelineEvent): void {
    if (event.type === 'fadeIn') this.opacity.setValue(0);
    if (event.type === 'scale' && !isMotionReduced()) this.scale.setValue(event.extraData.startScale);
  }

  play(event: TimelineEvent, onEnd: () => void): void {
    this.movement(event).start(onEnd);
  }

  /**
   * The values stay where they were stopped, while `offset` and `size` already hold the goals;
   * `reset` brings them together again.
   */
  stop(): void {
    for (const value of [this.x, this.y, this.scale, this.opacity]) value.stopAnimation();
  }

  private movement(event: TimelineEvent): Animated.CompositeAnimation {
    const { duration } = event;
    const easing = easingOf(event);
    const go = (value: Animated.Value, toValue: number, time = duration) =>
      Animated.timing(value, { toValue, duration: time, easing, useNativeDriver: true, isInteraction: false });
    // Fades come before the check for reduced motion, so they play in full either way.
    if (event.type === 'fadeIn' || event.type === 'fadeOut') return go(this.opacity, event.type === 'fadeIn' ? 1 : 0);
    // Nothing moves, but the end is still reported after the usual duration.
    if (isMotionReduced()) return Animated.delay(duration);
    switch (event.type) {
      case 'moveBy': {
        const { direction, amount } = event.extraData;
        // Adds to the goal so far: 30 to the left gives x = -30, then 30 to the right gives 0.
        this.offset = {
          x: this.offset.x + (direction.x ?? 0) * amount,
          y: this.offset.y + (direction.y ?? 0) * amount,
        };
        return Animated.parallel([go(this.x, this.offset.x), go(this.y, this.offset.y)]);
      }
      case 'scale':
        this.size = event.extraData.endScale;
        this.scale.setValue(event.extraData.startScale);
        return go(this.scale, this.size);
      case 'scaleBounce': {
        // With `size` 1, `bounceScale` 1.2 and 300 ms, it takes 150 ms to 1.2 and 150 ms back to
        // 1.
        const out = go(this.scale, this.size * event.extraData.bounceScale, duration / 2);
        return Animated.sequence([out, go(this.scale, this.size, duration / 2)]);
      }
    }
  }
}
