import { registerRefusalDialogs } from '@/features/sign-in';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import * as refusalDialogs from './refusalDialogs';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  registerRefusalDialogs(refusalDialogs);
  registerRoutes(NavigationRouteName.Home, {
    [NavigationRouteName.GameList]: { load: () => import('./GamesListPlaceholder') },
  });
};
