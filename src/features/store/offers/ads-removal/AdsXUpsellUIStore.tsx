import { isSecureAddress } from '@/core/build/isSecureAddress';
import { kStoreTempNoBannerAdsProductId } from '@/core/catalogue/productIds';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInSeconds } from '@/core/time/TimeConstants';
import type { PackageModel } from '@/features/economy';
import { SeasonPassVipPurchaseDialog } from '../../slots';
import { SeasonPassOfferOrigin } from '../seasonPass';
import { AdsXUpsellTaxonomy, AdXUpSellFeatureTaxonomy } from './AdsXUpsellTaxonomy';

const seasonPass = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);

/** What the cross on the banner leads to: a way to be rid of ads. */
export class AdsXUpsellUIStore extends InjectableBase {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.AdsXUpsell);
    this.awaitDependenciesAndInit();
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AdsXUpsell);
  }

  isOptimizationEnabled(): boolean {
    return Boolean(this.experiment.getVariable('enabled'));
  }

  isRewardsPassUpsellEnabled(): boolean {
    return Boolean(this.experiment.getVariable('rewards_pass_upsell_enabled'));
  }

  get adsFreePackageId(): string {
    return this.experiment.getVariable('package_id');
  }

  get adsFreePackage(): PackageModel | undefined {
    return this.economyStore.getPackageModel(this.adsFreePackageId);
  }

  /** Empty for the app's own picture. */
  get XButtonImageURI(): string {
    const address = this.experiment.getVariable('x_button_thumbnail') ?? '';
    return isSecureAddress(address) ? address : '';
  }

  get packageBannerAdFreeLengthInDays(): number {
    const bannerFree = this.adsFreePackage?.package_products.find(
      ({ product }) => product.product_identifier === kStoreTempNoBannerAdsProductId,
    );
    return Math.floor((bannerFree?.quantity ?? 0) / kDayInSeconds);
  }

  /** Whether the banner has a cross. Without anything to sell it would lead nowhere. */
  get isEnabled(): boolean {
    if (!this.initialized || !this.isOptimizationEnabled()) return false;
    if (!this.isRewardsPassUpsellEnabled()) {
      const { adsFreePackage } = this;
      const isOnSale = adsFreePackage !== undefined && this.storeScreenStore.isPackageValidForStore(adsFreePackage);
      return isOnSale && !this.economyStore.hasNoBannerAds;
    }
    const season = seasonPass();
    if (this.economyStore.hasNoAds || !season?.runningSeason) return false;
    return season.isPremiumAdsFreeEnabled && !season.hasVIPForCurrentSeason && Boolean(season.adsFreePassBundlePackage);
  }

  async showUpsellDialog(): Promise<void> {
    if (this.isRewardsPassUpsellEnabled()) return this.showSeasonPassAdsPackageUpsell();
    const packageModel = this.adsFreePackage;
    if (!packageModel) return this.loggingService.error(this.name, `No package ${this.adsFreePackageId}`);
    const isSamePlayer = samePlayer();
    const { AdsXUpsellDialog } = await loadedWithTexts(import('./AdsXUpsellDialog'));
    if (isSamePlayer()) this.dialogUIStore.show(() => <AdsXUpsellDialog package={packageModel} />);
  }

  /** Answers whether the ads are gone. */
  async startPurchaseFlow(): Promise<boolean> {
    const { adsFreePackage } = this;
    const { bannerAdsXUpsell } = AdXUpSellFeatureTaxonomy;
    const isSamePlayer = samePlayer();
    const isBought =
      adsFreePackage !== undefined &&
      (await this.storeScreenStore.purchasePackageDirectly(adsFreePackage, bannerAdsXUpsell));
    if (isBought && isSamePlayer()) await this.showAdsFreePurchaseSuccess();
    return isBought;
  }

  async showAdsFreePurchaseSuccess(): Promise<void> {
    const { AdsXUpsellPurchasedOverlay } = await loadedWithTexts(import('./AdsXUpsellPurchasedOverlay'));
    this.dialogUIStore.show(() => <AdsXUpsellPurchasedOverlay />);
  }

  showSeasonPassAdsPackageUpsell(): void {
    const bundle = seasonPass()?.adsFreePassBundlePackage;
    if (!bundle) return this.loggingService.error(this.name, 'AdsXUpsellUIStore No ads free bundle available.');
    const { package_identifier: id } = bundle;
    const origin = SeasonPassOfferOrigin.AdsXUpsell;
    const buy = async () => {
      AdsXUpsellTaxonomy.trackAdXUpsellDialogClick(id);
      await DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.purchasePassBundle(id, origin);
      AdsXUpsellTaxonomy.trackAdXUpsellConfirmDialogView(id);
    };
    AdsXUpsellTaxonomy.trackAdXUpsellDialogView(id);
    this.dialogUIStore.show(() => (
      <SeasonPassVipPurchaseDialog
        origin={origin}
        package={bundle}
        onClosePress={() => AdsXUpsellTaxonomy.trackAdXUpsellDialogDismiss(id)}
        onPurchaseConfirm={buy}
      />
    ));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AdsXUpsellUIStore: AdsXUpsellUIStore;
  }
}
