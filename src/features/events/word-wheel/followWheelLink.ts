import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { whenListed } from '@/ui/popups/whenTold';

/** Opens the event that the link names, or the first one. One that has gone leaves the player on the tab. */
export async function followWheelLink({ contentIdentifier }: DeepLinkInfo): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.CasualGameEvent);
  const screens = DependencyContainer.get(ScreenStoreTypes.CasualGameEvent);
  await screens.whenInitialized;
  const find = () =>
    contentIdentifier ? store.getCasualGameEventById(Number(contentIdentifier)) : store.runningChallenges[0];
  const { listed } = DependencyContainer.get(DomainStoreTypes.Challenges);
  if (!(await whenListed(listed, () => find() !== undefined))) return;
  const event = find();
  if (event) await screens.showInfoDialog(event);
}
