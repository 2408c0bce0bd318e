import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';

/** From a game on the board. The way back from the lobby leads to the tab before it, not to a game that is over. */
export async function leadToLobby(taxonomyFrom?: string): Promise<void> {
  const quickPlay = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  await DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: quickPlay.tabBefore });
  await quickPlay.navigateToQuickPlayEventsScreen(taxonomyFrom);
}
