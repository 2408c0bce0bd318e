/*
 * Animates one tile's points through three native values, which the view turns into position, size
 * and opacity. A flight pops up beside the word, waits, and then moves into the meter or fades
 * where it is. Whichever way it ends, `land` reports the points to the owner, and `hasLanded`
 * keeps that to a single time.
 */
import { Animated } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { motion } from '@/ui/theme/tokens';

/** On the way: 0 is the tile, this the place beside the word, and 2 the meter. */
export const kPopUpAt = 0.9;

// Milliseconds
const kPopUp = 400;
const kHold = 400;
const kFlight = 300;
const kFadeIn = 200;
/**
 * Counted from the end of the pop-up, as `kHold` is. A shell is up at 400, leaves at 800 and
 * arrives at 1100; the fade runs from 1000 to 1200, so it is the fade that sets the landing at
 * 1200.
 */
const [kFadeOutAt, kFadeOut] = [600, 200];
export const kUntilTakeOff = kPopUp + kHold;

interface Step {
  readonly toValue: number;
  readonly duration: number;
  readonly easing?: (t: number) => number;
  readonly delay?: number;
}
/**
 * With the native driver these values may feed transforms and opacity, but not layout such as
 * `left`.
 */
const move = (value: Animated.Value, step: Step) => Animated.timing(value, { ...step, useNativeDriver: true });

/** The points of one tile on their way into the meter. */
export class PointFlight {
  readonly progress = new Animated.Value(0);
  readonly scale = new Animated.Value(0.5);
  readonly opacity = new Animated.Value(0);
  private running: Animated.CompositeAnimation | undefined;
  private hasLanded = false;

  constructor(
    readonly points: number,
    private readonly onLanded: (points: number) => void,
  ) {}

  /** `staysHere`: it fades beside the word. */
  start({ isStill, staysHere }: { readonly isStill: boolean; readonly staysHere: boolean }): void {
    // A flight finished before its turn has already counted and must not appear afterwards.
    if (this.hasLanded) return;
    this.running = isStill ? this.fade() : this.fly(staysHere);
    this.running.start(this.land);
  }

  private fly(staysHere: boolean): Animated.CompositeAnimation {
    const { opacity, progress, scale } = this;
    const { easeOutBack, inOutCubic, linear } = easings;
    return Animated.sequence([
      Animated.parallel([
        move(progress, { toValue: kPopUpAt, duration: kPopUp, easing: easeOutBack }),
        move(scale, { toValue: 1, duration: kPopUp, easing: easeOutBack }),
        move(opacity, { toValue: 1, duration: kFadeIn }),
      ]),
      Animated.parallel([
        ...(staysHere ? [] : [move(progress, { toValue: 2, duration: kFlight, delay: kHold, easing: inOutCubic })]),
        move(scale, { toValue: 0.5, duration: kFlight, delay: kHold, easing: inOutCubic }),
        move(opacity, { toValue: 0, duration: kFadeOut, delay: kFadeOutAt, easing: linear }),
      ]),
    ]);
  }

  /** For players who want less motion. */
  private fade(): Animated.CompositeAnimation {
    const { duration } = motion.reducedMotion;
    this.progress.setValue(kPopUpAt);
    this.scale.setValue(1);
    return Animated.sequence([
      move(this.opacity, { toValue: 1, duration }),
      move(this.opacity, { toValue: 0, duration, delay: kUntilTakeOff }),
    ]);
  }

  /** It vanishes, and counts at once. */
  readonly finish = (): void => {
    // Stopping also calls `land`, through the callback given to `start`. The call below is for a
    // flight that has not started; after a stop it does nothing.
    this.running?.stop();
    this.scale.setValue(0);
    this.land();
  };

  private readonly land = (): void => {
    if (this.hasLanded) return;
    this.hasLanded = true;
    this.onLanded(this.points);
  };
}
