import type { ComponentType } from 'react';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import { routesBelow } from './registerRoutes';
import { kNavigationHeaderBaseProps, stackTransitionConfig } from './screenOptions';

/** The screens before sign-in. */
export const createPreAuthAppNavigator = (): ComponentType =>
  createStack(routesBelow(NavigationRouteName.NotLoggedIn), {
    initialRouteName: NavigationRouteName.PreAuthLogin,
    screenOptions: screen => ({
      ...kNavigationHeaderBaseProps,
      ...stackTransitionConfig(screen),
    }),
  });
