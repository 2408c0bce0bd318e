import type { NavigationState, PartialState } from '@react-navigation/native';

type State = NavigationState | PartialState<NavigationState>;

/** All mounted navigators, the outer ones first. */
const navigatorsOf = (state: State | undefined): State[] =>
  state ? [state, ...state.routes.flatMap(route => navigatorsOf(route.state))] : [];

/**
 * The key of the mounted navigator that has a screen of this name. What is a tab in one edition can be a screen over
 * home in another, and a feature registers it for both: the tab comes first.
 */
export function findNavigator(state: State | undefined, routeName: string): string | undefined {
  const having = navigatorsOf(state).filter(({ routeNames }) => routeNames?.includes(routeName));
  return (having.find(({ type }) => type === 'tab') ?? having[0])?.key;
}

/** Whether the screen is on its stack, on top or below others. */
export const isScreenOpen = (state: State | undefined, routeName: string): boolean =>
  navigatorsOf(state).some(({ routes }) => routes.some(({ name }) => name === routeName));
