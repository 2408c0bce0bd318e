import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import { isAndroid } from '@/core/build/isAndroid';
import { AnimationUtils } from '@/ui/animation/AnimationUtils';
import { Fonts, layout, MainColors, NeutralColors } from '@/ui/theme/tokens';

/** The height of a header's band, below the status bar. */
export const { kNavigationHeaderHeight } = layout;

/** What every header begins with; a screen's own options lie over it. */
export const kNavigationHeaderBaseProps: StackNavigationOptions = {
  headerTitleAlign: 'center',
  headerBackButtonDisplayMode: 'minimal',
  headerTintColor: NeutralColors.white,
  headerTitleStyle: Fonts.label4,
  headerStyle: { backgroundColor: MainColors.headerBackground, borderBottomWidth: 0 },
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
