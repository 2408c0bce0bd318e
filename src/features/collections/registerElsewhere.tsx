import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FeatureSource } from '@/features/economy';
import { earnableSources, type GoodsDialog, goodsDialogs, inventoryRows } from '@/features/inventory';
import { goalCoins } from '@/features/personal-goals';
import { rewardDescriptions } from '@/features/rewards';
import { featurePart } from '@/ui/featurePart';
import { earnableCollectionGoods } from './inventory/earnableCollectionGoods';

const CollectionGoodsDialog = featurePart<Parameters<GoodsDialog['draw']>[0]>(
  'CollectionGoodsDialog',
  () => import('./inventory/collectionGoodsDialogs'),
);
const CollectionCoinRewardCount = featurePart(
  'CollectionCoinRewardCount',
  () => import('./goals/CollectionCoinRewardCount'),
);
const CollectionsInventoryRow = featurePart(
  'CollectionsInventoryRow',
  () => import('./inventory/CollectionsInventorySection'),
);

const store = () => DependencyContainer.get(DomainStoreTypes.Collections);

/** "Orbit coins unlock things in their collection". */
function describeCoin(productId: string): string {
  const name = DependencyContainer.get(DomainStoreTypes.Economy).getOrAddCoinProduct(productId).localizedProductName;
  if (name) return sprintf(loc('collection_coin_to_unlock_items_no_suffix'), name);
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  const collection = screens.getActiveCollectionByCollectionCoinIdentifier(productId);
  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge;
  const place = collection?.localizedCollectionName ?? season?.localizedSeasonName ?? '';
  return sprintf(loc('collection_coin_to_unlock_items'), place);
}

/** What collections bring to other features: their row of the inventory, their goods and their coins, also as what a goal pays. */
export function registerElsewhere(): void {
  inventoryRows.register({
    type: 'collections',
    isShown: () => store().enabled && store().numberOfAvailableCollections > 0,
    newCount: () => store().numberOfUnviewedCollections,
    explanation: 'Collection(s) that were never opened',
    height: 228,
    Row: CollectionsInventoryRow,
  });
  goalCoins.register({
    isPaidBy: goal => DependencyContainer.get(ScreenStoreTypes.Collections).shouldShowCollectionCoinOnPGLGoal(goal),
    Component: CollectionCoinRewardCount,
  });
  earnableSources.register(earnableCollectionGoods);
  goodsDialogs.register({ source: FeatureSource.Collections, draw: goods => <CollectionGoodsDialog {...goods} /> });
  rewardDescriptions.register({
    isKind: productId => DependencyContainer.get(DomainStoreTypes.Economy).isProductCollectionCoin(productId),
    describe: describeCoin,
  });
}
