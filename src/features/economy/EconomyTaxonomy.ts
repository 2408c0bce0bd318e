/*
 * Builds the records about coins and goods that go to the analytics counters. Failed grants and
 * failed spends pass through one helper that fills in the economy kingdom, while finished tilesets
 * and granted boosts name a kingdom of their own and go straight to countFlow. The session methods
 * use count with the session counter instead, and send what the player owns at that moment.
 * Nothing is kept here between calls.
 */
import { count, countFlow } from '@/core/analytics/count';
import type { CountWords } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { InventoryItemModel } from './models/InventoryItemModel';

/**
 * Shared by the failure records and the inventory records, so that both land under the same
 * kingdom.
 */
const kKingdom = 'economy';

/**
 * The caller's words are spread last, so a kingdom among them would replace this one.
 */
const countEconomy = (words: CountWords) => countFlow({ kingdom: kKingdom, ...words });

/**
 * A RequestFailure with status 503 gives 503. Another kind of error, or a failure without a
 * status, counts as offline. A status of 0 would stay 0, since ?? replaces only null and
 * undefined.
 */
const statusOf = (error: unknown) => (error instanceof RequestFailure ? error.status : undefined) ?? Taxonomy.offline;

/** What players get and spend, and what goes wrong with it. */
export class EconomyTaxonomy {
  static trackGrantFailed = (packageId: string, error: unknown) =>
    countEconomy({ phylum: Taxonomy.grant, class: Taxonomy.failed, family: packageId, value: statusOf(error) });

  /**
   * A code of 0 is sent as '0', because only undefined turns into the unknown word.
   */
  static trackSpendFailed = (productId: string, uses: number, errorCode: number | undefined) =>
    countEconomy({
      phylum: Taxonomy.spend,
      class: Taxonomy.failed,
      family: productId,
      genus: errorCode === undefined ? Taxonomy.unknown : String(errorCode),
      value: uses,
    });

  static trackTilesetCompleted = (tilesetId: string) =>
    countFlow({
      kingdom: Taxonomy.custom_tile_sets,
      phylum: Taxonomy.completed,
      family: tilesetId,
    });

  static trackTileBoostPowerupGranted = (quantity: number) =>
    countFlow({
      kingdom: Taxonomy.ftue,
      phylum: Taxonomy.fastSoloSeries,
      class: kStoreTileBoostPowerupProductId,
      family: Taxonomy.granted,
      value: String(quantity),
    });

  /** Once a launch: how many frames the player owns. */
  static trackProfileFrameSession = (frames: number) =>
    count({ counter: Taxonomy.sessionStats, kingdom: 'profile_frames', phylum: Taxonomy.owned, value: frames });

  /** All that the player owns, a record for each kind. */
  static trackStateSessionInventory(coins: number, items: readonly InventoryItemModel[]): void {
    // An item with product_identifier 'a' and uses 3 becomes { family: 'a', value: 3 }, the same
    // shape as the coin entry below.
    const holdings = items.map(({ product_identifier, uses }) => ({ family: product_identifier, value: uses }));
    // Coins go first and are sent even at 0, so an empty inventory still yields one record.
    for (const holding of [{ family: 'coin', value: coins }, ...holdings]) {
      count({ counter: Taxonomy.sessionStats, kingdom: kKingdom, phylum: Taxonomy.owned, ...holding });
    }
  }
}
