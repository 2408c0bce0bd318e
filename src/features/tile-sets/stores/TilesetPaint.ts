import { action } from 'mobx';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject, recordsOf } from '@/core/utils/isObject';
import { CoinProductType, FeatureSource } from '@/features/economy';
import { CustomTileUserDataModel, kUsualTarget } from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import type { CustomTilesStore } from './CustomTilesStore';

interface ReceivedProduct {
  readonly product_identifier: string;
  readonly product_type: string;
  readonly quantity: number;
}
export interface ReceivedProducts {
  readonly package_products?: readonly ReceivedProduct[];
  readonly coin_products?: readonly ReceivedProduct[];
}

/** Keeps the records of how much paint the player has of each set. */
export class TilesetPaint {
  constructor(private readonly store: CustomTilesStore) {}

  /** An empty record, for a set that can be earned. */
  readonly createCustomTileUserDataModel = action((tileset_id: string): void => {
    const collection_target = this.store.staticData.get(tileset_id)?.collection_target ?? kUsualTarget;
    this.addRecord({ tileset_id, collection_progress: 0, collection_target, completed_at: 0 });
  });

  targetOf(tilesetId: string): number {
    return this.store.staticData.get(tilesetId)?.collection_target || kUsualTarget;
  }

  private addRecord(record: Parameters<typeof CustomTileUserDataModel.create>[0]): void {
    this.store.userData.set(record.tileset_id, CustomTileUserDataModel.create(record));
  }

  /** Answers the sets that have become complete since the last time. */
  @action takeRecords(records: unknown): readonly string[] {
    if (!Array.isArray(records)) return [];
    for (const record of records) {
      if (!isObject(record) || typeof record.tileset_id !== 'string' || !record.tileset_id) continue;
      const model = this.store.userData.get(record.tileset_id) ?? new CustomTileUserDataModel();
      const before = model.collection_progress;
      model.update(record);
      this.store.userData.set(record.tileset_id, model);
      if (this.store.hasUserData) this.countPaint(model, before);
    }
    const completed = [...this.store.userData.values()]
      .filter(record => record.completed)
      .map(record => record.tileset_id);
    const fresh = completed.filter(tilesetId => !this.store.announced.has(tilesetId));
    const wasKnown = this.store.hasUserData;
    for (const tilesetId of fresh) {
      this.store.announced.add(tilesetId);
      // What the player has had before is no news in the inventory either.
      if (!wasKnown) this.store.userData.get(tilesetId)!.acknowledged = true;
    }
    this.store.hasUserData = true;
    return wasKnown ? fresh : [];
  }

  /** Adds the paint among what the player has received. Only the server knows for certain what it completes. */
  @action receive(products: readonly ReceivedProduct[] = []): boolean {
    const paint = recordsOf(products).filter(({ product_type }) => product_type === CoinProductType.Tileset);
    for (const { product_identifier, quantity } of paint) this.addPaint(product_identifier, Number(quantity) || 0);
    return paint.length > 0;
  }

  readonly addPaint = action((tileset_id: string, quantity: number): void => {
    const record = this.store.userData.get(tileset_id);
    if (record) {
      const before = record.collection_progress;
      record.collection_progress += quantity;
      return this.countPaint(record, before);
    }
    const collection_target = this.targetOf(tileset_id);
    const isCompleted = quantity >= collection_target;
    const completed_at = isCompleted ? TimeUtils.serverTime / kSecondInMillis : 0;
    this.addRecord({ tileset_id, collection_progress: quantity, collection_target, completed_at });
    return this.countPaint(this.store.userData.get(tileset_id)!, 0);
  });

  /** Some paint is known before the server speaks of it: only what is new counts. */
  private countPaint(record: CustomTileUserDataModel, before: number): void {
    const { collection_progress: now, collection_target: target, tileset_id: id } = record;
    const source = this.store.staticData.get(id)?.featureSource ?? FeatureSource.None;
    if (now > before) TilesTaxonomy.trackTilesetPaintEarned(id, source, now, target, now - before);
  }
}
