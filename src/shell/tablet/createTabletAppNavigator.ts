import type { ComponentType } from 'react';
import { createHomeNavigator } from '../navigation/createHomeNavigator';
import { createStack } from '../navigation/createStack';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { getSecondaryNavigatorRoutes, type NavigatorProps } from '../navigation/navigatorRoutes';
import { kNavigationHeaderBaseProps, stackTransitionConfig } from '../navigation/screenOptions';

/** A tablet's signed-in screens. They cover its home until there is a column for them beside it. */
export const createTabletAppNavigator = (props: NavigatorProps): ComponentType =>
  createStack(
    {
      [NavigationRouteName.TabletRoot]: { screen: createHomeNavigator(props), options: { headerShown: false } },
      ...getSecondaryNavigatorRoutes(props),
    },
    {
      initialRouteName: NavigationRouteName.TabletRoot,
      screenOptions: screen => ({ ...kNavigationHeaderBaseProps, ...stackTransitionConfig(screen) }),
    },
  );
