import { computed, type IComputedValue } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { kStoreCoinProductId, kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { loc } from '@/core/text/loc';
import { CoinProductType, type PackageModel } from '@/features/economy';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { kTabOrdering, StoreTabType, tabForTabId } from '../models/StoreTabType';
import '../texts/storeTexts';
import { MiniStores } from './MiniStores';
import { packagePrefixForProductId } from './packagePrefixForProductId';
import { PackageTexts } from './PackageTexts';
import { Purchases } from './Purchases';
import { StoreSections } from './StoreSections';

const kProfileFramePrefix = 'lrm2_profile_frame_';

const holds = (productId: string) => (packageModel: PackageModel) =>
  packageModel.package_products.some(({ product }) => product.product_identifier === productId);

/** The store: what is on sale, and in which tab. Its parts know the rest. */
export class StoreScreenStore extends InjectableBase {
  /** Where the small store has offers, players who lack coins see it at once. */
  readonly isMiniStorePremiumOffersEnabled: boolean = true;

  private readonly validity = new WeakMap<PackageModel, IComputedValue<boolean>>();
  private readonly sections = new StoreSections(this);
  private readonly texts = new PackageTexts(this);
  private readonly purchases = new Purchases(this);
  private readonly miniStores = new MiniStores(this);

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly bundleStore = inject(DomainStoreTypes.Bundles),
    private readonly offersStore = inject(DomainStoreTypes.Offers),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(ScreenStoreTypes.Store);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.InstantBuyRequested, this.handleInstantBuy);
    this.eventEmitterService.addListener(HybridAppEvents.CoinsButtonPressed, () =>
      this.miniStores.showDefaultMinistoreFromGameboard(kStoreCoinProductId, undefined, InventoryBarType.CoinsOnly),
    );
  }

  override forgetPlayer(): void {
    this.purchases.forgetPlayer();
  }

  get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.StoreTabUpdates);
  }

  get isOptimizedStoreEnabled(): boolean {
    return this.experiment.getVariable('enabled');
  }

  get isPowerupSectionEnabled(): boolean {
    return this.experiment.getVariable('powerups_enabled');
  }

  get shouldShowRemovePowerupUI(): boolean {
    return this.experiment.getVariable('remove_powerups_enabled');
  }

  get maxPowerupsToShow(): number {
    return this.experiment.getVariable('max_powerups_to_show');
  }

  get singleListSectionSort(): readonly string[] {
    return this.experiment.getVariable('section_sort');
  }

  // What is on sale

  /** Worked out once for each package, and anew only when something that it depends on changes. */
  isPackageValidForStore(packageModel: PackageModel): boolean {
    let isValid = this.validity.get(packageModel);
    if (!isValid) {
      const name = `StoreScreenStore.isPackageValidForStore_${packageModel.package_identifier}`;
      isValid = computed(() => this.checkPackage(packageModel), { name });
      this.validity.set(packageModel, isValid);
    }
    return isValid.get();
  }

  private checkPackage(packageModel: PackageModel): boolean {
    const { package_identifier: id, package_products, coin_cost = 0, localizedCost } = packageModel;
    const { economyStore } = this;
    const isDeliverable =
      package_products.some(({ quantity }) => quantity > 0) &&
      package_products.every(({ product }) => !product || economyStore.isProductSupported(product.product_identifier));
    if (!isDeliverable || (coin_cost <= 0 && !localizedCost)) return false;
    if (this.isSeasonPassPremium(packageModel) && !this.isSeasonPassOnSale(packageModel)) return false;
    if (id.startsWith(kProfileFramePrefix) && DependencyContainer.find(ScreenStoreTypes.Inventory)?.isV2Enabled)
      return false;
    return this.bundleStore.shouldDisplayPackage(id) && this.offersStore.shouldDisplayPackage(id);
  }

  isSeasonPassPremium({ package_products }: PackageModel): boolean {
    const { economyStore } = this;
    return package_products.some(({ product }) => economyStore.isProductSeasonPassPremium(product.product_identifier));
  }

  /** Only the running season's pass is for sale, to players who lack it. */
  private isSeasonPassOnSale(packageModel: PackageModel): boolean {
    const seasonPass = DependencyContainer.find(DomainStoreTypes.SeasonPass);
    return (
      seasonPass?.isEnabled === true &&
      seasonPass.isActivePremiumPackage(packageModel) &&
      !seasonPass.hasVIPForCurrentSeason
    );
  }

  @computed get storePackages(): readonly PackageModel[] {
    return [...this.economyStore.packageMap.values()].filter(each => this.isPackageValidForStore(each));
  }

  @computed get mainStorePackages(): readonly PackageModel[] {
    if (DependencyContainer.find(DomainStoreTypes.TileBoost)?.showInMainStore) return this.storePackages;
    const isTileBoost = holds(kStoreTileBoostPowerupProductId);
    return this.storePackages.filter(each => !isTileBoost(each));
  }

  isPackageInStore(packageId: string): boolean {
    return this.storePackages.some(({ package_identifier }) => package_identifier === packageId);
  }

  /** False for what the player has already. */
  isPackagePurchasable(packageId: string): boolean {
    const packageModel = this.economyStore.getPackageModel(packageId);
    return this.isPackageInStore(packageId) && !packageModel?.purchased && !this.isPackageOwned(packageModel);
  }

  /** Frames and the like are good for ever: one is enough. */
  isPackageOwned(packageModel: PackageModel | undefined): boolean {
    const products = packageModel?.package_products.map(({ product }) => product) ?? [];
    const isOwned = ({ product_identifier: id, product_type }: (typeof products)[number]) =>
      product_type === CoinProductType.ProfileFrame && this.economyStore.hasProduct(id);
    return products.length > 0 && products.every(isOwned);
  }

  /** For products without a prefix, all packages that hold them. */
  packagesForProduct(productId: string): readonly PackageModel[] {
    const prefix = packagePrefixForProductId(productId);
    const isMeant = prefix
      ? ({ package_identifier }: PackageModel) => package_identifier.includes(prefix)
      : holds(productId);
    return this.storePackages.filter(isMeant);
  }

  // Tabs

  @computed private get packagesByTab(): ReadonlyMap<StoreTabType | undefined, readonly PackageModel[]> {
    return Map.groupBy(this.mainStorePackages, ({ store_tab }) => tabForTabId(store_tab));
  }

  packagesForTab(tab: StoreTabType): readonly PackageModel[] {
    return this.packagesByTab.get(tab) ?? [];
  }

  indexForTab(tab: StoreTabType): number {
    return this.visibleTabs.indexOf(tab);
  }

  subtabIndexForTabId(id: string): number {
    const tab = tabForTabId(id);
    return tab ? this.packageSectionsForTab(tab).findIndex(({ storeSubtabId }) => storeSubtabId === id) : -1;
  }

  @computed get visibleTabs(): readonly StoreTabType[] {
    return kTabOrdering.filter(tab => {
      if (tab !== StoreTabType.Powerups) return this.packagesForTab(tab).length > 0;
      if (this.shouldShowRemovePowerupUI) return true;
      return this.isPowerupSectionEnabled && this.packagesForTab(tab).length > 0;
    });
  }

  // What each package looks like, and where it stands

  readonly nameForPackage = this.texts.nameForPackage;
  readonly descriptionForPackage = this.texts.descriptionForPackage;
  readonly buyButtonTextForPackage = this.texts.buyButtonTextForPackage;
  readonly uriForThumbnail = this.texts.uriForThumbnail;
  readonly getThumbnailSourceFromProduct = this.texts.getThumbnailSourceFromProduct;
  readonly getDescriptionForProduct = this.texts.getDescriptionForProduct;
  readonly getDescriptionForPowerupSubtab = this.texts.getDescriptionForPowerupSubtab;

  readonly packageSectionsForTab = this.sections.packageSectionsForTab;
  /** Where the package stands, as `tabKey` of the store's screen. */
  readonly sectionIdOf = this.sections.sectionIdOf;
  readonly applyIVRAPackageSort = this.sections.applyIVRAPackageSort;
  readonly selectBestOffers = this.sections.selectBestOffers;

  // Buying

  /** Asks the player, pays, and shows what was bought. Answers whether it was. */
  readonly purchasePackage = this.purchases.purchasePackage;
  readonly purchasePackageWithFailureReason = this.purchases.purchasePackageWithFailureReason;
  /** Without looking at the coins first, without a question, and without a word afterwards. */
  readonly purchasePackageDirectly = this.purchases.purchasePackageDirectly;
  /** Whether the coins are enough. If not, the player is told. */
  readonly checkCoinWallet = this.purchases.checkCoinWallet;
  readonly confirmPurchaseWithCoins = this.purchases.confirmPurchaseWithCoins;
  /** For a package whose price has changed since the player has seen it. Says so where the coins are too few for it. */
  readonly confirmNewPrice = this.purchases.confirmNewPrice;
  /** Settles when the player has seen what they have got. */
  readonly showSuccessDialog = this.purchases.showSuccessDialog;

  /** What the price buttons of all small stores do. */
  readonly onBuyButtonPressed = this.miniStores.onBuyButtonPressed;
  readonly handleInstantBuy = this.miniStores.handleInstantBuy;
  /** The package that the board's price belongs to. */
  readonly getSingleMinistoreProductPackage = this.miniStores.getSingleMinistoreProductPackage;
  readonly showDefaultMinistore = this.miniStores.showDefaultMinistore;
  readonly showCoinsFor = this.miniStores.showCoinsFor;
  readonly showMinistoreForPackageIds = this.miniStores.showMinistoreForPackageIds;
  readonly showMinistoreForPackages = this.miniStores.showMinistoreForPackages;
  readonly ministorePackagesForKey = this.miniStores.ministorePackagesForKey;

  get premiumCoinOffer(): PackageModel | undefined {
    return this.miniStores.premiumCoinOffer;
  }

  // News

  packagesForTabBadging(tab: StoreTabType): readonly PackageModel[] {
    if (tab === StoreTabType.Powerups && !this.isPowerupSectionEnabled) return [];
    return this.packagesForTab(tab).filter(({ is_new, isSeen }) => is_new && !isSeen);
  }

  unseenCountForTab(tab: StoreTabType): number {
    return this.packagesForTabBadging(tab).length;
  }

  @computed get badgeCount(): number {
    return this.visibleTabs.reduce((sum, tab) => sum + this.unseenCountForTab(tab), 0);
  }

  @computed get badging(): ExplainedValue<number | string> {
    const { badgeCount } = this;
    if (DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.hasMet('StoreBadge') === false) {
      return new ExplainedValue(0, '0 : Newcomers meet other things first');
    }
    if (this.hasDailyBonus) {
      const text = loc('lrm3_store_free_badge');
      return new ExplainedValue(text, `${text} : DLB available, in DLB+Store variant`);
    }
    const news = this.visibleTabs.flatMap(tab => {
      const packages = this.packagesForTabBadging(tab);
      if (packages.length === 0) return [];
      const names = packages.map(({ package_identifier }) => `\n          ${package_identifier}`);
      return [`\n\n    ${packages.length} new packages in TAB '${tab}'${names.join('')}`];
    });
    return new ExplainedValue(
      badgeCount,
      `+${badgeCount} : ${badgeCount} New, unseen package(s) in Store${news.join('')}`,
    );
  }

  private get hasDailyBonus(): boolean {
    return DependencyContainer.find(DomainStoreTypes.DailyLoginBonus)?.isBadgeDue === true;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    StoreScreenStore: StoreScreenStore;
  }
}
