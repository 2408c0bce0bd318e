import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';

/** Screens that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  registerRoutes(NavigationRouteName.NotLoggedIn, {
    [NavigationRouteName.PreAuthLogin]: { load: () => import('./LoginPlaceholder'), options: { headerShown: false } },
  });
  registerRoutes(NavigationRouteName.Home, {
    [NavigationRouteName.GameList]: { load: () => import('./GamesListPlaceholder') },
  });
};
