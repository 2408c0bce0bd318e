import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { AppInfoService } from '@/core/build/AppInfoService';
import { reportUnshown } from '@/core/slots/reportUnshown';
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
function tabRoutes(order: readonly NavigationRouteName[]): HomeNavigatorConfig['routes'] {
  const registered = routes.below(NavigationRouteName.Home);
  for (const name of Object.keys(registered) as NavigationRouteName[]) {
    if (!tabOptions[name]) reportUnshown(`Tab ${name}`, 'The bar has nothing for it in `homeTabs.ts`');
    else if (!tabsOfAll().has(name))
      reportUnshown(`Tab ${name}`, 'No edition has it in `generateHomeNavigatorConfig.ts`');
  }
  return Object.fromEntries(
    order.flatMap(name => {
      const screen = registered[name]?.screen;
      const navigationOptions = tabOptions[name];
      return screen && navigationOptions ? [[name, { screen, navigationOptions }]] : [];
    }),
  );
}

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
const kLrm3Tabs = [GameList, Store, InGameEvents, Leaderboard] as const;
export const lrm3NavigatorConfig = (_props: NavigatorProps): HomeNavigatorConfig => homeNavigatorConfig(...kLrm3Tabs);

/** The tabs that any edition has. */
const tabsOfAll = (): ReadonlySet<NavigationRouteName> =>
  new Set([
    ...kLrm1_HomeNavigatorConfigWithEvents.order,
    ...kLrm2_HomeNavigatorConfigWithEvents.order,
    ...kLrm3Tabs,
    Guilds,
  ]);

/** The running edition's tabs. */
export function generateHomeNavigatorConfig(props: NavigatorProps): HomeNavigatorConfig {
  if (AppInfoService.isLorimo1())
    return kIsInGameEventsTabEnabled ? kLrm1_HomeNavigatorConfigWithEvents : kLrm1_HomeNavigatorConfig;
  if (AppInfoService.isLorimo2())
    return kIsInGameEventsTabEnabled ? kLrm2_HomeNavigatorConfigWithEvents : kLrm2_HomeNavigatorConfig;
  return homeNavigatorConfig(...lrm3NavigatorConfig(props).order, props.isGuildsEnabled ? Guilds : Social);
}
