import type { ComponentType } from 'react';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import type { NavigatorProps } from './navigatorRoutes';
import { routesBelow } from './registerRoutes';

/** The home area: what features registered for it, beginning with the games list. */
export function createHomeNavigator(_props: NavigatorProps): ComponentType {
  const routes = routesBelow(NavigationRouteName.Home);
  DependencyContainer.get(ServiceTypes.Navigation).setHomeRoutes(Object.keys(routes) as NavigationRouteName[]);
  return createStack(routes, {
    initialRouteName: NavigationRouteName.GameList,
    screenOptions: { headerShown: false, animation: 'none' },
  });
}
