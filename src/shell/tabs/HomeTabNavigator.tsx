import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  TabActions,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MainColors } from '@/ui/theme/tokens';
import { LoadsInPlace } from '../navigation/createLazyScreen';
import type { NavigationRouteName } from '../navigation/NavigationRouteName';
import { MainNavTabBar } from './bar/MainNavTabBar';
import { MainNavTaxonomy } from './MainNavTaxonomy';
import { TabPager } from './TabPager';

/** How a screen stands in the tab bar. */
export interface TabOptions {
  readonly title?: string;
  readonly Badge?: ComponentType | undefined;
}

type HomeTabNavigatorProps = TabRouterOptions &
  DefaultNavigatorOptions<
    ParamListBase,
    string | undefined,
    TabNavigationState<ParamListBase>,
    TabOptions,
    EventMapBase,
    unknown
  > & {
    readonly initialWidth: number;
  };

/** Pages to swipe between over a bar of tabs. A page is built on its first visit. */
const HomeTabNavigator = observer(function HomeTabNavigator({ initialWidth, ...options }: HomeTabNavigatorProps) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    TabNavigationState<ParamListBase>,
    TabRouterOptions,
    Record<string, never>,
    TabOptions,
    EventMapBase
  >(TabRouter, options);
  const { routes, index } = state;
  const visited = useVisited(routes[index]!.key);
  const select = (next: number) => navigation.dispatch({ ...TabActions.jumpTo(routes[next]!.name), target: state.key });
  const tabs = routes.map(({ key, name }) => {
    const { title = name, Badge } = descriptors[key]!.options;
    return { routeName: name as NavigationRouteName, title, Badge };
  });
  return render(
    <View style={styles.home}>
      <TabPager index={index} initialWidth={initialWidth} onSwipe={select}>
        {routes.map(({ key }) => (
          <LoadsInPlace key={key} value>
            {visited.has(key) ? descriptors[key]!.render() : <View style={styles.unvisited} />}
          </LoadsInPlace>
        ))}
      </TabPager>
      <MainNavTabBar
        tabs={tabs}
        selectedIndex={index}
        onSelect={next => {
          MainNavTaxonomy.trackTabPress(tabs[next]!.routeName);
          select(next);
        }}
      />
    </View>,
  );
});

/** The pages that have been on screen. */
function useVisited(key: string): ReadonlySet<string> {
  const [visited, setVisited] = useState<ReadonlySet<string>>(() => new Set([key]));
  if (visited.has(key)) return visited;
  const extended = new Set([...visited, key]);
  setVisited(extended);
  return extended;
}

interface TabScreenProps {
  readonly name: NavigationRouteName;
  readonly component: ComponentType;
  /** A function is asked again whenever the tabs are drawn. */
  readonly options: TabOptions | (() => TabOptions);
}

export const createHomeTabNavigator: () => {
  readonly Navigator: ComponentType<HomeTabNavigatorProps>;
  readonly Screen: ComponentType<TabScreenProps>;
} = createNavigatorFactory(HomeTabNavigator);

const styles = StyleSheet.create({
  home: { flex: 1, backgroundColor: MainColors.screenBackground },
  unvisited: { flex: 1, backgroundColor: MainColors.screenBackground },
});
