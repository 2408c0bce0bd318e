import { belowBanner } from '../headers/BelowBanner';
import { createHomeNavigator } from '../tabs/createHomeNavigator';
import { NavigationRouteName } from './NavigationRouteName';
import { type NavigatorRoutes, routes } from './routes';
import { secondaryRoutes } from './secondaryRoutes';

/** What is known when the signed-in navigators are built; they keep to it for as long as the player stays. */
export interface NavigatorProps {
  readonly screenWidth: number;
  readonly isGuildsEnabled: boolean;
}

/** The phone's screens: the home area and all that features open over it. */
export const getAppNavigatorRoutes = (props: NavigatorProps): (() => NavigatorRoutes) => {
  const { screen, options } = createHomeNavigator(props);
  const home = { screen: belowBanner(screen), options };
  return () => ({ [NavigationRouteName.Home]: home, ...routes.below(NavigationRouteName.LoggedIn) });
};

/** The screens of the column beside a tablet's home area. */
export const getSecondaryNavigatorRoutes = (_props: NavigatorProps): (() => NavigatorRoutes) => secondaryRoutes;
