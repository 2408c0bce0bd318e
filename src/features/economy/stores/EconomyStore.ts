import { observable, observableRef } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { Told } from '@/core/life-cycle/Told';
import { date, list, map, mapAsArray, object, raw, serialisable, set } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { ClaimableItemModel } from '../models/ClaimableItemModel';
import type { CoinProductModel } from '../models/CoinProductModel';
import type { UseParameters, VaryingRewards } from '../models/economyAnswers';
import { InventoryItemModel } from '../models/InventoryItemModel';
import type { PackageModel } from '../models/PackageModel';
import { Catalogue, filterForProductTypeFromPackage } from './Catalogue';
import { CatalogueFeed } from './CatalogueFeed';
import { checkedRewards } from './checkedRewards';
import { EconomyEvents } from './EconomyEvents';
import { registerEconomyRules } from './economyRules';
import { InventoryRecords } from './InventoryRecords';
import { isItemExpired } from './isRunning';
import { ItemUses } from './ItemUses';
import { NoAds } from './NoAds';
import { PackageGrants } from './PackageGrants';
import { type OpenOrder, PackageOrders } from './PackageOrders';
import { PackagePurchases } from './PackagePurchases';
import { ProductKinds } from './ProductKinds';
import { Purse } from './Purse';
import { reportHoldings } from './reportHoldings';
import { RewardClaims } from './RewardClaims';
import { shareWithNative } from './shareWithNative';
import { UnseenRewards } from './UnseenRewards';
import { WaitingRewards } from './WaitingRewards';

/** What players own, earn and spend, and what there is to have. The store holds it, and its parts change it. */
export class EconomyStore extends InjectableBase {
  @serialisable(undefined, { serverCopy: true }) @observable accessor coinBalance = 0;
  /** False until the server has told it for the first time. */
  @serialisable(undefined, { serverCopy: 'proof' }) @observable accessor isBalanceKnown = false;
  /** By product. Tile sets have no item: their progress is the tile store's. */
  @serialisable(mapAsArray(object(InventoryItemModel), 'product_identifier'), { serverCopy: true })
  readonly inventoryItemMap = observable.map<string, InventoryItemModel>([], { deep: false });
  /** Rewards that wait. */
  @serialisable(mapAsArray(object(ClaimableItemModel), 'id'), { serverCopy: true })
  readonly claimableItemMap = observable.map<number, ClaimableItemModel>([], { deep: false });
  /** Claimed ones whose contents the player has not seen. */
  @serialisable(mapAsArray(object(ClaimableItemModel), 'id'))
  readonly unseenRewardMap = observable.map<number, ClaimableItemModel>([], { deep: false });
  /** What the board has used without a network, oldest first. */
  @serialisable(list(raw()))
  readonly pendingInventoryUseRequests = observable.array<UseParameters>([], { deep: false });
  /** By the text that was sent. */
  @serialisable(map(raw())) readonly openOrders = observable.map<string, OpenOrder>([], { deep: false });
  /** Coins of the collections that the server has told. */
  @serialisable(set()) readonly collectionCoinIds = observable.set<string>();
  /** When analytics last heard of all that the player holds. */
  @serialisable(date()) @observableRef accessor lastTallyoCallDate: Date | null = null;

  /** All that there is to have. `CatalogueFeed` keeps both on the device. */
  readonly productMap = observable.map<string, CoinProductModel>([], { deep: false });
  readonly packageMap = observable.map<string, PackageModel>([], { deep: false });
  /** True once the server has told its packages in this launch. */
  @observable accessor packagesValidated = false;
  /** What the player has, as the server knows it in this launch. It is kept above; what lets players pay waits for it. */
  readonly inventory = new Told({
    ask: () => this.records.learn(),
    isWanted: () => this.userStore.loggedInUser !== null,
  });

  readonly catalogue = new Catalogue(this);
  readonly catalogueFeed = new CatalogueFeed(this);
  readonly kinds = new ProductKinds(this);
  readonly purse = new Purse(this);
  readonly noAds = new NoAds(this);
  readonly records = new InventoryRecords(this);
  readonly itemUses = new ItemUses(this);
  readonly packageOrders = new PackageOrders(this);
  readonly purchases = new PackagePurchases(this);
  readonly grants = new PackageGrants(this);
  readonly unseenRewards = new UnseenRewards(this);
  readonly rewards = new WaitingRewards(this);
  readonly rewardClaims = new RewardClaims(this);
  readonly events = new EconomyEvents(this);

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyService = inject(ServiceTypes.Economy),
    private readonly rulesService = inject(ServiceTypes.Rules),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.Economy);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.events.listen();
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
    this.records.awaitEndOfDealings();
    shareWithNative(this);
    this.keepUpToDate();
    reportHoldings(this);
    // The answer to the launch's request for games holds the inventory. It may have come before this store could hear
    // it.
    if (this.userStore.loggedInUser && !this.hasFetchedInventorySinceColdLaunch) this.refreshInventory();
  }

  private keepUpToDate(): void {
    const { appLifeCycleStore, connectivityStore, userStore } = this;
    const start = (name: string, read: () => unknown, act: () => unknown) =>
      this.follow(name, read, isDue => isDue && void act());
    const onlinePlayer = () => connectivityStore.isOnline && userStore.loggedInUser?.id;
    start('flushPendingInventoryUseRequests', onlinePlayer, this.itemUses.flushPendingInventoryUseRequests);
    // After the first screen: until then a launch has better things to do.
    const reader = () =>
      !appLifeCycleStore.isColdLaunching && onlinePlayer() && LocUtils.getCurrentLocaleCode() + onlinePlayer();
    start('fetchPackages', reader, () => this.catalogueFeed.packages.refresh());
    const activeReader = () => appLifeCycleStore.appState === ApplicationState.Active && reader();
    start('fetchCoinProducts', activeReader, () => this.fetchCoinProducts());
  }

  override forgetPlayer(): void {
    this.packageMap.clear();
    this.productMap.clear();
    this.packagesValidated = false;
    this.inventory.forget();
    this.catalogueFeed.forgetPlayer();
    this.records.forgetPlayer();
    this.unseenRewards.forgetPlayer();
  }

  // What there is to have

  readonly getPackageModel = this.catalogue.getPackageModel;
  readonly updatePackage = this.catalogue.updatePackage;
  readonly updatePackageProperties = this.catalogue.updatePackageProperties;
  readonly markPackagesAsSeen = this.catalogue.markPackagesAsSeen;
  readonly unmarkPackagesAsSeen = this.catalogue.unmarkPackagesAsSeen;
  readonly isPackageOnCooldown = this.catalogue.isPackageOnCooldown;
  readonly getOrAddCoinProduct = this.catalogue.getOrAddCoinProduct;
  readonly updateCoinProduct = this.catalogue.updateCoinProduct;
  static readonly filterForProductTypeFromPackage = filterForProductTypeFromPackage;

  /** Whether there are coin packs to offer. */
  get isReadyForIAP(): boolean {
    return this.catalogue.isReadyForIAP;
  }
  get whenPackagesValidated(): Promise<void> {
    return this.catalogue.whenPackagesValidated;
  }

  /**
   * Answers what has changed, or nothing when that was asked just before or cannot be told. With `force` the server is asked
   * in any case. Never fails.
   */
  readonly fetchPackages = this.catalogueFeed.fetchPackages;
  /** Asks until they are here, and settles after the first attempt. Never fails. */
  readonly fetchCoinProducts = this.catalogueFeed.fetchCoinProducts;
  /** Learns which packages the player has bought or been given on any device. Never fails. */
  readonly learnPurchases = this.catalogueFeed.syncPurchaseState;

  // The kinds of products

  readonly coinProductTypeValues = this.kinds.coinProductTypeValues;
  readonly isProductSupported = this.kinds.isProductSupported;
  readonly isProductCoinType = this.kinds.isProductCoinType;
  readonly isProductCustomTile = this.kinds.isProductCustomTile;
  readonly isProductCustomProfileFrame = this.kinds.isProductCustomProfileFrame;
  readonly isProductSticker = this.kinds.isProductSticker;
  readonly isProductPowerup = this.kinds.isProductPowerup;
  readonly isProductGuildsDailyPuzzlePowerup = this.kinds.isProductGuildsDailyPuzzlePowerup;
  readonly isProductGuildsCoin = this.kinds.isProductGuildsCoin;
  readonly isProductQuickPlayEventsEnergy = this.kinds.isProductQuickPlayEventsEnergy;
  readonly isProductSoloChallengeTicket = this.kinds.isProductSoloChallengeTicket;
  readonly isProductEnergy = this.kinds.isProductEnergy;
  readonly isProductPersonalPointsDoober = this.kinds.isProductPersonalPointsDoober;
  readonly isProductCollectionCoin = this.kinds.isProductCollectionCoin;
  readonly isProductSeasonPassPremium = this.kinds.isProductSeasonPassPremium;
  readonly isProductNoAds = this.kinds.isProductNoAds;
  readonly isProductCooldown = this.kinds.isProductCooldown;
  readonly getPowerupProductIdentifier = this.kinds.getPowerupProductIdentifier;

  // What the player has. The server's records bring it; call `refreshInventory` when the server may know better.

  readonly hasProduct = this.purse.hasProduct;
  readonly updateCoinBalance = this.purse.updateCoinBalance;
  readonly takeCoinsLeft = this.purse.takeCoinsLeft;
  readonly incrementCoinBalance = this.purse.incrementCoinBalance;
  readonly syncCoins = this.purse.syncCoins;
  /** Sets how much the player holds of a currency other than coins. */
  readonly updateBalance = this.purse.updateBalance;
  readonly updateSoloChallengeTokens = this.purse.updateSoloChallengeTokens;
  readonly updateFromCasualGameUsePowerup = this.purse.updateFromCasualGameUsePowerup;
  readonly updateFromDailyLoginBonus = this.events.updateFromDailyLoginBonus;
  /** Takes a piece off; false when there is none. */
  readonly locallyDecrementInventoryItem = this.purse.locallyDecrementInventoryItem;
  static readonly isItemExpired = isItemExpired;

  get coinCap(): number {
    return this.purse.coinCap;
  }
  /** The board's power-ups, also those of which none is left. */
  get powerupInventory(): readonly InventoryItemModel[] {
    return this.purse.powerupInventory;
  }

  /** True as well until the player's inventory is known. */
  get hasNoAds(): boolean {
    return this.noAds.hasNoAds;
  }
  get hasNoBannerAds(): boolean {
    return this.noAds.hasNoBannerAds;
  }
  get hasPermanentNoAds(): boolean {
    return this.noAds.hasPermanentNoAds;
  }

  /** Has the server tell all that the player holds, now or when nothing changes hands any more. */
  readonly refreshInventory = this.records.refreshInventory;
  /** What there is once may have been bought on another device: see `whenCaughtUp`. */
  readonly catchUp = this.records.catchUp;
  /** Never fails; the answer is applied by then. */
  readonly fetchCurrentUserInventory = this.records.fetchCurrentUserInventory;
  /** The server has told in this launch what the player has. */
  get hasFetchedInventorySinceColdLaunch(): boolean {
    return this.inventory.isKnown;
  }
  /** Whether the server is still to tell what the last change has brought. */
  get isRecordDue(): boolean {
    return this.records.isRecordDue;
  }

  // What players buy, are given, claim and use

  /**
   * Buys a package with coins, or with money where it has a price. `metadata` is the receipt if that was paid before.
   * Fails with the server's refusal: of a price that has changed, too. By then the package has the new one. Callers check
   * first whether there are coins enough, and tell the player what went wrong.
   */
  readonly purchasePackage = this.purchases.purchasePackage;
  /** Has the server give a package to the player. Fails when it does not. */
  readonly grantPackage = this.grants.grantPackage;
  /** Claims waiting rewards. In batches a failed one is left out; all at once, a failure reaches the caller. */
  readonly claimClaimableInventoryItems = this.rewardClaims.claimClaimableInventoryItems;
  /** Claims rewards that may raise the player's level. */
  readonly extendedClaimClaimableInventoryItems = this.rewardClaims.extendedClaimClaimableInventoryItems;
  /** Spends an item. False when nothing was used. */
  readonly useInventoryItem = this.itemUses.useInventoryItem;

  /**
   * For requests of other features that change coins or goods. Until the answer is here the server's records wait, and
   * afterwards the server says what the player has: also where the answer got lost.
   */
  deal<Answer>(request: () => Promise<Answer>): Promise<Answer> {
    return this.economyService.deal(request);
  }

  /** The coins for the next rewarded videos, or null where there are none to promise. */
  async fetchVaryingW2ERewardsInfo(): Promise<VaryingRewards | null> {
    return checkedRewards(await this.economyService.fetchVaryingW2ERewardsInfo(), this.loggingService);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EconomyStore: EconomyStore;
  }
}
