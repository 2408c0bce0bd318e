/*
 * Walks the answer to an automatic claim and reports each numeric amount of a product with a known
 * type, except IVRA, as an auto-claimed reward. Cosmetics among them go to the inventory's
 * analytics as well, as earned.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CoinProductType, InventoryObtentionMethod, InventoryTaxonomy, type ClaimAnswer } from '@/features/economy';
import { SeasonPassTaxonomy } from './SeasonPassTaxonomy';

/** Counts what the player was given without having asked for it. */
export function trackAutoClaimRewards(rewards: { readonly claimResponse?: ClaimAnswer | null } | null): void {
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  // Null rewards or a missing answer become an empty object, so there is nothing to loop over.
  const entries = Object.values(rewards?.claimResponse ?? {}).flat();
  for (const { data, package: contents } of entries) {
    for (const [productId, quantity] of Object.entries(contents ?? {})) {
      const product = productMap.get(productId);
      const type = product?.product_type;
      // A product that the map does not know has no type and drops out here, so product is
      // certainly there below.
      if (typeof quantity !== 'number' || !type || type === CoinProductType.IVRA) continue;
      SeasonPassTaxonomy.trackAutoClaimReward(productId, data?.claim_type ?? '', type, quantity);
      if (!product.isCosmetic) continue;
      InventoryTaxonomy.trackCosmeticObtained(productId, type, InventoryObtentionMethod.Earned);
    }
  }
}
