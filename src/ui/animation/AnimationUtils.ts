import type { StackCardInterpolationProps, StackNavigationOptions } from '@react-navigation/stack';
import { Animated, LayoutAnimation, UIManager, type LayoutAnimationConfig } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { between } from './between';
import { easings } from './easings';

type Timer = ReturnType<typeof setTimeout>;
type TransformProperty = 'translateX' | 'translateY' | 'scale' | 'scaleX' | 'scaleY';

const kTransitionDuration = 200;
const kGameboardRoute = 'Gameboard';

const transition = (easing: (t: number) => number): StackNavigationOptions['transitionSpec'] => {
  const timing = { animation: 'timing', config: { duration: kTransitionDuration, easing } } as const;
  return { open: timing, close: timing };
};

/** `current` runs to 1 while a screen comes in, `next` while another one covers it. */
const slideFromRight = ({ current, next, layouts: { screen } }: StackCardInterpolationProps) => {
  const comingIn = between(current.progress, screen.width, 0);
  const leaving = next && between(next.progress, 0, -screen.width);
  const opacity = current.progress.interpolate({ inputRange: [0, 0.01, 1], outputRange: [0, 1, 1] });
  return { cardStyle: { opacity, transform: [{ translateX: leaving ? Animated.add(comingIn, leaving) : comingIn }] } };
};

const crossFade = ({ current, next }: StackCardInterpolationProps) => {
  const covered = next && between(next.progress, 1, 0);
  return { cardStyle: { opacity: covered ? Animated.multiply(current.progress, covered) : current.progress } };
};

let pendingLayoutAnimation: Timer | undefined;

/** Layout animations, scroll-driven transforms and the transitions between screens. */
export class AnimationUtils {
  static readonly slideFromRightTransitionAnimation: StackNavigationOptions = {
    transitionSpec: transition(easings.outQuad),
    cardStyleInterpolator: slideFromRight,
  };

  static readonly crossFadeTransitionAnimation: StackNavigationOptions = {
    transitionSpec: transition(easings.inOutEase),
    cardStyleInterpolator: crossFade,
  };

  /**
   * Animates the next change of layout and calls `onDone` when it is over. Of two that overlap Android keeps the first
   * and drops the second; elsewhere the second replaces the first, whose `onDone` is never called.
   */
  static configureNextLayoutAnimation(config: LayoutAnimationConfig, onDone?: () => void): Timer {
    if (pendingLayoutAnimation !== undefined) {
      if (isAndroid()) return pendingLayoutAnimation;
      clearTimeout(pendingLayoutAnimation);
    }
    LayoutAnimation.configureNext(config);
    pendingLayoutAnimation = setTimeout(() => {
      pendingLayoutAnimation = undefined;
      onDone?.();
    }, config.duration);
    return pendingLayoutAnimation;
  }

  static enabledExperimentalLayoutAnimation(enabled: boolean): void {
    if (isAndroid()) UIManager.setLayoutAnimationEnabledExperimental?.(enabled);
  }

  /** A style that moves one transform along with a value, and no further than the ranges' ends. */
  static singleTransformAnimation(
    animatedValue: Animated.Value | undefined,
    property: TransformProperty,
    inputRange: number[],
    outputRange: number[],
  ) {
    if (!animatedValue) return animatedValue;
    const value = animatedValue.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
    return { transform: [{ [property]: value } as { translateY: typeof value }] };
  }

  /** The outputs belong to a list scrolled by 0, 100 and 200. */
  static gameListHudScrollAnimation(
    scrollPosition: Animated.Value | undefined,
    property: TransformProperty,
    outputRange: number[],
  ) {
    return AnimationUtils.singleTransformAnimation(scrollPosition, property, [0, 100, 200], outputRange);
  }

  /** The `screenOptions` of a stack on Android: the board fades in, all else slides; slow devices show the screen at once. */
  static handleAndroidStackTransition({ route }: { route: { name: string } }): StackNavigationOptions {
    if (route.name === kGameboardRoute) return AnimationUtils.crossFadeTransitionAnimation;
    if (DeviceInfoService.isLowEndDevice()) return { animation: 'none' };
    return AnimationUtils.slideFromRightTransitionAnimation;
  }
}
