import type { ComponentType } from 'react';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import { routesBelow } from './registerRoutes';
import { headedStackOptions } from './screenOptions';

/** The screens before sign-in. */
export const createPreAuthAppNavigator = (): ComponentType =>
  createStack(() => routesBelow(NavigationRouteName.NotLoggedIn), {
    initialRouteName: NavigationRouteName.PreAuthLogin,
    screenOptions: headedStackOptions,
  });
