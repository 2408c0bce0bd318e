import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { isAndroid } from '@/core/build/isAndroid';
import { AnimationUtils } from '@/ui/animation/AnimationUtils';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { layout, motion } from '@/ui/theme/tokens';
import { PhoneSecondaryHeader } from '../headers/PhoneSecondaryHeader';

/** The height of a header's band, below the status bar. */
export const { kNavigationHeaderHeight } = layout;

/** What every screen's header begins with; its own options lie over it. */
export const kNavigationHeaderBaseProps: StackNavigationOptions = {
  headerMode: 'screen',
  header: props => <PhoneSecondaryHeader {...props} />,
};

/** The upper of two screens fades. `animation` is there for the browser, which otherwise has none. */
export const fadeTransition = (duration: number): StackNavigationOptions => {
  const timing = { animation: 'timing', config: { duration, easing: easings.outEase } } as const;
  return {
    animation: 'fade',
    transitionSpec: { open: timing, close: timing },
    cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }),
  };
};

/** How a player's screens come and go. */
export const stackTransitionConfig = (screen: { route: { name: string } }): StackNavigationOptions => {
  if (isMotionReduced()) return fadeTransition(motion.reducedMotion.duration);
  const slide = isAndroid() ? AnimationUtils.handleAndroidStackTransition(screen) : TransitionPresets.SlideFromRightIOS;
  return { animation: 'default', ...slide };
};

/** For the stacks whose screens have headers. */
export const headedStackOptions = (screen: { route: { name: string } }): StackNavigationOptions => ({
  ...kNavigationHeaderBaseProps,
  ...stackTransitionConfig(screen),
});

/** A layer through which the screens below can be seen. */
export const transparentLayerOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  animation: 'none',
  cardStyle: { backgroundColor: 'transparent', opacity: 1 },
};
