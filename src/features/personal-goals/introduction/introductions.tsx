import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import { PersonalGoalsFTUEDialog, PersonalGoalsFTUEDialogId } from './PersonalGoalsFTUEDialog';
import { PersonalGoalsGameListFTUEDialog } from './PersonalGoalsGameListFTUEDialog';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showFTUE = () =>
  dialogUIStore().show(() => <PersonalGoalsFTUEDialog />, { name: PersonalGoalsFTUEDialogId }).whenDismissed;

/** Settles when the player has closed it. */
export async function showGameListFTUE(): Promise<void> {
  await DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });
  PersonalGoalsTaxonomy.trackGamesListFTUEViewed();
  await dialogUIStore().show(() => <PersonalGoalsGameListFTUEDialog />).whenDismissed;
  PersonalGoalsTaxonomy.trackGamesListFTUEClicked();
}
