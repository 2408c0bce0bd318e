import type { ComponentType } from 'react';
import { isAndroid } from '@/core/build/isAndroid';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import { getAppNavigatorRoutes, type NavigatorProps } from './navigatorRoutes';
import { routes } from './routes';
import { headedStackOptions } from './screenOptions';

/** A phone's signed-in screens: home, and everything else over it. */
export const createPhoneAppNavigator = (props: NavigatorProps): ComponentType =>
  createStack(getAppNavigatorRoutes(props), {
    initialRouteName: NavigationRouteName.Home,
    screenOptions: screen => ({
      ...headedStackOptions(screen),
      ...(isAndroid() && { cardStyle: { backgroundColor: 'transparent' } }),
    }),
  });

/** The screens before sign-in. */
export const createPreAuthAppNavigator = (): ComponentType =>
  createStack(() => routes.below(NavigationRouteName.NotLoggedIn), {
    initialRouteName: NavigationRouteName.PreAuthLogin,
    screenOptions: headedStackOptions,
  });
