import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { boardDialogs, RNDialogName } from '@/features/board';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { experimentDefaults } from './create/experimentDefaults';
import { registerOwnWaysToPlay } from './create/ownWaysToPlay';
import { CreateGameScreenStore } from './create/stores/CreateGameScreenStore';
import { SmartMatchUIStore } from './create/stores/SmartMatchUIStore';
import { UserGameUIStore } from './create/stores/UserGameUIStore';
import { SmartMatchCell } from './SmartMatchCell';

export { leavingResults } from './create/leavingResults';

/** How players begin games. */
export function registerGameCreation(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.UserGame, UserGameUIStore)
    .bind(ScreenStoreTypes.SmartMatch, SmartMatchUIStore)
    .bind(ScreenStoreTypes.CreateGame, CreateGameScreenStore);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.CreateGame]: {
      load: () => import('./create/screens/CreateGameScreen'),
      options: () => ({ title: loc('create_create_game') }),
    },
    [NavigationRouteName.CreateGameFabList]: {
      load: () => import('./create/screens/CreateGameFabList'),
      options: () => ({ title: loc('create_create_game') }),
    },
  });
  SmartMatchCell.register(() => import('./create/screens/SmartMatchCell'));
  boardDialogs.register({
    name: RNDialogName.RNStartOfGameClassicModeDialog,
    load: () => import('./create/dialogs/ClassicStartOfGameDialog'),
    knownAnswer: () => {
      const { attachedGameId } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
      const { agreedGameId } = DependencyContainer.get(ScreenStoreTypes.UserGame);
      return agreedGameId !== undefined && agreedGameId === attachedGameId ? 'accept' : undefined;
    },
    blockerType: BlockerType.Gameboard,
  });
  registerOwnWaysToPlay();
}
