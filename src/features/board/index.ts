import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { MoveService } from './services/MoveService';
import { GameboardStore } from './stores/GameboardStore';
import { MoveCreationStore } from './stores/MoveCreationStore';

export type { GameboardUIState, IGameboardStore } from './stores/GameboardStore';

/** The script's side of the native board. */
export function registerBoard(): void {
  DependencyContainer.bind(ServiceTypes.Move, MoveService)
    .bind(DomainStoreTypes.MoveCreation, MoveCreationStore)
    .bind(ScreenStoreTypes.Gameboard, GameboardStore);
  registerRoutes(NavigationRouteName.LoggedIn, {
    // Tiles are dragged there: no gesture may close the screen.
    [NavigationRouteName.Gameboard]: {
      load: () => import('./screens/GameboardScreen'),
      options: { headerShown: false, gestureEnabled: false },
    },
    [NavigationRouteName.TabletGameboard]: { load: () => import('./screens/TabletGameboardScreen') },
  });
}
