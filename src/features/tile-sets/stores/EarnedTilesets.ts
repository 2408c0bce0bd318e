import { action, computed, observable } from 'mobx';
import { mapAsArray, object, serialisable, set } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { kDefaultTilesetId } from '@/features/board';
import { CoinProductType, FeatureSource } from '@/features/economy';
import { CustomTileUserDataModel, kUsualTarget } from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { KnownTilesets } from './KnownTilesets';

interface ReceivedProduct {
  readonly product_identifier: string;
  readonly product_type: string;
  readonly quantity: number;
}
export interface ReceivedProducts {
  readonly package_products?: readonly ReceivedProduct[];
  readonly coin_products?: readonly ReceivedProduct[];
}

const defaultUserData = CustomTileUserDataModel.create({
  tileset_id: kDefaultTilesetId,
  collection_progress: 0,
  collection_target: kUsualTarget,
  completed_at: 1,
});

/** The second chapter of the tile store: how far the player has come with each set. */
export abstract class EarnedTilesets extends KnownTilesets {
  @serialisable(mapAsArray(object(CustomTileUserDataModel), 'tileset_id'))
  readonly userData = observable.map<string, CustomTileUserDataModel>([], { deep: false });
  readonly defaultUserData = defaultUserData;

  /** Sets of which the player has been told that they are complete, or that were so from the beginning. */
  @serialisable(set()) protected readonly announced = observable.set<string>();
  /** The server has told once what the player has: from then on a set that is complete has just become so. */
  @serialisable() @observable protected accessor hasUserData = false;

  /** Nothing for a set that the player has not begun. */
  getUserDataForTileset(tilesetId: string): CustomTileUserDataModel | undefined {
    return tilesetId === kDefaultTilesetId ? this.defaultUserData : this.userData.get(tilesetId);
  }

  @computed get allTilesetUserDataMap(): ReadonlyMap<string, CustomTileUserDataModel> {
    return new Map([[kDefaultTilesetId, this.defaultUserData], ...this.userData]);
  }

  /** The usual tiles first. */
  @computed get allTilesetUserdata(): readonly CustomTileUserDataModel[] {
    return [...this.allTilesetUserDataMap.values()];
  }

  @computed get ownedTilesets(): readonly CustomTileUserDataModel[] {
    return this.allTilesetUserdata.filter(({ completed }) => completed);
  }

  isTilesetOwned(tilesetId: string): boolean {
    return this.getUserDataForTileset(tilesetId)?.completed ?? false;
  }

  /** Some paint is there, or all of it. */
  hasBegunTileset(tilesetId: string): boolean {
    const { collection_progress = 0, completed = false } = this.getUserDataForTileset(tilesetId) ?? {};
    return completed || collection_progress > 0;
  }

  /** A record without any paint is none. */
  @computed get inProgressTilesets(): readonly CustomTileUserDataModel[] {
    return this.allTilesetUserdata.filter(
      ({ completed, collection_progress }) => !completed && collection_progress > 0,
    );
  }

  @computed get inProgressFeaturedTilesets(): readonly CustomTileUserDataModel[] {
    return this.inProgressTilesets.filter(({ tileset_id }) => this.staticData.get(tileset_id)?.isFeatureEarnedTile);
  }

  /** The one that rewards add to: the nearest to its target. */
  @computed get currentInProgressTileset(): CustomTileUserDataModel | undefined {
    const missing = ({ collection_progress, collection_target }: CustomTileUserDataModel) =>
      collection_target - collection_progress;
    return this.inProgressTilesets.toSorted((a, b) => missing(a) - missing(b))[0];
  }

  /** Those of live events: begun ones first, then what else can be earned now. */
  get allActiveFeaturedTilesets(): readonly CustomTileUserDataModel[] {
    const offered = this.allTilesetStaticData.filter(
      ({ isFeatureEarnedTile, isExpired, tileset_id }) =>
        isFeatureEarnedTile &&
        !isExpired &&
        !this.isTilesetOwned(tileset_id) &&
        !this.inProgressFeaturedTilesets.some(record => record.tileset_id === tileset_id),
    );
    const shown = { collection_progress: 0, collection_target: kUsualTarget, completed_at: -1 };
    return [
      ...this.inProgressFeaturedTilesets,
      ...offered.map(({ tileset_id }) => CustomTileUserDataModel.create({ ...shown, tileset_id })),
    ];
  }

  /** How much paint is missing. */
  getPaintRemainingForTileset(tilesetId: string): number {
    const record = this.getUserDataForTileset(tilesetId);
    if (!record) return this.targetOf(tilesetId);
    return record.completed ? 0 : Math.max(0, record.collection_target - record.collection_progress);
  }

  /** An empty record, for a set that can be earned. */
  @action createCustomTileUserDataModel(tileset_id: string): void {
    const collection_target = this.staticData.get(tileset_id)?.collection_target ?? kUsualTarget;
    this.addRecord({ tileset_id, collection_progress: 0, collection_target, completed_at: 0 });
  }

  private targetOf(tilesetId: string): number {
    return this.staticData.get(tilesetId)?.collection_target || kUsualTarget;
  }

  private addRecord(record: Parameters<typeof CustomTileUserDataModel.create>[0]): void {
    this.userData.set(record.tileset_id, CustomTileUserDataModel.create(record));
  }

  /** Answers the sets that have become complete since the last time. */
  @action protected takeRecords(records: unknown): readonly string[] {
    if (!Array.isArray(records)) return [];
    for (const record of records) {
      if (!isObject(record) || typeof record.tileset_id !== 'string' || !record.tileset_id) continue;
      const model = this.userData.get(record.tileset_id) ?? new CustomTileUserDataModel();
      const before = model.collection_progress;
      model.update(record);
      this.userData.set(record.tileset_id, model);
      if (this.hasUserData) this.countPaint(model, before);
    }
    const completed = [...this.userData.values()].filter(record => record.completed).map(record => record.tileset_id);
    const fresh = completed.filter(tilesetId => !this.announced.has(tilesetId));
    const wasKnown = this.hasUserData;
    for (const tilesetId of fresh) {
      this.announced.add(tilesetId);
      // What the player has had before is no news in the inventory either.
      if (!wasKnown) this.userData.get(tilesetId)!.acknowledged = true;
    }
    this.hasUserData = true;
    return wasKnown ? fresh : [];
  }

  /** Adds the paint among what the player has received. Only the server knows for certain what it completes. */
  @action protected receive(products: readonly ReceivedProduct[] = []): boolean {
    const paint = products.filter(({ product_type }) => product_type === CoinProductType.Tileset);
    for (const { product_identifier, quantity } of paint) this.addPaint(product_identifier, Number(quantity) || 0);
    return paint.length > 0;
  }

  private addPaint(tileset_id: string, quantity: number): void {
    const record = this.userData.get(tileset_id);
    if (record) {
      const before = record.collection_progress;
      record.collection_progress += quantity;
      return this.countPaint(record, before);
    }
    const collection_target = this.targetOf(tileset_id);
    const isCompleted = quantity >= collection_target;
    const completed_at = isCompleted ? TimeUtils.serverTime / kSecondInMillis : 0;
    this.addRecord({ tileset_id, collection_progress: quantity, collection_target, completed_at });
    return this.countPaint(this.userData.get(tileset_id)!, 0);
  }

  /** Some paint is known before the server speaks of it: only what is new counts. */
  private countPaint(record: CustomTileUserDataModel, before: number): void {
    const { collection_progress: now, collection_target: target, tileset_id: id } = record;
    const source = this.staticData.get(id)?.featureSource ?? FeatureSource.None;
    if (now > before) TilesTaxonomy.trackTilesetPaintEarned(id, source, now, target, now - before);
  }
}
