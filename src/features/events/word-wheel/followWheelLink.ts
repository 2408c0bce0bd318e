import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';

/** Opens the event that the link names, or the first one. One that has gone leaves the player on the tab. */
export async function followWheelLink({ contentIdentifier }: DeepLinkInfo): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  const screens = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);
  await screens.whenInitialized;
  const event = contentIdentifier
    ? store.getCasualGameEventById(Number(contentIdentifier))
    : store.runningChallenges[0];
  if (event) await screens.showInfoDialog(event);
}
