import { runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { inject, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { CoinProductRecord } from '../models/CoinProductModel';
import { CoinProductType } from '../models/CoinProductType';
import type {
  CoinProductPurchase,
  DailyBonusAnswer,
  InventoryRecord,
  PurchaseAnswer,
  RewardAnswer,
} from '../models/economyAnswers';
import { PackageUtils } from '../models/PackageUtils';
import type { EconomyStore } from './EconomyStore';

/** The coins that buy the items of a collection, by identifier. */
interface CollectionRecord {
  readonly collection_coins?: Readonly<Record<string, CoinProductRecord>>;
}

/** Hears all that tells of coins and goods: the server's answers and messages, and the board. */
export class EconomyEvents {
  constructor(
    private readonly store: EconomyStore,
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {}

  listen(): void {
    const { purse, records, rewardClaims, useInventoryItem, fetchPackages } = this.store;
    const { takeRecord, whenReady } = this;
    this.eventEmitterService.addListeners({
      [PyxoEvent.GetCollectionData]: whenReady(this.handleCollectionsResponse),
      [PyxoEvent.GetHubixInventoryItems]: takeRecord(record => record),
      [PyxoEvent.GetHubixGames]: takeRecord(({ user }) => user?.inventory),
      [PyxoEvent.PostHubixInventoryItemsClaim]: whenReady(answer =>
        rewardClaims.handleInventoryItemsClaimResponse(answer),
      ),
      [PyxoEvent.PostHubixInventoryItemsExtendedClaim]: whenReady(({ claimable_items }) =>
        rewardClaims.handleInventoryItemsClaimResponse(claimable_items),
      ),
      [PyxoEvent.PostHubixCoinTransactions]: whenReady(this.handlePurchasePackageResponse),
      [PyxoEvent.PostHubixLeaderboardReward]: whenReady(this.handleLeaderboardRewardResponse),
      [PyxoEvent.PostHubixCoinProductPurchase]: whenReady(this.handleCoinProductPurchaseResponse),
      [PyxoEvent.PostGuildsDailyPuzzleMove]: whenReady(this.handleLeaderboardRewardResponse),
      [HybridAppEvents.UseInventoryItem]: whenReady(useInventoryItem),
      [HybridAppEvents.LocallyDecrementCoins]: whenReady(purse.locallyDecrementCoins),
      [HybridAppEvents.LocallyDecrementInventoryItem]: whenReady(purse.locallyDecrementInventoryItem),
      [HybridAppEvents.CoinAmountUpdated]: whenReady(purse.updateCoinBalance),
      // Prices may have changed while the app slept.
      [AppLifeCycleEvent.WarmLaunch]: whenReady(() => fetchPackages()),
    });
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixInventoryUpdate,
      onResponse: whenReady((record: InventoryRecord) => records.handleFetchCurrentUserInventoryResponse(record)),
      afterGap: this.store.refreshInventory,
    });
  }

  private readonly takeRecord =
    <Answer>(recordIn: (answer: Answer) => InventoryRecord | undefined) =>
    (answer: Answer): void => {
      const record = recordIn(answer);
      // By the time the store is ready the service speaks of another answer.
      const { askedAt } = this.pyxoService;
      if (isObject(record))
        void this.whenReady(() => this.store.records.handleFetchCurrentUserInventoryResponse(record, askedAt))();
    };

  /** Answers that come before the restore wait for it. Otherwise the stored values would replace them. */
  private readonly whenReady =
    <Payload extends unknown[]>(handle: (...payload: Payload) => unknown) =>
    (...payload: Payload): unknown => {
      const { store } = this;
      return store.initialized ? handle(...payload) : store.whenInitialized.then(() => handle(...payload));
    };

  private readonly handleCollectionsResponse = (collections: Readonly<Record<string, CollectionRecord>>): void => {
    const { collectionCoinIds, updateCoinProduct } = this.store;
    runInAction(() => {
      for (const { collection_coins = {} } of Object.values(collections)) {
        for (const [product_identifier, { client_configs, product_name, product_type }] of Object.entries(
          collection_coins,
        )) {
          updateCoinProduct({ product_identifier, client_configs, product_name, product_type });
          collectionCoinIds.add(product_identifier);
        }
      }
    });
  };

  private readonly handlePurchasePackageResponse = (answer: PurchaseAnswer): void => {
    const { store } = this;
    // What an order has brought that is sent again may be counted already. The next record tells.
    if (store.packageOrders.isRepeating) return;
    const { coin_balance, package_identifier, purchased = [] } = answer;
    const contents = PackageUtils.createProductMap(store.getPackageModel(package_identifier));
    runInAction(() => {
      if (coin_balance !== undefined) store.updateCoinBalance(coin_balance);
      for (const productId of purchased) {
        const isTimed = store.productMap.get(productId)?.product_type === CoinProductType.StackingExpiry;
        this.addItem(productId, isTimed ? (contents?.[productId] ?? 0) : 1);
      }
    });
  };

  private readonly handleCoinProductPurchaseResponse = (purchase: CoinProductPurchase): void => {
    this.store.purse.updateInventoryWithPackageProducts([...(purchase.package_products ?? []), purchase]);
  };

  /** The clubs' puzzle pays in the same form. */
  private readonly handleLeaderboardRewardResponse = (reward: RewardAnswer): void => {
    const { purse, refreshInventory } = this.store;
    const { coin_balance, package_products = [], coin_products = [] } = reward;
    const products = [...package_products, ...coin_products];
    purse.updateInventoryWithPackageProducts(products);
    if (coin_balance !== undefined) purse.updateCoinBalance(coin_balance);
    if (products.length > 0) refreshInventory();
  };

  readonly updateFromDailyLoginBonus = (bonus: DailyBonusAnswer | null | undefined): void => {
    if (!bonus) return;
    runInAction(() => {
      this.store.updateCoinBalance(bonus.coin_balance);
      for (const { product_identifier, quantity } of bonus.data?.coin_products_granted ?? [])
        this.addItem(product_identifier, quantity);
    });
  };

  /** Coins come with the balance, and tile sets are the tile store's. */
  private addItem(productId: string, quantity: number): void {
    const { isProductCoinType, isProductCustomTile, purse } = this.store;
    if (!isProductCoinType(productId) && !isProductCustomTile(productId)) purse.addToItem(productId, quantity);
  }
}
