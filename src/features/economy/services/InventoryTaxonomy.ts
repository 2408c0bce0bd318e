import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import type { CoinProductType } from '../models/CoinProductType';

/** How a player came by something to wear or to show. */
export const InventoryObtentionMethod = {
  Collection: 'collection',
  Completed: 'completed',
  Earned: 'earned',
  Purchased: 'purchased',
} as const;
export type InventoryObtentionMethod = (typeof InventoryObtentionMethod)[keyof typeof InventoryObtentionMethod];

export class InventoryTaxonomy {
  static trackCosmeticObtained = (productId: string, type: CoinProductType, method: InventoryObtentionMethod) =>
    DependencyContainer.get(DomainStoreTypes.Analytics).count({
      counter: Taxonomy.flows,
      kingdom: 'inventory',
      phylum: 'cosmetic_obtained',
      class: type,
      family: productId,
      genus: method,
    });

  static trackProfileScreenAvatarClicked = () =>
    DependencyContainer.get(DomainStoreTypes.Analytics).count({
      counter: Taxonomy.flows,
      kingdom: 'inventory',
      phylum: 'profile_avatar',
      class: Taxonomy.clicked,
    });
}
