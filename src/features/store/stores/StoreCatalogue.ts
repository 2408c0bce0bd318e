import { computed, type IComputedValue } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import * as ids from '@/core/catalogue/productIds';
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
import { LocaleCode } from '@/core/text/LocaleCode';
import { CoinProductType, type PackageModel } from '@/features/economy';
import { type StoreExtra, storeExtras } from '../slots';
import { StorePackageSectionModel, StorePackageSectionType } from '../models/StorePackageSectionModel';
import { kTabOrdering, StoreTabType, tabForTabId } from '../models/StoreTabType';
import '../neighbours';
import '../texts/storeTexts';

/** Stands in the place of all power-ups for players who are to buy them on the board. */
export const kRemovePowerupsSubtabId = 'powerup_remove_ui';
const kProfileFramePrefix = 'lrm2_profile_frame_';

const packagePrefixes: ReadonlyMap<string, string> = new Map([
  [ids.kStoreWordFinderProductId, 'lrm3_word_finder_'],
  [ids.kStoreHindsightProductId, 'lrm2_hindsight_'],
  [ids.kStoreHeatMapProductId, 'lrm2_heat_map_'],
  [ids.kStoreSwapPlusProductId, 'lrm2_tile_swap_plus_'],
  [ids.kStoreTileBoostPowerupProductId, 'lrm3_tile_boost_'],
  [ids.kStoreForesightPowerupProductId, 'lrm3_foresight_'],
]);

const coinPrefix = () => {
  if (AppInfoService.isLorimo2()) return isAndroid() ? 'com.vantrel.lrm2.coin.' : 'com.vantrel.newlorimo.coin.';
  return isAndroid() ? 'com.vantrel.lorimo3.coin.' : 'com.vantrel.lrm3.coin.';
};

const extraOf = (sectionId: string): StoreExtra | undefined => storeExtras.all().find(({ id }) => id === sectionId);

const holds = (productId: string) => (packageModel: PackageModel) =>
  packageModel.package_products.some(({ product }) => product.product_identifier === productId);

/** The first chapter of the store: what is on sale, and where it stands. */
export abstract class StoreCatalogue extends InjectableBase {
  private readonly validity = new WeakMap<PackageModel, IComputedValue<boolean>>();

  constructor(
    protected readonly navigationService = inject(ServiceTypes.Navigation),
    protected readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly economyStore = inject(DomainStoreTypes.Economy),
    protected readonly bundleStore = inject(DomainStoreTypes.Bundles),
    protected readonly offersStore = inject(DomainStoreTypes.Offers),
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    protected readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.Store);
  }

  protected get experiment() {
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

  protected isSeasonPassPremium({ package_products }: PackageModel): boolean {
    const { economyStore } = this;
    return package_products.some(({ product }) => economyStore.isProductSeasonPassPremium(product.product_identifier));
  }

  /** That of the running season, to players who lack it. */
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
    const isTileBoost = holds(ids.kStoreTileBoostPowerupProductId);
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

  packagePrefixForProductId(productId: string): string {
    return productId === ids.kStoreCoinProductId ? coinPrefix() : (packagePrefixes.get(productId) ?? '');
  }

  /** Of the products without a prefix, all that hold them. */
  protected packagesForProduct(productId: string): readonly PackageModel[] {
    const prefix = this.packagePrefixForProductId(productId);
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

  tabForTabId(id: string): StoreTabType | undefined {
    return tabForTabId(id);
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

  // Sections

  @computed private get sectionsByTab(): ReadonlyMap<StoreTabType, readonly StorePackageSectionModel[]> {
    return new Map(kTabOrdering.map(tab => [tab, this.sortSections(tab, this.makeSections(tab))]));
  }

  packageSectionsForTab(tab: StoreTabType): readonly StorePackageSectionModel[] {
    return this.sectionsByTab.get(tab) ?? [];
  }

  private makeSections(tab: StoreTabType): StorePackageSectionModel[] {
    if (tab === StoreTabType.Powerups && this.shouldShowRemovePowerupUI) {
      return [new StorePackageSectionModel(kRemovePowerupsSubtabId, StorePackageSectionType.Default)];
    }
    const sections = new Map<string, StorePackageSectionModel>();
    for (const packageModel of this.packagesForTab(tab)) {
      const [id, type] = this.sectionOf(packageModel);
      if (id === undefined) continue;
      const section = sections.get(id) ?? new StorePackageSectionModel(id, type);
      section.addPackage(packageModel);
      sections.set(id, section);
    }
    return [...sections.values(), ...this.extrasOf(tab)];
  }

  private extrasOf(tab: StoreTabType): readonly StorePackageSectionModel[] {
    const shown = storeExtras.all().filter(extra => extra.tab === tab && extra.isShown());
    return shown.map(({ id }) => new StorePackageSectionModel(id, StorePackageSectionType.Extra));
  }

  /** Where the package stands, as `tabKey` of the store's screen. */
  sectionIdOf(packageId: string): string | undefined {
    const packageModel = this.economyStore.getPackageModel(packageId);
    return packageModel && this.sectionOf(packageModel)[0];
  }

  /** Each offer has a section of its own, in the order of the offers. */
  private sectionOf(packageModel: PackageModel) {
    const { package_identifier, store_subtab = '' } = packageModel;
    if (this.isSeasonPassPremium(packageModel)) {
      const isRunning = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge;
      return [isRunning ? store_subtab : undefined, StorePackageSectionType.SeasonPass] as const;
    }
    if (this.bundleStore.isPackageBundle(package_identifier))
      return [store_subtab, StorePackageSectionType.Bundle] as const;
    if (!this.offersStore.isPackageOffer(package_identifier))
      return [store_subtab, StorePackageSectionType.Default] as const;
    const index = this.offersStore.getStoreIndexForOffer(package_identifier);
    const id = index === -1 ? undefined : `${store_subtab}00/${String(index).padStart(2, '0')}`;
    return [id, StorePackageSectionType.Offer] as const;
  }

  private sortSections(tab: StoreTabType, sections: StorePackageSectionModel[]): readonly StorePackageSectionModel[] {
    const order = this.experiment.getVariable('subtab_order')[tab] ?? [];
    const { compare } = new Intl.Collator(LocaleCode.EN, { numeric: true });
    const isFirst = (id: string) => extraOf(id)?.isFirst === true;
    return sections.sort(
      ({ storeSubtabId: a }, { storeSubtabId: b }) =>
        Number(isFirst(b)) - Number(isFirst(a)) || order.indexOf(a) - order.indexOf(b) || compare(a, b),
    );
  }

  /** The experiment's order names all packages that are to show. */
  readonly applyIVRAPackageSort = (section: StorePackageSectionModel): readonly PackageModel[] => {
    const order = this.experiment.getVariable('package_order')[section.storeSubtabId] ?? [];
    const found = order.flatMap(id => section.getPackage(id) ?? []);
    return found.length > 0 ? found : section.sortedPackages;
  };

  /** Two at most: those of other features that lead, those that the configuration names, then the first of the others. */
  selectBestOffers(sections: readonly StorePackageSectionModel[]): readonly StorePackageSectionModel[] {
    const named = this.experiment
      .getVariable('best_offers')
      .flatMap(code => sections.find(({ bestOfferCode }) => bestOfferCode === code) ?? []);
    const leading = sections.filter(({ storeSubtabId }) => extraOf(storeSubtabId)?.isBestOffer?.());
    return [...new Set([...leading, ...named, ...sections])].slice(0, 2);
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
    if (DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner) {
      return new ExplainedValue(0, '0 : The first games come before the store');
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
