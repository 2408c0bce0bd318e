import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kInitialGrantFtueForesightFlag, kInitialGrantFtueForesightPackage } from '@/features/economy';
import { isLastingRefusal } from '@/net/request/isRefusal';

/** Every player begins with a few. What they have had is in their inventory, on all their devices. Never fails. */
export async function grantForesights(isWanted: () => boolean): Promise<void> {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isSamePlayer = samePlayer();
  await when(() => economyStore.hasFetchedInventorySinceColdLaunch || !isSamePlayer());
  const grant = () =>
    economyStore
      .grantPackage(kInitialGrantFtueForesightPackage)
      .catch((error: unknown) => !isLastingRefusal(error) && Promise.reject(error));
  if (!isSamePlayer()) return;
  await insist(grant, { isWanted: () => isWanted() && !economyStore.hasProduct(kInitialGrantFtueForesightFlag) });
}
