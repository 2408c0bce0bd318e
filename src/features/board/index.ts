import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { GameboardStore } from './stores/GameboardStore';

export type { GameboardUIState, IGameboardStore } from './stores/GameboardStore';

/** The script's side of the native board. */
export function registerBoard(): void {
  DependencyContainer.bind(ScreenStoreTypes.Gameboard, GameboardStore);
  registerRoutes(NavigationRouteName.LoggedIn, {
    // Tiles are dragged there: no gesture may close the screen.
    [NavigationRouteName.Gameboard]: {
      load: () => import('./screens/GameboardScreen'),
      options: { headerShown: false, gestureEnabled: false },
    },
    [NavigationRouteName.TabletGameboard]: { load: () => import('./screens/TabletGameboardScreen') },
  });
}
