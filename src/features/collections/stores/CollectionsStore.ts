import { action, compareShallow, computed, observable, observableRef, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { list, mapAsArray, object, raw, serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { DateUtils } from '@/core/time/DateUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { CoinProductModel } from '@/features/economy';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import { CollectionModel, copiedCollections } from '../models/CollectionModel';
import type { CollectionIds, CollectionPayload } from '../models/CollectionRecord';
import { ExcessTokenRewardsConfigModel } from '../models/excessTokens';
import { trackCollectionsSessionStat } from '../taxonomy/trackCollectionsSessionStat';
import { CoinExchanges } from './CoinExchanges';
import { CollectionPayloads, setTilesetPreviews } from './CollectionPayloads';
import { CollectionUnlocks } from './CollectionUnlocks';
import { sendCollectionsInboxMessage } from './collectionsMessage';
import { debugCollections } from './debugCollections';
import { ExcessTokenOffers } from './ExcessTokenOffers';
import { collectionsOf, thingsUnlockedElsewhere } from './thingsUnlockedElsewhere';

/** The most that one request asks for. */
export const kFetchCollectionItemLimit = 10;

/** In milliseconds. By then this device's own unlock has its answer. */
const kUntilAnswered = 3 * kSecondInMillis;

const newestFirst = (a: CollectionModel, b: CollectionModel): number => b.started_at - a.started_at;

/** The player's collections, and how far they are in each. */
export class CollectionsStore extends InjectableBase {
  @serialisable(mapAsArray(object(CollectionModel), 'id'), { serverCopy: copiedCollections })
  readonly collections = observable.map<string, CollectionModel>([], { deep: false });
  /** For developers. */
  readonly invalidCollections = observable.array<CollectionModel>([], { deep: false });
  /** Those that the server has told of, and whose data made no sense or was left out. */
  @serialisable(list(raw()), { serverCopy: true }) @observableRef accessor unreadableIds: readonly string[] = [];
  /** The server's time: what has changed until then is here, or unreadable. */
  @serialisable(undefined, { serverCopy: 'proof' }) @observable accessor collectionsLastUpdatedInSecs: number | null =
    null;
  /** The version of the app that was told so. Another one may show what this one had to leave out. */
  @serialisable() @observable accessor lastUpdatedVersion = '';
  @serialisable() @observable accessor lastSessionRecordedTimestamp: number | null = null;
  @serialisable(object(ExcessTokenRewardsConfigModel), { serverCopy: true })
  @observableRef
  accessor excessTokensRewardsConfig = new ExcessTokenRewardsConfigModel();
  /** Whether all that has changed is here. */
  readonly changes = new Told({
    ask: () => this.fetchChanges(),
    isWanted: () => this.enabled,
    onFailure: error => this.loggingService.error('CollectionsStore fetchCollectionIds', error),
  });

  private readonly payloads = new CollectionPayloads(this);
  private readonly unlocks = new CollectionUnlocks(this);
  readonly unlockItem = this.unlocks.unlockItem;
  readonly handleItemUnlockResponse = this.unlocks.handleItemUnlockResponse;

  private readonly exchanges = new CoinExchanges(this);
  readonly exchangeTokens = this.exchanges.exchangeTokens;
  readonly expireTokens = this.exchanges.expireTokens;

  private readonly offers = new ExcessTokenOffers(this);
  readonly getExcessTokenRewards = this.offers.getExcessTokenRewards;
  readonly fetchExcessTokensRewardsConfig = this.offers.fetchRates;
  readonly selectRewardThreshold = this.offers.selectRewardThreshold;
  readonly selectTokenReward = this.offers.selectTokenReward;

  readonly sendCollectionsInboxMessage = sendCollectionsInboxMessage;
  readonly addMockCollectionFromDebug = debugCollections.addMockCollectionFromDebug;
  readonly debugSetAllItemStatus = debugCollections.debugSetAllItemStatus;
  readonly debugSetCollectionActive = debugCollections.debugSetCollectionActive;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly collectionService = inject(ServiceTypes.Collection),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userService = inject(ServiceTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.Collections);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this, { economyStore: this.economyStore });
    runInAction(() => this.collections.forEach(this.payloads.welcomeBack));
    this.markInitialized();
    this.follow('language', LocUtils.getCurrentLocaleCode, () =>
      runInAction(() => this.collections.forEach(setTilesetPreviews)),
    );
    this.follow(
      'init',
      () => this.enabled,
      isOn => (isOn ? this.registerListeners() : this.deregisterListeners()),
    );
    const playerId = () => (this.enabled ? this.userStore.loggedInUser?.id : undefined);
    this.follow('player', playerId, id => id && this.beginSession());
    // Goods come with the inventory's messages; that they were unlocked, collections have to be asked for.
    const askAgain = (things: string) => things && void this.fetchCollectionDataForIds(collectionsOf(things));
    this.follow('unlockedElsewhere', () => thingsUnlockedElsewhere(this.activeCollections.values()), askAgain, {
      delay: kUntilAnswered,
    });
    this.follow(
      'initExcessTokensRewards',
      () => this.excessTokensEnabled && playerId() && this.optimization.getVariable('excess_tokens_rewards_config_url'),
      address => address && void this.fetchExcessTokensRewardsConfig(),
    );
  }

  override forgetPlayer(): void {
    this.unlocks.forgetPlayer();
    this.exchanges.forgetPlayer();
    this.invalidCollections.clear();
    this.payloads.forgetPlayer();
    this.changes.forget();
  }

  private beginSession(): void {
    void this.fetchCollectionIds();
    const { lastSessionRecordedTimestamp: last } = this;
    if (last && DateUtils.isToday(new Date(last))) return;
    runInAction(() => (this.lastSessionRecordedTimestamp = TimeUtils.serverTime));
    trackCollectionsSessionStat(this);
  }

  private readonly handleWarmLaunch = (): void => {
    this.resetAllCollectionsFetchedStatus();
    void this.fetchCollectionIds();
  };

  private registerListeners(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.handleWarmLaunch);
    this.eventEmitterService.addListener(PyxoEvent.GetCollectionData, this.handleCollectionDataFetch);
  }

  private deregisterListeners(): void {
    this.eventEmitterService.removeListener(AppLifeCycleEvent.WarmLaunch, this.handleWarmLaunch);
    this.eventEmitterService.removeListener(PyxoEvent.GetCollectionData, this.handleCollectionDataFetch);
  }

  // What is on

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.Collections);
  }
  get enabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('enabled'));
  }
  get excessTokensEnabled(): boolean {
    return this.enabled && Boolean(this.optimization.getVariable('excess_tokens_enabled'));
  }
  get isCollectionUnlockPriorityEnabled(): boolean {
    return this.enabled && Boolean(this.optimization.getVariable('unlock_priority_enabled'));
  }
  get tokensAnimationEnabled(): boolean {
    return this.enabled && Boolean(this.optimization.getVariable('tokens_animation_enabled'));
  }

  // Which collections there are

  get allCollections(): ReadonlyMap<string, CollectionModel> {
    return this.collections;
  }
  @computed get activeCollections(): ReadonlyMap<string, CollectionModel> {
    return new Map([...this.collections].filter(([, { isActive }]) => isActive));
  }
  @computed get expiredCollections(): readonly CollectionModel[] {
    return [...this.collections.values()].filter(({ hasStarted, isActive }) => hasStarted && !isActive);
  }
  /** Whether any collection has given something, on whatever device. */
  @computed get hasUnlockedSomething(): boolean {
    return [...this.collections.values()].some(({ capstoneUnlockProgress }) => capstoneUnlockProgress > 0);
  }
  get hasActiveCollection(): boolean {
    return this.activeCollections.size > 0;
  }
  @computed get activeCollectionsItems(): readonly CollectionItemModel[] {
    return [...this.activeCollections.values()].flatMap(({ items }) => items);
  }

  /** Those that run before those that are over, each the newest first. */
  @computed({ equals: compareShallow }) get collectionsToDisplay(): readonly CollectionModel[] {
    const running = [...this.activeCollections.values()].toSorted(newestFirst);
    return [...running, ...this.expiredCollections.filter(this.shouldShowExpiredCollection).toSorted(newestFirst)];
  }
  get numberOfAvailableCollections(): number {
    return this.collectionsToDisplay.length;
  }
  @computed get numberOfUnviewedCollections(): number {
    return this.collectionsToDisplay.filter(({ hasBeenViewed }) => !hasBeenViewed).length;
  }
  get validationResults(): readonly CollectionModel[] {
    return this.invalidCollections;
  }

  /** The player has something from it, or coins left. */
  readonly shouldShowExpiredCollection = (collection: CollectionModel): boolean =>
    !collection.hideExpired &&
    (collection.capstoneUnlockProgress > 0 || this.collectionCoinBalance(collection.collection_coins[0]) > 0);

  getCollectionById(id: string): CollectionModel | undefined {
    return this.collections.get(id);
  }

  readonly collectionCoinBalance = (coin: Pick<CoinProductModel, 'product_identifier'> | undefined): number =>
    coin && !this.exchanges.isGivenUp(coin.product_identifier)
      ? (this.economyStore.inventoryItemMap.get(coin.product_identifier)?.uses ?? 0)
      : 0;

  // From the server

  /** Has the server tell which collections have changed, once an hour or with `force` in any case. Never fails. */
  async fetchCollectionIds(force = false): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    void this.payloads.fetchUnreadable();
    const interval = force ? 0 : this.configStore.getNumber('CollectionIdsDataFreshnessIntervalInSec');
    const { lastUpdate } = this;
    const isFresh = lastUpdate !== null && TimeUtils.serverTime / kSecondInMillis - lastUpdate < interval;
    if (isFresh) this.changes.take();
    else await this.changes.refresh();
  }

  /** Nothing where all are needed: another version of the app may show what the last one had to leave out. */
  private get lastUpdate(): number | null {
    const isSameApp = this.lastUpdatedVersion === AppInfoService.hubixBundleVersion();
    const hasHeard = this.collections.size + this.unreadableIds.length > 0;
    return hasHeard && isSameApp ? this.collectionsLastUpdatedInSecs : null;
  }

  /** Fails where some of the data has not come. */
  private async fetchChanges(): Promise<void> {
    const askedAt = Date.now();
    const isSamePlayer = samePlayer();
    // Where some of the data has not come, the very same request has to go out again: freshness is told above alone.
    const ids = await this.collectionService.fetchCollectionIds(0, this.lastUpdate);
    this.payloads.awaitChanged(ids);
    if (!(await this.fetchCollectionDataForIds(ids))) throw new Error('Some collections have not come');
    if (!isSamePlayer()) return;
    runInAction(() => {
      this.payloads.keepLeftOut();
      this.collectionsLastUpdatedInSecs = (askedAt + TimeUtils.clientServerOffset) / kSecondInMillis;
      this.lastUpdatedVersion = AppInfoService.hubixBundleVersion();
    });
  }

  /** False when some of the data has not come. Never fails. */
  async fetchCollectionDataForIds(ids: CollectionIds): Promise<boolean> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const runs = Array.from({ length: Math.ceil(ids.length / kFetchCollectionItemLimit) }, (_, index) =>
      ids.slice(index * kFetchCollectionItemLimit, (index + 1) * kFetchCollectionItemLimit),
    );
    try {
      await Promise.all(runs.map(collection_ids => this.userService.fetchCollectionData({ collection_ids })));
      return true;
    } catch (error) {
      this.loggingService.error('CollectionsStore fetchCollectionDataForIds', error);
      return false;
    }
  }

  /** What the inventory shows may have changed on another device. */
  async fetchActiveCollectionsCurrentSessionData(): Promise<void> {
    if (!this.enabled) return;
    const old = [...this.activeCollections.values()].filter(each => !each.wasDataFetchedThisSession);
    if (old.length > 0) await this.fetchCollectionDataForIds(old.map(({ id }) => Number(id)));
  }

  readonly handleCollectionDataFetch = action((payload: CollectionPayload | null | undefined): void => {
    if (payload) this.payloads.merge(payload);
  });

  readonly resetAllCollectionsFetchedStatus = action((): void =>
    this.collections.forEach(collection => collection.resetSessionDataFetched()),
  );

  @action clearCollections(): void {
    this.collectionsLastUpdatedInSecs = null;
    this.unreadableIds = [];
    this.collections.clear();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CollectionsStore: CollectionsStore;
  }
}
