import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { ClaimType } from '@/features/economy';
import type { GrantedProduct } from '../models/AchievementTierModel';

/** What the server says when a player completes a tier. */
export interface CompletedTier {
  readonly achievement_id: number | string;
  readonly index: number;
  readonly rewards?: {
    readonly claimable_ids?: readonly (number | string)[];
    readonly coin_products_granted?: readonly GrantedProduct[];
  };
}

const kTag = 'AchievementScreenStore.hydrateClaimableForTier';

/** Adds the reward of a completed tier to those that wait. Answers whether it is new: messages come twice, and late. */
export function hydrateClaimableInventory({ achievement_id, index, rewards }: CompletedTier): boolean {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const ids = rewards?.claimable_ids ?? [];
  if (ids.length !== 1) {
    loggingService.error(kTag, `Found ${ids.length} claimable ids. It should be only one`);
    return false;
  }
  const id = Number(ids[0]);
  const details = { achievementId: achievement_id, claimableId: String(id), tierIndex: index };
  const isKnown = economyStore.claimableItemMap.has(id);
  if (isKnown || DependencyContainer.get(DomainStoreTypes.Achievements).wasClaimed(id)) {
    loggingService.leaveBreadcrumb('Hydrate Claimable Inventory Item - already found item', details);
    return false;
  }
  const products = rewards?.coin_products_granted ?? [];
  const data = {
    achievement_id,
    achievement_tier_index: index,
    claim_type: ClaimType.AchievementComplete,
    coin_products: Object.fromEntries(products.map(each => [each.product_identifier, each.quantity])),
  };
  economyStore.rewards.addClaimableInventoryItem({ id, data });
  loggingService.leaveBreadcrumb('Claimable Inventory Item Added', details);
  return true;
}
