import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { MysteryBoxRewardsData } from '@/features/rewards';

/** An event may have paid coins of a collection: what they suffice for. Settles when the player has seen it. */
export async function offerCollectionGoods({ normalRewards = [] }: Partial<MysteryBoxRewardsData>): Promise<void> {
  const screens = DependencyContainer.find(ScreenStoreTypes.Collections);
  for (const { productIdentifier } of normalRewards) {
    const collection = screens?.getActiveCollectionByCollectionCoinIdentifier(productIdentifier);
    if (!screens || !collection) continue;
    const balance = screens.collectionCoinBalance(collection.collection_coins[0]);
    return screens.showUnlockableAvailableOverlay(collection, balance, 'flash_event');
  }
}
