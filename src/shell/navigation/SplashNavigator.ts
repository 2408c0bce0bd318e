import { createLazyScreen } from './createLazyScreen';
import { NavigationRouteName } from './NavigationRouteName';
import type { NavigatorRoute } from './routes';

/** Where the app waits until it knows who plays. */
export const SplashNavigator: NavigatorRoute = {
  screen: createLazyScreen(NavigationRouteName.Splash, () => import('./SplashScreen')),
};
