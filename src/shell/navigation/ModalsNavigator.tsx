import { ThemeProvider, useTheme } from '@react-navigation/native';
import { useState } from 'react';
import { createStack } from './createStack';
import { NavigationRouteName } from './NavigationRouteName';
import { routes } from './routes';
import { transparentLayerOptions } from './screenOptions';

/** The screens that lie over everything else. It comes with the first that opens and goes with the last. */
export function ModalsNavigator() {
  const [Modals] = useState(() =>
    createStack(() => routes.below(NavigationRouteName.Modals), { screenOptions: transparentLayerOptions }),
  );
  const { colors, ...theme } = useTheme();
  return (
    <ThemeProvider value={{ ...theme, colors: { ...colors, background: 'transparent' } }}>
      <Modals />
    </ThemeProvider>
  );
}
