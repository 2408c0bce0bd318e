import { NavigationRouteName } from './NavigationRouteName';
import { type NavigatorRoutes, routes } from './routes';

/** The column of a tablet that holds the secondary screens. Nothing leads to it but one of them. */
export const kTabletSecondariesStack = 'TabletSecondariesStack';

/** The screens that a tablet opens in its column: all but the board, which has a place of its own. */
export function secondaryRoutes(): NavigatorRoutes {
  const { Gameboard: _phoneBoard, TabletGameboard: _board, ...others } = routes.below(NavigationRouteName.LoggedIn);
  return others;
}
