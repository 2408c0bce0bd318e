import { Animated } from 'react-native';
import { CustomEasing, elasticOutStrict } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';

const kGrown = 1.5;
const kHold = 1000;

const move = (value: Animated.Value, toValue: number, duration: number, easing = CustomEasing.inOutCubic) =>
  Animated.timing(value, { toValue, duration, easing, isInteraction: false, useNativeDriver: true });

/** The gem of a new level grows where it stood as the next one, and slides onto the place of the old one. */
export class GemRise {
  private readonly offset = new Animated.Value(0);
  private readonly scale = new Animated.Value(1);
  readonly style = { transform: [{ translateX: this.offset }, { scale: this.scale }] };
  private running: Animated.CompositeAnimation | undefined;

  /** @param way to the left, in points. Answers whether it came to its end. */
  async play(way: number): Promise<boolean> {
    this.stop();
    if (isMotionReduced()) return true;
    this.offset.setValue(0);
    this.scale.setValue(1);
    const running = Animated.sequence([
      move(this.scale, kGrown, 400, elasticOutStrict(0.3, 0.5)),
      Animated.delay(kHold),
      Animated.parallel([move(this.offset, -way, 500), move(this.scale, 1, 200)]),
    ]);
    this.running = running;
    return new Promise(resolve => running.start(({ finished }) => resolve(finished)));
  }

  readonly stop = (): void => this.running?.stop();
}
