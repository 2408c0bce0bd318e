import type { IObservableArray } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { inKind } from '@/core/model/Schema';
import { compareVersions } from '@/core/rules/RulesService';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { CoinProductModel, CoinProductType } from '@/features/economy';
import { CollectionCoinCostModel, CollectionItemModel, kLastPriority } from '../models/CollectionItemModel';
import { CollectionModel } from '../models/CollectionModel';
import type {
  CollectionIds,
  CollectionItemRecord,
  CollectionPayload,
  CollectionRecord,
} from '../models/CollectionRecord';
import { CollectionUtils } from '../models/CollectionUtils';
import { CollectionValidationError } from '../models/CollectionValidationError';

const kTag = 'CollectionsStore';
const { DataParseError, MissingItemCoinProduct, MissingItemProductType } = CollectionValidationError;

interface Store {
  readonly collections: Map<string, CollectionModel>;
  readonly invalidCollections: IObservableArray<CollectionModel>;
  unreadableIds: readonly string[];
  collectionsLastUpdatedInSecs: number | null;
  fetchCollectionDataForIds(ids: readonly string[]): Promise<boolean>;
}

/** Samples and what developers have unlocked give things for nothing, so that only developers have any. */
const isForbidden = ({ id, isDebugged }: { readonly id: string; readonly isDebugged?: boolean }): boolean =>
  (Number.isNaN(Number(id)) || isDebugged === true) &&
  !DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu;

/** Some servers write settings as text. */
const settingsIn = (value: object | string | null | undefined): Readonly<Record<string, unknown>> => {
  const settings: unknown = typeof value === 'string' ? JSON.parse(value) : (value ?? {});
  if (!isObject(settings)) throw new TypeError('The settings are no object');
  return settings;
};

/** Letters stand on tiles in the player's language. */
export function setTilesetPreviews(collection: CollectionModel): void {
  const { capstone, items, localizedTilesetPreviewLetter, localizedTilesetPreviewPointValue } = collection;
  const value = Number(localizedTilesetPreviewPointValue) || 0;
  for (const item of capstone ? [capstone, ...items] : items)
    item.setTilesetPreviewData(localizedTilesetPreviewLetter, value);
}

/** Reads what the server says of collections. Whatever is wrong with one leaves the others as they are. */
export class CollectionPayloads {
  private triedUnreadableAt = 0;
  /** Of those that have changed, the ones that no answer has held yet. */
  private awaitedIds = new Set<string>();

  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** What the device has stored, maybe for a developers' build. In an action. */
  readonly welcomeBack = (collection: CollectionModel): void => {
    if (!isForbidden(collection)) return this.registerGoods(collection);
    this.store.collections.delete(collection.id);
    // The server has to tell of real ones anew.
    this.store.collectionsLastUpdatedInSecs = null;
  };

  forgetPlayer(): void {
    this.awaitedIds.clear();
    this.triedUnreadableAt = 0;
  }

  /** The data may have been damaged on its way. If this version cannot read it, asking often does not help. */
  async fetchUnreadable(): Promise<void> {
    const { unreadableIds } = this.store;
    if (unreadableIds.length === 0 || TimeUtils.isRecent(this.triedUnreadableAt, kHourInMillis)) return;
    this.triedUnreadableAt = Date.now();
    await this.store.fetchCollectionDataForIds(unreadableIds);
  }

  awaitChanged(ids: CollectionIds): void {
    this.awaitedIds = new Set(ids.map(String));
  }

  /** The answers are here. What they have left out is asked for again, as what can't be read is. In an action. */
  keepLeftOut(): void {
    this.store.unreadableIds = [...new Set([...this.store.unreadableIds, ...this.awaitedIds])];
  }

  /** In an action. */
  merge(payload: CollectionPayload): void {
    for (const [id, record] of Object.entries(payload)) {
      this.awaitedIds.delete(id);
      if (isForbidden({ id })) continue;
      const collection = this.getOrCreateCollection(id);
      // What was wrong with an earlier payload is mended in this one, or told again.
      collection.validationErrors = undefined;
      for (const former of this.store.invalidCollections.filter(each => each.id === id))
        this.store.invalidCollections.remove(former);
      this.store.unreadableIds = this.store.unreadableIds.filter(each => each !== id);
      this.read(collection, record);
      if (collection.validationErrors) this.drop(collection);
      else this.appendCollections(collection);
    }
  }

  private getOrCreateCollection(id: string): CollectionModel {
    const known = this.store.collections.get(id);
    if (known) return known;
    const collection = new CollectionModel();
    collection.id = id;
    return collection;
  }

  /** The server has to tell of it anew. It knows no samples. */
  private drop(collection: CollectionModel): void {
    this.store.collections.delete(collection.id);
    if (Number(collection.id)) this.store.unreadableIds = [...this.store.unreadableIds, collection.id];
    this.store.invalidCollections.push(collection);
  }

  private read(collection: CollectionModel, record: CollectionRecord): void {
    try {
      const errors = collection.validateResponse(record);
      for (const error of errors) collection.addValidationError(error);
      if (errors.length > 0) {
        // Developers see at once all that is wrong.
        this.getCollectionItemsFromResponse(record.items ?? {}, collection);
        return;
      }
      const [client_configs, min_versions] = [settingsIn(record.client_configs), settingsIn(record.min_versions)];
      const times = [record.started_at, record.expiry_at].map(time => inKind(time, 'number'));
      if (!times.every(Number.isFinite)) throw new TypeError('It has no sound time');
      const [started_at, expiry_at] = times as [number, number];
      const collection_coins = this.getCollectionCoinsFromResponse(record.collection_coins, collection);
      const items = this.getCollectionItemsFromResponse(record.items, collection);
      const [capstone] = this.getCollectionItemsFromResponse(record.capstone, collection);
      if (collection.validationErrors || !capstone) return;
      collection.update({ items, capstone, collection_coins, client_configs, min_versions, started_at, expiry_at });
      if (collection.capstoneOwnedSince) capstone.owned_since = collection.capstoneOwnedSince;
      setTilesetPreviews(collection);
    } catch (error) {
      const message = `${kTag} handleCollectionDataFetch error while parsing data for collection id ${collection.id}`;
      this.loggingService.error(message, error);
      collection.addValidationError(DataParseError);
    }
  }

  /** Keeps a collection for which this version of the app is new enough. */
  appendCollections(collection: CollectionModel): void {
    collection.setSessionDataFetched();
    const lowest = collection.min_versions?.[AppInfoService.hubixBundleName()];
    const isTooNew = lowest && compareVersions(AppInfoService.hubixBundleVersion(), String(lowest)) < 0;
    if (isTooNew) {
      this.store.collections.delete(collection.id);
      return;
    }
    this.store.collections.set(collection.id, collection);
    this.registerGoods(collection);
  }

  /** The catalogue has no tile styles, and comes late. */
  registerGoods({ capstone, items }: CollectionModel): void {
    for (const { product_identifier, product_type } of capstone ? [capstone, ...items] : items) {
      const isKnown = this.economyStore.productMap.get(product_identifier)?.product_type !== undefined;
      if (!isKnown && product_type) this.economyStore.updateCoinProduct({ product_identifier, product_type });
    }
  }

  private getCollectionCoinsFromResponse(
    coins: CollectionRecord['collection_coins'],
    collection: CollectionModel,
  ): readonly CoinProductModel[] {
    for (const [product_identifier, { client_configs, product_name, product_type }] of Object.entries(coins))
      CollectionUtils.keepCoin(this.economyStore, { product_identifier, client_configs, product_name, product_type });
    return Object.keys(coins).flatMap(id => this.validateAndGetCoinProduct(id, collection) ?? []);
  }

  /** Things that are known stay the same objects: dialogs and cards hold them. What was unlocked once stays so. */
  private getCollectionItemsFromResponse(
    records: CollectionRecord['items'],
    collection: CollectionModel,
  ): readonly CollectionItemModel[] {
    const { capstone, id, items } = collection;
    const known = new Map([...items, ...(capstone ? [capstone] : [])].map(item => [item.product_identifier, item]));
    return Object.entries(records).map(([product_identifier, record]) => {
      const { owned_since = null, priority, product_type, unlocked = false } = record;
      if (!this.isKnownType(product_type)) {
        this.loggingService.error(`${kTag} product_type is missing for ${product_identifier} for collection ${id}`);
        collection.addValidationError(MissingItemProductType);
      }
      const item = known.get(product_identifier) ?? new CollectionItemModel();
      const [cost] = this.getCostFromResponse(record.cost, collection);
      Object.assign(item, {
        product_identifier,
        product_type,
        cost,
        priority: priority || kLastPriority,
        unlocked: item.unlocked || unlocked,
        owned_since: owned_since ?? item.owned_since,
      } satisfies Partial<CollectionItemModel>);
      return item;
    });
  }

  private isKnownType(type: CoinProductType | undefined): boolean {
    return type !== undefined && this.economyStore.coinProductTypeValues.includes(type);
  }

  private getCostFromResponse(
    cost: CollectionItemRecord['cost'],
    collection: CollectionModel,
  ): readonly CollectionCoinCostModel[] {
    return Object.entries(cost ?? {}).map(([coinId, price]) => {
      const model = new CollectionCoinCostModel();
      model.collectionCoin = this.validateAndGetCoinProduct(coinId, collection);
      model.cost = price;
      return model;
    });
  }

  private validateAndGetCoinProduct(productId: string, collection: CollectionModel): CoinProductModel | undefined {
    const product = this.economyStore.productMap.get(productId);
    if (product) return product;
    this.loggingService.error(
      `${kTag} coinproduct is not available for product ${productId} for collection ${collection.id}`,
    );
    collection.addValidationError(MissingItemCoinProduct);
    return undefined;
  }
}
