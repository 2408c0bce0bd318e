import { action, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { isObject, recordsOf } from '@/core/utils/isObject';
import {
  type ClaimAnswer,
  type CoinProductType,
  CustomTilesCompletedEvent,
  type PurchaseAnswer,
} from '@/features/economy';
import { CustomTileModel } from '../models/CustomTileModel';
import type { ICustomTilesFetchCurrentUserDataResponse } from '../services/CustomTilesService';
import type { ChosenTiles } from './ChosenTiles';
import type { CustomTilesStore } from './CustomTilesStore';
import type { ReceivedProducts, TilesetPaint } from './TilesetPaint';

type Purchase = ReceivedProducts & {
  readonly product_identifier: string;
  readonly product_type: CoinProductType;
  readonly quantity: number;
};

const claimedProducts = (answer: ClaimAnswer): readonly string[] =>
  Object.values(answer)
    .flat()
    .flatMap(entry => Object.keys(entry?.data?.coin_products ?? entry?.package ?? {}));

/** Asks the server which sets there are and what the player has of them, also when something may have brought paint. */
export class TilesetFetches {
  /** Whether the sets that there are have come. They stand in the store. */
  private readonly sets = new Told({
    ask: () =>
      this.customTilesService.fetchStaticData(this.configStore.getNumber('CustomTilesStaticFreshnessIntervalInSec')),
    onFailure: error => this.logFailedSets(error),
  });
  private fetching: Promise<void> | undefined;
  private fetchingAgain: Promise<void> | undefined;
  private hasFailed = false;
  private isCatchingUp = false;
  private readonly earnedHere = new Set<string>();
  /** How many choices the server had when the running request went out; -1 while one was on its way. */
  private choicesAtFetch = 0;

  constructor(
    private readonly store: CustomTilesStore,
    private readonly paint: TilesetPaint,
    private readonly choices: ChosenTiles,
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly customTilesService = inject(ServiceTypes.CustomTiles),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  listen(): void {
    this.eventEmitterService.addListeners({
      [HybridAppEvents.ProfileUpdated]: () => this.fetchUserData(true),
      [PyxoEvent.GetHubixCustomTiles]: this.handleStaticData,
      [PyxoEvent.GetHubixCustomTilesUser]: this.handleUserData,
      [PyxoEvent.PostHubixPackagesGrant]: ({ package_products }: ReceivedProducts) =>
        this.receiveProducts(package_products),
      [PyxoEvent.PostHubixLeaderboardReward]: ({ package_products = [], coin_products = [] }: ReceivedProducts) =>
        this.receiveProducts([...package_products, ...coin_products]),
      [PyxoEvent.PostHubixCoinProductPurchase]: (purchase: Purchase | null) =>
        purchase && this.receiveProducts([...(purchase.package_products ?? []), purchase]),
      [PyxoEvent.PostHubixCoinTransactions]: ({ purchased }: PurchaseAnswer) => this.askAfterPaint(purchased),
      [PyxoEvent.PostHubixInventoryItemsClaim]: (answer: ClaimAnswer) => this.askAfterPaint(claimedProducts(answer)),
      // Something has changed hands, and its answer may have been lost.
      [PyxoEvent.GetHubixInventoryItems]: () => this.fetchUserData(true),
      // What a claim has completed can be used only once the server says so.
      [CustomTilesCompletedEvent]: (tilesetId: string) =>
        this.store.announced.has(tilesetId) || this.fetchUserData(true),
    });
  }

  forgetPlayer(): void {
    this.sets.forget();
    this.fetching = undefined;
    this.fetchingAgain = undefined;
    this.hasFailed = false;
    this.isCatchingUp = false;
    this.choicesAtFetch = 0;
    this.earnedHere.clear();
  }

  readonly isEarnedHere = (tilesetId: string): boolean => this.earnedHere.has(tilesetId);

  readonly fetchStaticData = async (force = false): Promise<void> => {
    if (!force) return this.sets.refresh();
    const freshness = this.configStore.getNumber('CustomTilesStaticForceFreshnessIntervalInSec');
    await this.customTilesService.fetchStaticData(freshness).catch(this.logFailedSets);
  };

  private readonly logFailedSets = (error: unknown): void =>
    this.loggingService.error('CustomTilesStore fetchStaticData', error);

  readonly fetchUserData = (force = false): Promise<void> => {
    if (!this.fetching) return (this.fetching = this.fetchOnce());
    if (!force) return this.fetching;
    const again = (this.fetchingAgain ??= this.fetching.then(() => {
      if (this.fetchingAgain !== again) return undefined;
      this.fetchingAgain = undefined;
      return this.fetchUserData();
    }));
    return again;
  };

  readonly whenUserDataSettled = async (): Promise<void> => {
    await (this.fetchingAgain ?? this.fetching);
  };

  private async fetchOnce(): Promise<void> {
    const isSamePlayer = samePlayer();
    this.choicesAtFetch = this.choices.openSaves > 0 ? -1 : this.choices.choiceCount;
    try {
      await this.customTilesService.fetchUserData();
      await this.store.whenInitialized;
      if (isSamePlayer()) this.hasFailed = false;
    } catch (error) {
      this.loggingService.warn('CustomTilesStore fetchUserData', error);
      if (isSamePlayer()) this.hasFailed = true;
    }
    if (!isSamePlayer()) return;
    this.fetching = undefined;
    if (this.hasFailed) void this.catchUp();
  }

  /** Until an answer is here the player may have no tile style, or miss paint that they have paid for. */
  private async catchUp(): Promise<void> {
    if (this.isCatchingUp) return;
    this.isCatchingUp = true;
    const isSamePlayer = samePlayer();
    const fetch = async () => {
      await this.fetchUserData();
      if (this.hasFailed) throw new Error('The player’s tiles have not come');
    };
    await insist(fetch, { isWanted: () => this.hasFailed });
    if (isSamePlayer()) this.isCatchingUp = false;
  }

  readonly handleUserData = async (response: ICustomTilesFetchCurrentUserDataResponse): Promise<void> => {
    const isSamePlayer = samePlayer();
    const hasChosenSince = this.choicesAtFetch !== this.choices.choiceCount;
    if (!this.store.initialized) await this.store.whenInitialized;
    if (!isSamePlayer()) return;
    const completed = runInAction(() => {
      if (!hasChosenSince) {
        this.choices.confirm(response);
        this.store.inventory.update(response);
      }
      return this.paint.takeRecords(response.tileset_inventory);
    });
    for (const tilesetId of completed) this.eventEmitterService.emit(CustomTilesCompletedEvent, tilesetId);
  };

  /** Sets are never forgotten: one that the server leaves out keeps what was known of it. */
  readonly handleStaticData = action((records: unknown): void => {
    if (!Array.isArray(records)) return;
    for (const record of records) {
      if (!isObject(record) || typeof record.tileset_id !== 'string' || !record.tileset_id) continue;
      const model = this.store.staticData.get(record.tileset_id) ?? new CustomTileModel();
      model.update(record);
      this.store.staticData.set(record.tileset_id, model);
    }
  });

  private receiveProducts(products: ReceivedProducts['package_products']): void {
    for (const { product_identifier: id } of recordsOf(products)) this.earnedHere.add(id);
    if (this.paint.receive(products)) void this.fetchUserData(true);
  }

  /** Purchases and claims name products alone: the server knows what has become of the set. */
  private askAfterPaint(productIds: readonly string[] = []): void {
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    for (const productId of productIds) this.earnedHere.add(productId);
    if (productIds.some(productId => economyStore.isProductCustomTile(productId))) void this.fetchUserData(true);
  }
}
