import { kStoreHiderProductId, kStoreWordFinderProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { CoinProductType, PackageModel, type PackageProductInstanceModel } from '@/features/economy';
import type { GrantResult } from './GrantResult';
import { IncentivizedDeepLinkRewardDialog } from './IncentivizedDeepLinkRewardDialog';
import { IncentivizedDeepLinkTaxonomy } from './IncentivizedDeepLinkTaxonomy';

/** A gift does not wait longer for the news that it completes a tile style. */
const kPatience = 3 * kSecondInMillis;

/** What has come, as a package to be shown. Players do not see marks, or goods that this version does not know. */
function packageOf(packageId: string, { package_products = [] }: NonNullable<GrantResult['packageResponse']>) {
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  const gift = new PackageModel();
  gift.package_identifier = packageId;
  gift.package_products = package_products.flatMap(({ product_identifier: id, quantity }) => {
    const product = id === kStoreHiderProductId ? undefined : productMap.get(id);
    return product ? [{ product, quantity }] : [];
  });
  return gift;
}

function trackGift({ package_identifier: id, package_products }: PackageModel, campaign: string): void {
  IncentivizedDeepLinkTaxonomy.trackIncentivizedDeepLinkGrant(id, campaign);
  IncentivizedDeepLinkTaxonomy.trackIncentivizedDeepLinkClaimSuccess(campaign);
  for (const { product, quantity } of package_products) {
    const { product_type: type, product_identifier: productId } = product;
    IncentivizedDeepLinkTaxonomy.trackIncentivizedDeepLinkGrantProductCount(type, productId, id, quantity);
  }
}

/**
 * Shows what a link has brought. A tile style celebrates itself when it is complete; a few pots of paint are rewards like
 * others.
 */
export async function showGift(packageId: string, answer: GrantResult['packageResponse'], campaign: string) {
  const isSamePlayer = samePlayer();
  const gift = packageOf(packageId, answer ?? {});
  trackGift(gift, campaign);
  const tileset = gift.package_products.find(({ product }) => product.product_type === CoinProductType.Tileset);
  const completeId = tileset && (await completeTilesetOf(tileset));
  if (!isSamePlayer()) return undefined;
  if (!completeId) return showRewards(gift);
  return DependencyContainer.get(ScreenStoreTypes.CustomTiles).showCompletion(completeId);
}

async function completeTilesetOf({ product: { product_identifier: id } }: PackageProductInstanceModel) {
  const tilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  await promiseWithTimeout(tilesStore.fetchUserData(true), kPatience);
  return tilesStore.isTilesetOwned(id) ? id : undefined;
}

const showRewards = (gift: PackageModel) => {
  const name = DependencyContainer.get(ScreenStoreTypes.Store).nameForPackage(gift);
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <IncentivizedDeepLinkRewardDialog packageModel={gift} packageName={name} />
  ));
};

/** For developers. */
export function showSampleGift() {
  const gift = new PackageModel();
  const product = DependencyContainer.get(DomainStoreTypes.Economy).getOrAddCoinProduct(kStoreWordFinderProductId);
  gift.package_products = [{ product, quantity: 1 }];
  return showRewards(gift);
}
