import { compareStructural, observableRef, runInAction } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { crashReporter } from '@/core/logging/CrashReporter';
import { inject, ServiceTypes } from '@/core/container';
import { date, serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { CoinProductRecord } from '../models/CoinProductModel';
import { CoinProductType } from '../models/CoinProductType';
import type {
  ClaimAnswer,
  ExtendedClaimAnswer,
  InventoryRecord,
  UseParameters,
  UseRequest,
  VaryingRewards,
} from '../models/economyAnswers';
import type { PackageRecord } from '../models/PackageModel';
import { EconomyTaxonomy } from '../EconomyTaxonomy';
import { CatalogueFeed } from './CatalogueFeed';
import { checkedRewards } from './checkedRewards';
import { EconomyDealings } from './EconomyDealings';
import { registerEconomyRules } from './economyRules';
import { ItemUses } from './ItemUses';
import { PackageOrders } from './PackageOrders';
import { RewardClaims } from './RewardClaims';

const { Sticker, ProfileFrame, IVRA } = CoinProductType;
const { AdsHasNoAds, AdsHasNoBannerAds, AdsHasPermanentNoAds, InventoryCoinBalance } = BridgeObservableNames;

/**
 * What players own, earn and spend, and what there is to have. The only place that changes coins and goods: it hears
 * every answer and message that tells of them. The chapters before this one hold the state.
 */
export class EconomyStore extends EconomyDealings {
  /** When analytics last heard of all that the player holds. */
  @serialisable(date()) @observableRef accessor lastTallyoCallDate: Date | null = null;

  private readonly pyxoService = inject(ServiceTypes.Pyxo);
  private readonly catalogueFeed = new CatalogueFeed(this);
  private readonly itemUses = new ItemUses(this);
  protected readonly packageOrders = new PackageOrders(this);
  private readonly rewardClaims = new RewardClaims(this);

  constructor(...services: ConstructorParameters<typeof EconomyDealings>) {
    super(...services);
    const { localStorageService, userStore, configStore, connectivityStore, appLifeCycleStore } = this;
    this.awaitDependenciesAndInit([localStorageService, userStore, configStore, connectivityStore, appLifeCycleStore]);
  }

  override initDefaultValues(): void {
    this.hear(PyxoEvent.GetCollectionData, this.handleCollectionsResponse);
    this.hearRecords(PyxoEvent.GetHubixInventoryItems, (record: InventoryRecord) => record);
    this.hearRecords(PyxoEvent.GetHubixGames, ({ user }: GamesAnswer) => user?.inventory);
    this.hear(PyxoEvent.PostHubixInventoryItemsClaim, (answer: ClaimAnswer) =>
      this.rewardClaims.handleInventoryItemsClaimResponse(answer),
    );
    this.hear(PyxoEvent.PostHubixInventoryItemsExtendedClaim, ({ claimable_items }: ExtendedClaimAnswer) =>
      this.rewardClaims.handleInventoryItemsClaimResponse(claimable_items),
    );
    this.hear(PyxoEvent.PostHubixCoinTransactions, this.handlePurchasePackageResponse);
    this.hear(PyxoEvent.PostHubixLeaderboardReward, this.handleLeaderboardRewardResponse);
    this.hear(PyxoEvent.PostHubixCoinProductPurchase, this.handleCoinProductPurchaseResponse);
    this.hear(PyxoEvent.PostGuildsDailyPuzzleMove, this.handleLeaderboardRewardResponse);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixInventoryUpdate,
      onResponse: this.whenReady((record: InventoryRecord) => this.handleFetchCurrentUserInventoryResponse(record)),
    });
    this.hear(HybridAppEvents.UseInventoryItem, (request: UseRequest) => this.useInventoryItem(request));
    this.hear(HybridAppEvents.LocallyDecrementCoins, this.locallyDecrementCoins);
    this.hear(HybridAppEvents.LocallyDecrementInventoryItem, this.locallyDecrementInventoryItem);
    this.hear(HybridAppEvents.CoinAmountUpdated, (coins: number) => this.updateCoinBalance(coins));
    // Prices may have changed while the app slept.
    this.hear(AppLifeCycleEvent.WarmLaunch, () => this.fetchPackages());
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    await this.catalogueFeed.restore();
    this.loggingService.leaveBreadcrumb('EconomyStore post-hydration data', {
      claimableItemMapSize: this.claimableItemMap.size,
      inventoryItemMapSize: this.inventoryItemMap.size,
      packageMapSize: this.packageMap.size,
      pendingInventoryUseRequestsSize: this.pendingInventoryUseRequests.length,
      productMapSize: this.productMap.size,
    });
    registerEconomyRules(this, this.rulesService);
    this.awaitEndOfDealings();
    this.shareWithNative();
    this.keepUpToDate();
    this.reportHoldings();
    // The answer to the launch's request for games holds the inventory. It may have come before this store could hear
    // it.
    if (this.userStore.loggedInUser && !this.hasFetchedInventorySinceColdLaunch) this.refreshInventory();
  }

  /** Answers that come before the restore wait for it. Otherwise the stored values would replace them. */
  private hear<Payload>(event: string, handle: (payload: Payload) => unknown): void {
    this.eventEmitterService.addListener(event, this.whenReady(handle));
  }

  private hearRecords<Answer>(event: string, recordIn: (answer: Answer) => InventoryRecord | undefined): void {
    this.eventEmitterService.addListener(event, (answer: Answer) => {
      const record = recordIn(answer);
      // By the time the store is ready the service speaks of another answer.
      const { askedAt } = this.pyxoService;
      if (isObject(record)) this.whenReady(() => this.handleFetchCurrentUserInventoryResponse(record, askedAt))(answer);
    });
  }

  private whenReady<Payload>(handle: (payload: Payload) => unknown): (payload: Payload) => unknown {
    return payload => (this.initialized ? handle(payload) : this.whenInitialized.then(() => handle(payload)));
  }

  private shareWithNative(): void {
    const share = (name: BridgeObservable<unknown>['name'], read: () => number | boolean, isKept?: boolean) => {
      const shared = new BridgeObservable(name, read(), isKept);
      this.follow(String(name), read, value => shared.set(value));
    };
    share(InventoryCoinBalance, () => this.coinBalance);
    share(AdsHasNoAds, () => this.hasNoAds, false);
    share(AdsHasNoBannerAds, () => this.hasNoBannerAds, false);
    share(AdsHasPermanentNoAds, () => this.hasPermanentNoAds, false);
    const flags = () => {
      const { hasNoAds, hasNoBannerAds, hasPermanentNoAds } = this;
      return { hasNoAds, hasNoBannerAds, hasPermanentNoAds };
    };
    const tellCrashes = (entries: ReturnType<typeof flags>) => crashReporter.addMetadata('metadata', entries);
    this.follow('flags', flags, tellCrashes, { equals: compareStructural });
  }

  private keepUpToDate(): void {
    const { appLifeCycleStore, connectivityStore, userStore } = this;
    const start = (name: string, read: () => unknown, act: () => unknown) =>
      this.follow(name, read, isDue => isDue && void act());
    const onlinePlayer = () => connectivityStore.isOnline && userStore.loggedInUser?.id;
    start('flushPendingInventoryUseRequests', onlinePlayer, () => this.flushPendingInventoryUseRequests());
    // The server's messages of changes get lost while the line is down.
    start(
      'refreshInventory',
      () => this.whirraService.hasSession && userStore.loggedInUser?.id,
      () => this.refreshInventory(),
    );
    // After the first screen: until then a launch has better things to do.
    const reader = () =>
      !appLifeCycleStore.isColdLaunching && onlinePlayer() && LocUtils.getCurrentLocaleCode() + onlinePlayer();
    start('fetchPackages', reader, () => this.validatePackages(reader));
    const activeReader = () => appLifeCycleStore.appState === ApplicationState.Active && reader();
    start('fetchCoinProducts', activeReader, () => this.fetchCoinProducts());
  }

  /** Events, offers and links wait for the packages: one failure must not hold them for a whole session. */
  private async validatePackages(reader: () => unknown, retryDelay = 20 * kSecondInMillis): Promise<void> {
    const readerThen = reader();
    await this.fetchPackages();
    const isWanted = () => !this.packagesValidated && reader() === readerThen;
    if (isWanted()) setTimeout(() => isWanted() && void this.validatePackages(reader, 2 * retryDelay), retryDelay);
  }

  protected override noteRecord({ coins }: InventoryRecord): void {
    this.packageOrders.noteBalance(coins);
  }

  /**
   * For requests of other features that change coins or goods. Until the answer is here the server's records wait, and
   * afterwards the server says what the player has: also where the answer got lost.
   */
  deal<Answer>(request: () => Promise<Answer>): Promise<Answer> {
    return this.economyService.deal(request);
  }

  private readonly handleCollectionsResponse = (collections: Readonly<Record<string, CollectionRecord>>): void => {
    runInAction(() => {
      for (const { collection_coins = {} } of Object.values(collections)) {
        for (const [product_identifier, { client_configs, product_name, product_type }] of Object.entries(
          collection_coins,
        )) {
          this.updateCoinProduct({ product_identifier, client_configs, product_name, product_type });
          this.collectionCoinIds.add(product_identifier);
        }
      }
    });
  };

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.catalogueFeed.forgetPlayer();
  }

  /** In seconds: the server is asked for packages that have changed since. */
  get latestPackageUpdatedTimestamp(): number {
    return this.catalogueFeed.latestUpdate;
  }

  /**
   * Answers what has changed, or nothing when that was asked just before or cannot be told. With `force` the server is asked
   * in any case. Never fails.
   */
  override async fetchPackages(force = false): Promise<readonly PackageRecord[] | undefined> {
    return this.forPlayer('fetchPackages', () => this.catalogueFeed.fetchPackages(force));
  }

  /** Never fails. */
  async fetchCoinProducts(types: readonly CoinProductType[] = [Sticker, ProfileFrame, IVRA]): Promise<void> {
    await this.forPlayer('fetchCoinProducts', () => this.catalogueFeed.fetchCoinProducts(types));
  }

  private async forPlayer<T>(name: string, work: () => Promise<T>): Promise<T | undefined> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    try {
      return await work();
    } catch (error) {
      this.loggingService.error(`EconomyStore ${name}`, error);
      return undefined;
    }
  }

  /** Spends an item. False when nothing was used. */
  useInventoryItem(request: UseRequest): Promise<boolean> {
    return this.itemUses.use(request);
  }

  /** Never fails. A use that the server refuses comes back with the next record. */
  sendInventoryUseRequest(params: UseParameters, callbackId?: UseRequest['callbackId']): Promise<void> {
    return this.itemUses.send(params, callbackId);
  }

  queueInventoryUseRequest(params: UseParameters): void {
    runInAction(() => this.pendingInventoryUseRequests.push(params));
  }

  flushPendingInventoryUseRequests(): Promise<void> {
    return this.itemUses.flush();
  }

  /** Claims waiting rewards. In batches a failed one is left out; all at once, a failure reaches the caller. */
  claimClaimableInventoryItems(claimableIds: readonly number[], batchSize?: number): Promise<ClaimAnswer | null> {
    return this.rewardClaims.claim(claimableIds, batchSize);
  }

  /** Claims rewards that may raise the player's level. */
  extendedClaimClaimableInventoryItems(claimableIds: readonly number[]): Promise<ExtendedClaimAnswer | null> {
    return this.rewardClaims.claimExtended(claimableIds);
  }

  /** The coins for the next rewarded videos, or null where there are none to promise. */
  async fetchVaryingW2ERewardsInfo(): Promise<VaryingRewards | null> {
    return checkedRewards(await this.economyService.fetchVaryingW2ERewardsInfo(), this.loggingService);
  }

  private reportHoldings(): void {
    const isKnown = () => this.initialized && this.hasFetchedInventorySinceColdLaunch;
    const report = (isDue: boolean) => isDue && this.fireStartupTaxonomyCalls();
    this.follow('fireStartupTaxonomyCalls', isKnown, report);
  }

  private fireStartupTaxonomyCalls(): void {
    const items = [...this.inventoryItemMap.values()].filter(({ uses }) => uses > 0);
    const frames = items.filter(item => this.isProductCustomProfileFrame(item.product_identifier));
    EconomyTaxonomy.trackProfileFrameSession(frames.length);
    if (!this.shouldTallyoInventory) return;
    EconomyTaxonomy.trackStateSessionInventory(this.coinBalance, items);
    runInAction(() => (this.lastTallyoCallDate = TimeUtils.serverDate));
  }

  /** Once a day is enough. */
  private get shouldTallyoInventory(): boolean {
    return TimeUtils.serverTime - (this.lastTallyoCallDate?.getTime() ?? 0) >= kDayInMillis;
  }
}

interface GamesAnswer {
  readonly user?: { readonly inventory?: InventoryRecord };
}

/** The coins that buy the items of a collection, by identifier. */
interface CollectionRecord {
  readonly collection_coins?: Readonly<Record<string, CoinProductRecord>>;
}

declare module '@/core/container/Token' {
  interface Bound {
    EconomyStore: EconomyStore;
  }
}
