import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { isAndroid } from '@/core/build/isAndroid';
import { AnimationUtils } from '@/ui/animation/AnimationUtils';
import { layout } from '@/ui/theme/tokens';
import { ScreenHeader } from './ScreenHeader';

/** The height of a header's band, below the status bar. */
export const { kNavigationHeaderHeight } = layout;

/** What every screen's header begins with; its own options lie over it. */
export const kNavigationHeaderBaseProps: StackNavigationOptions = {
  headerMode: 'screen',
  header: props => <ScreenHeader {...props} />,
};

/** How the phone's screens come and go. `animation` is there for the browser, which otherwise has none. */
export const stackTransitionConfig = (screen: { route: { name: string } }): StackNavigationOptions => ({
  animation: 'default',
  ...(isAndroid() ? AnimationUtils.handleAndroidStackTransition(screen) : TransitionPresets.SlideFromRightIOS),
});

/** A layer through which the screens below can be seen. */
export const transparentLayerOptions: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  animation: 'none',
  cardStyle: { backgroundColor: 'transparent', opacity: 1 },
};
