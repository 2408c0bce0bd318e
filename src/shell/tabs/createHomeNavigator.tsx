import { observer } from 'mobx-react-lite';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { FocusedBackLayer } from '../navigation/FocusedBackLayer';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import type { NavigatorProps } from '../navigation/navigatorRoutes';
import type { NavigatorRoute } from '../navigation/routes';
import { generateHomeNavigatorConfig } from './generateHomeNavigatorConfig';
import { createHomeTabNavigator } from './HomeTabNavigator';

/** The home area with the edition's tabs, and how its screen is shown in the stack around it. */
export function createHomeNavigator(props: NavigatorProps): NavigatorRoute {
  const config = generateHomeNavigatorConfig(props);
  DependencyContainer.get(ServiceTypes.Navigation).setHomeRoutes(config.order);

  const Tabs = createHomeTabNavigator();
  const HomeNavigator = observer(function HomeNavigator() {
    const { order, routes } = config;
    const tabs = order.flatMap(name => (routes[name] ? [{ name, ...routes[name] }] : []));
    return (
      <Tabs.Navigator
        initialRouteName={NavigationRouteName.GameList}
        backBehavior="initialRoute"
        initialWidth={props.screenWidth}
        screenLayout={({ children }) => <FocusedBackLayer>{children}</FocusedBackLayer>}
      >
        {tabs.map(({ name, screen, navigationOptions: options }) => (
          <Tabs.Screen key={name} name={name} component={screen} options={options} />
        ))}
      </Tabs.Navigator>
    );
  });
  return { screen: HomeNavigator, options: config.navigationOptions };
}
