import { Animated, type EasingFunction } from 'react-native';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { kTileBloopDelay } from '../board/tileTimings';

/** After the last letter has hopped. */
const kAfterHops = 400;
const kResting = 0.6;

const go = (value: Animated.Value, toValue: number, duration: number, easing: EasingFunction = easings.inOutCubic) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

/** How a found word gets its band and its check. */
export class WordMotion {
  /** The places of its letters. */
  readonly incompleteOpacity: Animated.Value;
  readonly completedTextOpacity: Animated.Value;
  private readonly completedOpacity: Animated.Value;
  private readonly completedCheckOpacity: Animated.Value;
  private readonly completedCheckScale: Animated.Value;
  /** 0 while the band is still beside the word. */
  private readonly completedTranslate: Animated.Value;
  private running: Animated.CompositeAnimation | undefined;

  constructor(
    isCompleted: boolean,
    private readonly ignoreFade: boolean,
  ) {
    const either = (completed: number, other: number) => new Animated.Value(isCompleted ? completed : other);
    this.incompleteOpacity = either(0, 1);
    this.completedTextOpacity = either(this.resting, 0);
    this.completedOpacity = either(this.resting, 0);
    this.completedCheckOpacity = either(1, 0);
    this.completedCheckScale = either(1, 2);
    this.completedTranslate = either(1, 0);
  }

  private get resting(): number {
    return this.ignoreFade ? 1 : kResting;
  }

  bandStyle = (width: number) => ({
    opacity: this.completedOpacity,
    transform: [{ translateX: isMotionReduced() ? 0 : between(this.completedTranslate, -width, 0) }],
  });
  get checkStyle() {
    return {
      opacity: this.completedCheckOpacity,
      transform: [{ scale: isMotionReduced() ? 1 : this.completedCheckScale }],
    };
  }

  celebrate(length: number, onEnd: () => void): void {
    const band = Animated.parallel([
      go(this.completedTranslate, 1, 400),
      go(this.completedOpacity, 1, 200),
      Animated.sequence([Animated.delay(200), go(this.completedTextOpacity, 1, 200)]),
      go(this.completedCheckOpacity, 1, 300),
    ]);
    const check = Animated.spring(this.completedCheckScale, {
      toValue: 1,
      friction: 7,
      tension: 70,
      useNativeDriver: true,
      isInteraction: false,
    });
    const rest = Animated.sequence([
      Animated.delay(50),
      Animated.parallel([
        go(this.completedOpacity, this.resting, 300),
        go(this.completedTextOpacity, this.resting, 300),
        go(this.incompleteOpacity, 0, 100, easings.ease),
      ]),
    ]);
    const pause = Animated.delay(length * kTileBloopDelay + kAfterHops);
    this.running = Animated.sequence([pause, band, Animated.parallel([check, rest])]);
    this.running.start(({ finished }) => finished && onEnd());
  }

  stop(): void {
    this.running?.stop();
  }
}
