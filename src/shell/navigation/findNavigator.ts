import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** The key of the mounted navigator that has a screen of this name, the outermost first. */
export function findNavigator(state: State | undefined, routeName: string): string | undefined {
  if (!state) return undefined;
  if (state.routeNames?.includes(routeName)) return state.key;
  for (const route of state.routes) {
    const key = findNavigator(route.state, routeName);
    if (key) return key;
  }
  return undefined;
}
