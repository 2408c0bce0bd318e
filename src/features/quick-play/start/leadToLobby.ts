import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** From a game on the board. The way back from the lobby leads home, not to a game that is over. */
export async function leadToLobby(taxonomyFrom?: string): Promise<void> {
  await DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.GameList });
  await DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents).navigateToQuickPlayEventsScreen(taxonomyFrom);
}
