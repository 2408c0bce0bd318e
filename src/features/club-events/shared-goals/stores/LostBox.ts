import { when } from 'mobx';
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { GrantedProduct, MilestoneRewards } from '../models/sharedGoal';

/** A player who has waited for so long goes on without seeing what was inside. It is theirs all the same. */
const kPatience = 5 * kSecondInMillis;

const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);
const tiles = () => DependencyContainer.find(DomainStoreTypes.CustomTiles);

/** How much the player has of all that boxes hold, by product. */
const holdings = (): ReadonlyMap<string, number> =>
  new Map([
    [kMysteryBoxCoinProductId, economy().coinBalance],
    ...[...economy().inventoryItemMap.values()].map(
      ({ product_identifier, uses }) => [product_identifier, uses] as const,
    ),
    ...(tiles()?.allTilesetUserdata ?? []).map(
      ({ collection_progress, tileset_id }) => [tileset_id, collection_progress] as const,
    ),
  ]);

/** Begun before a claim, it finds out what was in a box whose answer got lost: the player has so much more than before. */
export class LostBox {
  private readonly before = holdings();
  /** What is still to be told would look as if it came out of the box. */
  private readonly isSure = !economy().isRecordDue;

  /** Nothing where that can't be told. `rewards` came beside the box. */
  async open(rewards: MilestoneRewards): Promise<readonly GrantedProduct[]> {
    if (!this.isSure) return [];
    economy().refreshInventory();
    const isKnown = when(() => !economy().isRecordDue, { timeout: kPatience });
    try {
      await Promise.all([isKnown, tiles()?.fetchUserData(true)]);
    } catch {
      return [];
    }
    return [...holdings()].flatMap(([product_identifier, count]) => {
      const quantity =
        count - (this.before.get(product_identifier) ?? 0) - (rewards[product_identifier]?.quantity ?? 0);
      return quantity > 0 ? { product_identifier, quantity } : [];
    });
  }
}
