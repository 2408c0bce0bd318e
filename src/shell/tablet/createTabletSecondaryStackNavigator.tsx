import type { ComponentType } from 'react';
import { createStack } from '../navigation/createStack';
import { getSecondaryNavigatorRoutes, type NavigatorProps } from '../navigation/navigatorRoutes';
import { headedStackOptions } from '../navigation/screenOptions';
import { TabletSecondaryStackNavigator } from './TabletSecondaryStackNavigator';

/** The column with its screens. The one that opens it lies alone at its bottom: going back from there closes it. */
export function createTabletSecondaryStackNavigator(props: NavigatorProps): ComponentType {
  const SecondaryStack = createStack(getSecondaryNavigatorRoutes(props), { screenOptions: headedStackOptions });
  return () => <TabletSecondaryStackNavigator stack={SecondaryStack} />;
}
