import type { ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { LocUtils } from '@/core/text/LocUtils';
import { FocusedBackLayer } from './FocusedBackLayer';
import type { NavigationRouteName } from './NavigationRouteName';
import type { NavigatorRoute, ScreenOptions } from './routes';

interface StackConfig {
  readonly initialRouteName?: NavigationRouteName;
  /** What the screens' own options lie over. */
  readonly screenOptions?: ScreenOptions;
}

/** A stack of the given screens. It is drawn again when there are more of them, and when what their headers read changes. */
export function createStack(
  routes: () => { readonly [name in string]?: NavigatorRoute },
  { initialRouteName, screenOptions }: StackConfig,
): ComponentType {
  const Stack = createStackNavigator<ParamListBase>();
  return observer(function ScreenStack() {
    const screens = Object.entries(routes()) as [string, NavigatorRoute][];
    // The navigator asks for the headers' options, and thus for their titles, only when it is drawn.
    LocUtils.getCurrentLocaleCode();
    return (
      <Stack.Navigator
        initialRouteName={initialRouteName}
        screenOptions={screenOptions}
        screenLayout={({ children }) => <FocusedBackLayer>{children}</FocusedBackLayer>}
      >
        {screens.map(([name, { screen, options }]) => (
          <Stack.Screen key={name} name={name} component={screen} options={options} />
        ))}
      </Stack.Navigator>
    );
  });
}
