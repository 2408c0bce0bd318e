import { Animated, Easing, LayoutAnimation } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

const kBounciness = 0.9;
const kChangeDuration = 100;

const opacityOnly = LayoutAnimation.create(
  kChangeDuration,
  LayoutAnimation.Types.easeInEaseOut,
  LayoutAnimation.Properties.opacity,
);

/** A badge drops in a second after it is asked to, swells once and settles. The native part moves it. */
export class TabBadgeAnimation {
  isAnimating = false;
  private readonly progress = new Animated.Value(0);
  private movement: Animated.CompositeAnimation | undefined;

  readonly animatedStyle = {
    opacity: this.progress.interpolate({ inputRange: [0, 0.2], outputRange: [0, 1], extrapolate: 'clamp' }),
    transform: [{ scale: this.along([1, 1, 1, 1.2, 1.2, 1]) }, { translateY: this.along([-5, 0, 0, 4, 4, 0]) }],
  };

  /** `applyEnd` gives the badge its final state. Answers whether the animation came to its end without being stopped. */
  async start(applyEnd: () => void): Promise<boolean> {
    this.isAnimating = true;
    this.progress.setValue(0);
    this.movement = Animated.timing(this.progress, {
      toValue: 1,
      delay: kSecondInMillis,
      duration: 2 * kSecondInMillis,
      easing: Easing.elastic(kBounciness),
      isInteraction: false,
      useNativeDriver: true,
    });
    const { finished } = await new Promise<{ readonly finished: boolean }>(resolve => this.movement?.start(resolve));
    if (finished) await change(applyEnd);
    const hasEnded = finished && this.isAnimating;
    this.isAnimating = false;
    return hasEnded;
  }

  stop(): void {
    this.movement?.stop();
    this.isAnimating = false;
  }

  private along(outputRange: number[]) {
    return this.progress.interpolate({ inputRange: [0, 0.2, 0.4, 0.5, 0.8, 1], outputRange });
  }
}

/** Applies the change; where the platform can, it fades, which is waited for. */
async function change(apply: () => void): Promise<void> {
  if (isAndroid()) return apply();
  LayoutAnimation.configureNext(opacityOnly);
  apply();
  await TimeUtils.sleep(kChangeDuration);
}
