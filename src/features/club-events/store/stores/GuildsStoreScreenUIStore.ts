import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { kGuildsCoin } from '@/core/catalogue/productIds';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { raw, serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { GuildsMainTab } from '@/features/clubs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { isItemOwned, purseFor } from '../models/itemKinds';
import { leagueOfKey, type StoreItem, type StoreSection } from '../models/storeItems';
import { productName } from '../models/productName';
import { InventoryVisit } from './InventoryVisit';
import { Purchases } from './Purchases';

interface SharedState {
  readonly hasBeenGrantedFreeCoins: boolean;
  readonly hasSeenGuildsStoreFTUE: boolean;
  readonly previousPurchasableItems: readonly unknown[];
  readonly previousPurchasableItemsLength: number;
}

/** What the player can buy in their club's store, and what they have seen of it. */
export class GuildsStoreScreenUIStore extends InjectableBase {
  // The same on all of the player's devices.
  @serialisable() @observable accessor hasSeenGuildsStoreFTUE = false;
  @serialisable() @observable accessor hasBeenGrantedFreeCoins = false;
  /** How much there was to buy when the player last looked. */
  @serialisable() @observable accessor previousPurchasableItemsLength = 0;
  /** Older versions kept the things themselves. */
  @serialisable(raw()) @observableRef accessor previousPurchasableItems: readonly unknown[] = [];

  /** The store introduces itself: nothing else comes in between. */
  @observable accessor isIntroducing = false;

  private readonly purchases = new Purchases(this);
  readonly onGuildsItemPurchasePress = this.purchases.press;
  readonly purchaseCoinProduct = this.purchases.purchaseCoinProduct;
  readonly handlePurchaseSuccess = this.purchases.handlePurchaseSuccess;
  private readonly inventoryVisit = new InventoryVisit();
  readonly navigateToInventoryScreen = this.inventoryVisit.begin;
  readonly hasProduct = isItemOwned;
  readonly productName = productName;

  constructor(
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.GuildsStoreScreen);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const { length } = this.previousPurchasableItems;
    if (length === 0) return;
    runInAction(() => {
      this.previousPurchasableItemsLength = length;
      this.previousPurchasableItems = [];
    });
  }

  override forgetPlayer(): void {
    this.purchases.forgetPlayer();
    this.inventoryVisit.forgetPlayer();
    runInAction(() => (this.isIntroducing = false));
  }

  // What there is

  private get sections(): readonly StoreSection[] {
    return DependencyContainer.find(DomainStoreTypes.GuildsStore)?.guildItemsData ?? [];
  }
  get shouldShowStore(): boolean {
    return this.leaderboardStore.isEnabled && this.sections.length > 0;
  }
  /** How many club coins the player has. */
  get coinBalance(): number {
    return this.economyStore.inventoryItemMap.get(kGuildsCoin)?.uses ?? 0;
  }
  get shouldShowFTUE(): boolean {
    return !this.hasSeenGuildsStoreFTUE;
  }
  get shouldShowEOWOnStoreScreen(): boolean {
    return !this.shouldShowFTUE && !this.isIntroducing;
  }

  // What can be bought right now

  /** Whether that can be told: before the league, the goods and the balances are here, it would be nothing. */
  get isKnown(): boolean {
    const { hasFetchedInventorySinceColdLaunch, isRecordDue } = this.economyStore;
    const isPurseKnown = hasFetchedInventorySinceColdLaunch && !isRecordDue;
    return (
      this.initialized &&
      areDevicesKnown() &&
      isPurseKnown &&
      this.shouldShowStore &&
      this.leaderboardStore.currentLeague !== undefined
    );
  }

  @computed get currentPurchasableItems(): readonly StoreItem[] {
    const { hasUnlockedLeague } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
    const reached = this.sections.filter(({ title }) => hasUnlockedLeague(title));
    return reached
      .flatMap(({ data }) => data)
      .filter(({ itemData }) => itemData.cost <= purseFor(itemData) && !isItemOwned(itemData));
  }
  get currentPurchasableItemKeys(): readonly string[] {
    return this.currentPurchasableItems.map(({ itemKey }) => itemKey);
  }

  /** All of it, as soon as there is more than there was. */
  get numNewItemsInCurrentPurchasableItems(): number {
    const { length } = this.currentPurchasableItems;
    return length > this.previousPurchasableItemsLength ? length : 0;
  }
  get shouldBadgeStoreTab(): boolean {
    return this.badgeCount > 0;
  }
  get badgeCount(): number {
    return this.numNewItemsInCurrentPurchasableItems + Number(this.shouldShowFTUE);
  }
  /** The player has seen what there is, or is to find all of it new again. */
  @action setPreviousPurchasableItemsLength(isReset = false): void {
    this.previousPurchasableItemsLength = isReset ? 0 : this.currentPurchasableItems.length;
  }

  /** The league at which the store opens: the highest with something to buy, or else the club's own. −1 where that is unknown. */
  get initialScrollIndex(): number {
    const { currentLeague, leagues } = this.leaderboardStore;
    const best = this.shouldBadgeStoreTab ? this.currentPurchasableItems[0]?.league : undefined;
    return leagues.indexOf(best ?? currentLeague ?? '');
  }

  // The way here

  /** Two leagues may sell the same: the first one in the document counts. */
  getLeagueForProductId(productId: string): string | undefined {
    const items = DependencyContainer.find(DomainStoreTypes.GuildsStore)?.guildStoreItemsConfigModel.storeItems ?? [];
    const found = [...items].find(([, { product_identifier }]) => product_identifier === productId);
    return found && leagueOfKey(found[0]);
  }

  navigateToGuildsStoreScreen(league: string): void {
    const storeInitialIndex = this.leaderboardStore.leagues.indexOf(league);
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({
      routeName: NavigationRouteName.Guilds,
      params: { initialTab: GuildsMainTab.Store, storeInitialIndex },
    });
  }

  // The first visit

  @action markGuildsStoreFTUESeen(): void {
    this.hasSeenGuildsStoreFTUE = true;
  }
  @action markGuildsStoreFreeCoinsGranted(): void {
    this.hasBeenGrantedFreeCoins = true;
  }
  /** For developers. */
  @action debugResetSeenGuildsStoreFTUE(): void {
    this.hasSeenGuildsStoreFTUE = false;
    this.hasBeenGrantedFreeCoins = false;
  }

  // On every device

  buildLocalData(): SharedState {
    const { hasBeenGrantedFreeCoins, hasSeenGuildsStoreFTUE, previousPurchasableItemsLength } = this;
    return {
      hasBeenGrantedFreeCoins,
      hasSeenGuildsStoreFTUE,
      previousPurchasableItems: [],
      previousPurchasableItemsLength,
    };
  }
  @action mergeStorageBlobWithLocal(part: Partial<Record<keyof SharedState, unknown>>): void {
    const { hasBeenGrantedFreeCoins: isGranted, hasSeenGuildsStoreFTUE: isSeen } = part;
    const { previousPurchasableItems: items, previousPurchasableItemsLength: length } = part;
    if (typeof isGranted === 'boolean') this.hasBeenGrantedFreeCoins = isGranted;
    if (typeof isSeen === 'boolean') this.hasSeenGuildsStoreFTUE = isSeen;
    if (Array.isArray(items)) this.previousPurchasableItems = items;
    if (typeof length === 'number') this.previousPurchasableItemsLength = length;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsStoreScreenUIStore: GuildsStoreScreenUIStore;
  }
}
