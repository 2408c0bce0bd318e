import type { ComponentType } from 'react';
import { isAndroid } from '@/core/build/isAndroid';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import { getAppNavigatorRoutes, type NavigatorProps } from './navigatorRoutes';
import { kNavigationHeaderBaseProps, stackTransitionConfig } from './screenOptions';

/** A phone's signed-in screens: home, and everything else over it. */
export const createPhoneAppNavigator = (props: NavigatorProps): ComponentType =>
  createStack(getAppNavigatorRoutes(props), {
    initialRouteName: NavigationRouteName.Home,
    screenOptions: screen => ({
      ...kNavigationHeaderBaseProps,
      ...stackTransitionConfig(screen),
      ...(isAndroid() && { cardStyle: { backgroundColor: 'transparent' } }),
    }),
  });
