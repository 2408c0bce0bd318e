import { computed, observable, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import { serialisable } from '@/core/model';
import { kDefaultTilesetId } from '@/features/board';
import {
  CustomTilesCompletedEvent,
  type ClaimAnswer,
  type CoinProductType,
  type PurchaseAnswer,
} from '@/features/economy';
import type { TileStyle } from '@/ui/controls/LetterTile';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import type { ICustomTilesFetchCurrentUserDataResponse } from '../services/CustomTilesService';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { ChosenTilesets } from './ChosenTilesets';
import type { ReceivedProducts } from './EarnedTilesets';

type Purchase = ReceivedProducts & {
  readonly product_identifier: string;
  readonly product_type: CoinProductType;
  readonly quantity: number;
};

const claimedProducts = (answer: ClaimAnswer): readonly string[] =>
  Object.values(answer)
    .flat()
    .flatMap(entry => Object.keys(entry?.data?.coin_products ?? entry?.package ?? {}));

/** How tiles look: the sets that there are, those that the player earns, and the one that they play with. */
export class CustomTilesStore extends ChosenTilesets {
  /** -1 until the first count. */
  @serialisable() @observable accessor previousTopOffBadgeCount = -1;
  @serialisable() @observable accessor hasShownTopOffTutorialTooltip = false;

  private fetching: Promise<void> | undefined;
  private fetchingAgain: Promise<void> | undefined;
  private hasFailed = false;
  private isCatchingUp = false;
  /** How many choices the server had when the running request went out; -1 while one was on its way. */
  private choicesAtFetch = 0;

  constructor(
    protected readonly customTilesService = inject(ServiceTypes.CustomTiles),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly imageCacheService = inject(ServiceTypes.ImageCache),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.CustomTiles);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const listeners: Readonly<Record<string, (payload: never) => unknown>> = {
      [HybridAppEvents.ProfileUpdated]: () => this.fetchUserData(true),
      [HybridAppEvents.SetActiveTileset]: this.equipTileset,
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
      [CustomTilesCompletedEvent]: (tilesetId: string) => this.announced.has(tilesetId) || this.fetchUserData(true),
    };
    for (const [event, listener] of Object.entries(listeners)) this.eventEmitterService.addListener(event, listener);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('loggedIn', () => this.userStore.loggedInUser !== null, this.handlePlayer);
    const count = () => (this.userStore.loggedInUser ? this.numTilesetsToBadgeForTopOffability : undefined);
    this.follow('topOffBadgingUpdate', count, this.updateTopOffBadging);
  }

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.fetching = undefined;
    this.fetchingAgain = undefined;
    this.hasFailed = false;
    this.isCatchingUp = false;
    this.choicesAtFetch = 0;
  }

  private readonly handlePlayer = (isHere: boolean): void => {
    if (isHere) void this.beginSession();
  };

  private async beginSession(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    await Promise.all([this.fetchStaticData(), this.fetchUserData()]);
    if (isSamePlayer()) TilesTaxonomy.trackSessionStart();
  }

  // Gates

  private get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.CustomTiles);
  }

  get isFeatureEnabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('enabled'));
  }

  /** The player may choose a set for each game. */
  get isCustomTilesPerGameEnabled(): boolean {
    return this.isFeatureEnabled && Boolean(this.optimization.getVariable('per_game_enabled'));
  }

  /** Sets that are begun can be filled up with coins. */
  get isTileTopOffEnabled(): boolean {
    return this.isFeatureEnabled && Boolean(this.optimization.getVariable('top_off_enabled'));
  }

  /** How words in the app show a set: nothing for the usual tiles, which all are where the player wants no others. */
  getStyle(tilesetId: string): TileStyle | undefined {
    const tileset = this.isDisplayEnabled ? this.staticData.get(tilesetId) : undefined;
    return (
      tileset && {
        picture: this.getTilesetImageURL(tilesetId),
        letterColour: tileset.text_color,
        plainColour: tileset.plainColour,
      }
    );
  }

  // From the server

  async fetchStaticData(force = false): Promise<void> {
    const key = force ? 'CustomTilesStaticForceFreshnessIntervalInSec' : 'CustomTilesStaticFreshnessIntervalInSec';
    try {
      await this.customTilesService.fetchStaticData(this.configStore.getNumber(key));
    } catch (error) {
      this.loggingService.error('CustomTilesStore fetchStaticData', error);
    }
  }

  /**
   * Settles when what the player has is here; never fails. With `force` the server is asked anew after a running request,
   * which may have left before something changed. Calls that wait share one request.
   */
  fetchUserData(force = false): Promise<void> {
    if (!this.fetching) return (this.fetching = this.fetchOnce());
    if (!force) return this.fetching;
    const again = (this.fetchingAgain ??= this.fetching.then(() => {
      if (this.fetchingAgain !== again) return undefined;
      this.fetchingAgain = undefined;
      return this.fetchUserData();
    }));
    return again;
  }

  /** Waits for what is on its way, without asking anew. */
  async whenUserDataSettled(): Promise<void> {
    await (this.fetchingAgain ?? this.fetching);
  }

  private async fetchOnce(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    this.choicesAtFetch = this.openSaves > 0 ? -1 : this.choiceCount;
    try {
      await this.customTilesService.fetchUserData();
      await this.whenInitialized;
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
    const isSamePlayer = this.localStorageService.samePlayer();
    const fetch = async () => {
      await this.fetchUserData();
      if (this.hasFailed) throw new Error('The player’s tiles have not come');
    };
    await insist(fetch, { isWanted: () => isSamePlayer() && this.hasFailed, onFailure: () => {} });
    if (isSamePlayer()) this.isCatchingUp = false;
  }

  private readonly handleUserData = async (response: ICustomTilesFetchCurrentUserDataResponse): Promise<void> => {
    const isSamePlayer = this.localStorageService.samePlayer();
    const hasChosenSince = this.choicesAtFetch !== this.choiceCount;
    if (!this.initialized) await this.whenInitialized;
    if (!isSamePlayer()) return;
    const completed = runInAction(() => {
      if (!hasChosenSince) {
        this.confirm(response);
        this.inventory.update(response);
      }
      return this.takeRecords(response.tileset_inventory);
    });
    for (const tilesetId of completed) this.eventEmitterService.emit(CustomTilesCompletedEvent, tilesetId);
  };

  private receiveProducts(products: ReceivedProducts['package_products']): void {
    if (this.receive(products)) void this.fetchUserData(true);
  }

  /** Purchases and claims name products alone: the server knows what has become of the set. */
  private askAfterPaint(productIds: readonly string[] = []): void {
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    if (productIds.some(productId => economyStore.isProductCustomTile(productId))) void this.fetchUserData(true);
  }

  // Filling sets up with coins

  private priceOf(tilesetId: string): number {
    return this.getPaintRemainingForTileset(tilesetId) * this.configStore.getNumber('CustomTilesPaintPrice');
  }

  getTopOffPriceForTileset(tilesetId: string): number {
    return this.priceOf(tilesetId);
  }

  getTileDesperateBuyPriceForTileset(tilesetId: string): number {
    return this.priceOf(tilesetId);
  }

  /** Begun, and not of an event that is over. */
  canTopOffTileset({ tileset_id }: Pick<CustomTileUserDataModel, 'tileset_id'>): boolean {
    const tileset = this.staticData.get(tileset_id);
    const isOver = Boolean(tileset?.expires_at) && tileset!.isExpired;
    const isBegun = this.inProgressTilesets.some(record => record.tileset_id === tileset_id);
    return this.isTileTopOffEnabled && tileset !== undefined && !isOver && isBegun;
  }

  @computed private get topOffTilesets(): readonly CustomTileUserDataModel[] {
    return this.inProgressTilesets.filter(record => this.canTopOffTileset(record));
  }

  @computed get numTilesetsToBadgeForTopOffability(): number {
    return this.topOffTilesets.filter(({ hasSeenTopOff }) => !hasSeenTopOff).length;
  }

  acknowledgeAllTopOffs(): void {
    runInAction(() => {
      for (const record of this.topOffTilesets) record.hasSeenTopOff = true;
    });
  }

  private readonly updateTopOffBadging = (count: number | undefined): void => {
    if (count === undefined) return;
    const last = this.previousTopOffBadgeCount;
    if (this.isTileTopOffEnabled && last < 0) TilesTaxonomy.trackTopOffBadging(this.topOffTilesets.length, count);
    else if (this.isTileTopOffEnabled && count > last) TilesTaxonomy.trackNewTopOffAvailable();
    runInAction(() => (this.previousTopOffBadgeCount = count));
  };

  // What the player has seen

  /** Sets that are new in the inventory. */
  @computed get tilesBadgeCount(): number {
    const isNew = ({ acknowledged, tileset_id }: CustomTileUserDataModel) =>
      !acknowledged && tileset_id !== kDefaultTilesetId;
    return this.isFeatureEnabled ? this.ownedTilesets.filter(isNew).length : 0;
  }

  /** With those that the player has just begun. */
  @computed get inventoryBadgeCount(): number {
    const begun = this.isFeatureEnabled ? this.inProgressTilesets : [];
    return this.tilesBadgeCount + begun.filter(({ acknowledged }) => !acknowledged).length;
  }

  acknowledgeTilesetWithId = (tilesetId: string): void => this.acknowledge([tilesetId], true);
  unAcknowledgeTilesetWithId = (tilesetId: string): void => this.acknowledge([tilesetId], false);
  acknowledgeAllTilesets = (): void => this.acknowledge([...this.allTilesetUserDataMap.keys()], true);
  /** For developers. */
  unAcknowledgeAllTilesets = (): void => this.acknowledge([...this.allTilesetUserDataMap.keys()], false);

  private acknowledge(tilesetIds: readonly string[], hasSeen: boolean): void {
    runInAction(() => {
      for (const tilesetId of tilesetIds) {
        const record = this.getUserDataForTileset(tilesetId);
        if (record) record.acknowledged = hasSeen;
      }
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CustomTilesStore: CustomTilesStore;
  }
}
