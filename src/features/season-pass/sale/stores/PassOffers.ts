import { computed, untracked } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { PackageModel } from '@/features/economy';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { SeasonPassBundleType, takesAdsAway } from '../passBundles';

interface Store {
  readonly initialized: boolean;
  readonly runningSeason: PersonalDooberEventChallengeModel | null | undefined;
  readonly hasVIPForCurrentSeason: boolean;
  readonly currentSeasonPassChallenge: PersonalDooberEventChallengeModel | null;
  isMinimumVersionSupported(): boolean;
}

/** The passes that this season sells. */
export class PassOffers {
  /** What is missing is told once a season. */
  private readonly reported = new Set<string>();

  constructor(
    private readonly store: Store,
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  }
  private get season() {
    return this.store.currentSeasonPassChallenge;
  }

  /** The path has a banner above it. */
  get isUpgradeBannerEnabled(): boolean {
    return this.experiment.getVariable('upgrade_banner');
  }
  /** Players choose between several passes. */
  get bundleChoiceEnabled(): boolean {
    return this.experiment.getVariable('bundle_choice');
  }
  /** In the order in which they are offered. */
  get passBundleNames(): readonly SeasonPassBundleType[] {
    return this.experiment.getVariable('bundle_premium');
  }
  get bundlePrices(): Readonly<Partial<Record<SeasonPassBundleType, string | number>>> {
    return this.experiment.getVariable('bundle_prices');
  }
  /** What the identifiers of this season's passes begin with. */
  get passBundleBaseName(): string {
    return this.season?.seasonPassConfig?.pass_bundle_base_name ?? '';
  }

  /** Where players can choose, it is the one that also takes the ads away. */
  @computed get vipPackage(): PackageModel | null {
    const { season } = this;
    if (!this.store.initialized || !this.optimizationStore.isAvailableFromNetwork || !season) return null;
    const chosen = this.bundleChoiceEnabled && this.getPassBundlePackageFromType(SeasonPassBundleType.AdsFree);
    if (chosen) return chosen;
    const planned = this.experiment.getVariable('iap_config').find(({ challenge_id }) => challenge_id === season.id);
    const id = season.personalChallengeModel.iap_package_identifier || planned?.package_identifier;
    if (id) return this.find(id, `for season ${season.id}`);
    const variant = this.experiment.variant;
    this.report('SeasonPassStore: Missing vip config', `Missing config for ${season.id} in the ${variant} variant`);
    return null;
  }

  readonly getPassBundlePackageIdFromType = (type: SeasonPassBundleType): string | null => {
    const { passBundleBaseName } = this;
    if (!passBundleBaseName) {
      this.report(
        'SeasonPassStore pass_bundle_base_name is missing',
        `Challenge ${this.season?.id} is missing pass_bundle_base_name in its client_configs`,
        'missing_pass_bundle_base_name',
      );
      return null;
    }
    const price = this.bundlePrices[type];
    if (price) return `${passBundleBaseName}_tier_${price}_${type}`;
    this.report(
      'SeasonPassStore price is missing from bundle_prices map',
      `bundle_prices is missing a price definition for ${type} in variant ${this.experiment.variant}`,
      `missing_${type}_price`,
    );
    return null;
  };

  readonly getPassBundlePackageFromType = (type: SeasonPassBundleType): PackageModel | null => {
    const id = this.getPassBundlePackageIdFromType(type);
    return id === null ? null : this.find(id, `for bundle type ${type} in variant ${this.experiment.variant}`);
  };

  @computed get passBundlePackages(): readonly PackageModel[] {
    if (!this.store.runningSeason) return [];
    return this.passBundleNames.flatMap(type => this.getPassBundlePackageFromType(type) ?? []);
  }

  /** Passes that have a price now. */
  get pricedPassBundles(): readonly PackageModel[] {
    return this.passBundlePackages.filter(({ localizedCost }) => Boolean(localizedCost));
  }

  /** The pass that the season recommends. */
  @computed get upsellBundleType(): SeasonPassBundleType | undefined {
    const { passBundleNames } = this;
    const chosen = this.experiment.getVariable('upsell_premium');
    const named = passBundleNames.find(type => type === chosen);
    if (chosen && !named) {
      const where = `the options in bundle_premium in variant ${this.experiment.variant}`;
      this.report('SeasonPassStore: Invalid upsell', `Bundle type ${chosen} for upsell_premium is not one of ${where}`);
    }
    return named ?? passBundleNames[0];
  }

  /** A setting could promise what the pass does not hold. */
  get isPremiumAdsFreeEnabled(): boolean {
    return this.vipPackage !== null && takesAdsAway(this.vipPackage);
  }
  get adsFreePassBundlePackage(): PackageModel | null {
    return this.isPremiumAdsFreeEnabled ? this.vipPackage : null;
  }

  readonly isPackageSeasonPassPremium = ({ package_products }: PackageModel): boolean =>
    package_products.some(
      ({ product, quantity }) =>
        quantity > 0 && this.economyStore.isProductSeasonPassPremium(product.product_identifier),
    );

  /** The store shows one pass, and sells the same. */
  readonly isActivePremiumPackage = (packageModel: PackageModel): boolean => packageModel === this.vipPackage;

  /**
   * Whether there is a pass, and a price for it: no platform has one for the developers' season. `checkAll` also looks
   * at the others to choose from.
   */
  readonly hasValidPremiumPackages = (checkAll = false): boolean => {
    const others = checkAll && this.bundleChoiceEnabled ? this.passBundlePackages : [];
    const isPriced = ({ localizedCost }: PackageModel) => this.seasonPassMockStore.isEnabled || Boolean(localizedCost);
    return [this.vipPackage, ...others].some(each => each !== null && isPriced(each));
  };

  /** The servers have told in this launch what is for sale. */
  get areKnown(): boolean {
    return this.economyStore.packagesValidated && this.optimizationStore.isAvailableFromNetwork;
  }
  /** Nobody is offered what they own, or what cannot be paid now. */
  @computed get isVipOnSale(): boolean {
    const { hasVIPForCurrentSeason, runningSeason } = this.store;
    if (!runningSeason || hasVIPForCurrentSeason || !this.connectivityStore.isOnline) return false;
    return this.store.isMinimumVersionSupported() && this.hasValidPremiumPackages(true);
  }

  private find(id: string, where: string): PackageModel | null {
    const found = this.economyStore.getPackageModel(id);
    if (found) return found;
    // Until then all are missing.
    if (this.economyStore.packagesValidated) {
      this.report('SeasonPassStore: Missing vip package', `Missing vip package ${id} ${where}`, id);
    }
    return null;
  }

  private report(title: string, message: string, counted?: string): void {
    const key = `${this.season?.id} ${message}`;
    if (this.reported.has(key) || this.seasonPassMockStore.isEnabled) return;
    this.reported.add(key);
    untracked(() => {
      this.loggingService.error(title, message);
      if (counted !== undefined) SeasonPassTaxonomy.trackPackageNotFoundError(counted);
    });
  }
}
