import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { AppInfoService } from '@/core/build/AppInfoService';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import type { NavigatorProps } from '../navigation/navigatorRoutes';
import { routes } from '../navigation/routes';
import { tabOptions, type TabOptionsFactory } from './homeTabs';

interface HomeTabRoute {
  readonly screen: ComponentType;
  readonly navigationOptions: TabOptionsFactory;
}

/** The tabs of home. */
interface HomeNavigatorConfig {
  /** For the screen that holds them all. */
  readonly navigationOptions: StackNavigationOptions;
  /** From left to right. */
  readonly order: readonly NavigationRouteName[];
  readonly routes: Partial<Record<NavigationRouteName, HomeTabRoute>>;
}

/** Whether the first two editions have a tab for events. */
export const kIsInGameEventsTabEnabled: boolean = true;

const { GameList, Guilds, InGameEvents, Inventory, Leaderboard, Social, Store } = NavigationRouteName;

/** Features register their screens below `Home`, in any order and after this file is read. */
const tabRoutes = (order: readonly NavigationRouteName[]): HomeNavigatorConfig['routes'] =>
  Object.fromEntries(
    order.flatMap(name => {
      const screen = routes.below(NavigationRouteName.Home)[name]?.screen;
      const navigationOptions = tabOptions[name];
      return screen && navigationOptions ? [[name, { screen, navigationOptions }]] : [];
    }),
  );

const homeNavigatorConfig = (...order: NavigationRouteName[]): HomeNavigatorConfig => ({
  navigationOptions: { headerShown: false },
  order,
  get routes() {
    return tabRoutes(order);
  },
});

export const kLrm1_HomeNavigatorConfig = homeNavigatorConfig(GameList, Social, Store, Inventory);
export const kLrm1_HomeNavigatorConfigWithEvents = homeNavigatorConfig(
  ...kLrm1_HomeNavigatorConfig.order,
  InGameEvents,
);
export const kLrm2_HomeNavigatorConfig = homeNavigatorConfig(GameList, Leaderboard, Social, Store);
export const kLrm2_HomeNavigatorConfigWithEvents = homeNavigatorConfig(
  ...kLrm2_HomeNavigatorConfig.order,
  InGameEvents,
);
export const lrm3NavigatorConfig = (_props: NavigatorProps): HomeNavigatorConfig =>
  homeNavigatorConfig(GameList, Store, InGameEvents, Leaderboard);

/** The running edition's tabs. */
export function generateHomeNavigatorConfig(props: NavigatorProps): HomeNavigatorConfig {
  if (AppInfoService.isLorimo1())
    return kIsInGameEventsTabEnabled ? kLrm1_HomeNavigatorConfigWithEvents : kLrm1_HomeNavigatorConfig;
  if (AppInfoService.isLorimo2())
    return kIsInGameEventsTabEnabled ? kLrm2_HomeNavigatorConfigWithEvents : kLrm2_HomeNavigatorConfig;
  return homeNavigatorConfig(...lrm3NavigatorConfig(props).order, props.isGuildsEnabled ? Guilds : Social);
}
