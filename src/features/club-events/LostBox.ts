import { when } from 'mobx';
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';

interface BoxedProduct {
  readonly product_identifier: string;
  readonly quantity: number;
}

/** How long a player waits to see what was inside. It is theirs all the same. */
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

/**
 * Finds out what was in a box when the server's answer to the claim got lost: it compares what the player holds with what
 * they held before. Create it before the claim.
 */
export class LostBox {
  private readonly before = holdings();
  /** False while the server still has to tell of earlier goods: they would look as if they came out of the box. */
  private readonly isSure = !economy().isRecordDue;

  /** Answers nothing when that can't be told. `rewards` are those that came beside the box. */
  async open(rewards: Readonly<Record<string, { readonly quantity?: number }>>): Promise<readonly BoxedProduct[]> {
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
