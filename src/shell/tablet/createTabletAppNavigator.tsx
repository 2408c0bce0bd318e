import type { StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { ScreenSize } from '@/core/device/ScreenSize';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import { createStack } from '../navigation/createStack';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { getSecondaryNavigatorRoutes, type NavigatorProps } from '../navigation/navigatorRoutes';
import { routes, type ScreenOptions } from '../navigation/routes';
import {
  fadeTransition,
  headedStackOptions,
  stackTransitionConfig,
  transparentLayerOptions,
} from '../navigation/screenOptions';
import { kTabletSecondariesStack } from '../navigation/secondaryRoutes';
import { createHomeNavigator } from '../tabs/createHomeNavigator';
import { TabletHomeNavigator } from './TabletHomeNavigator';
import { columnWidthOf, TabletSecondaryStackNavigator } from './TabletSecondaryStackNavigator';
import { kTabletSecondaryScreenWidth } from './TabletUIStore';

const { LoggedIn, TabletGameboard, TabletRoot } = NavigationRouteName;

/** A tablet's signed-in screens: home and the board, and over either of them the column for all others. */
export function createTabletAppNavigator(props: NavigatorProps): ComponentType {
  const isLandscape = ScreenSize.screenWidth() > ScreenSize.screenHeight();
  const screenWidth = props.screenWidth - (isLandscape ? kTabletSecondaryScreenWidth : 0);
  const { screen: homeNavigator, options } = createHomeNavigator({ ...props, screenWidth });
  const TabletHome = () => <TabletHomeNavigator homeNavigator={homeNavigator} />;
  const secondaries = createTabletSecondaryStackNavigator(props);
  const screens = () => {
    const board = routes.below(LoggedIn)[TabletGameboard];
    return {
      [TabletRoot]: { screen: TabletHome, options },
      ...(board && { [TabletGameboard]: { screen: board.screen, options: { gestureEnabled: false } } }),
      [kTabletSecondariesStack]: { screen: secondaries, options: columnOptions },
    };
  };
  return createStack(screens, {
    initialRouteName: TabletRoot,
    screenOptions: screen => ({ ...stackTransitionConfig(screen), headerShown: false }),
  });
}

/** The column slides in by its own width; being see-through, it leaves what lies below in its place. */
const columnOptions: ScreenOptions = ({ route }): StackNavigationOptions => {
  const layer = { ...transparentLayerOptions, gestureEnabled: false };
  if (isMotionReduced()) return { ...layer, ...fadeTransition(motion.reducedMotion.duration) };
  const timing = { animation: 'timing', config: { duration: 250, easing: easings.outCubic } } as const;
  return {
    ...layer,
    animation: 'default',
    transitionSpec: { open: timing, close: timing },
    cardStyleInterpolator: ({ current }) => {
      const outputRange = [columnWidthOf(route), 0];
      return {
        cardStyle: { transform: [{ translateX: current.progress.interpolate({ inputRange: [0, 1], outputRange }) }] },
      };
    },
  };
};

/** The column with its screens. The one that opens it lies alone at its bottom: going back from there closes it. */
export function createTabletSecondaryStackNavigator(props: NavigatorProps): ComponentType {
  const SecondaryStack = createStack(getSecondaryNavigatorRoutes(props), { screenOptions: headedStackOptions });
  return () => <TabletSecondaryStackNavigator stack={SecondaryStack} />;
}
