import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { loc } from '@/core/text/loc';
import { kNoAdsBundlePackageId, kPowerupBundlePackageId, type PackageModel } from '@/features/economy';

/** The web shop's form of the bundle without ads: a bundle, but never on sale in the app. */
export const kWebstoreNoAdsBundlePackageId = 'com.vantrel.lrm.lrm3_bundle_ads_free_webstore';

const bundles: readonly string[] = [kNoAdsBundlePackageId, kPowerupBundlePackageId, kWebstoreNoAdsBundlePackageId];

/** Which bundle is on sale: one at most, and the same for as long as the player looks. */
export class BundleStore extends InjectableBase {
  @observable accessor bundleActiveAtWarmLaunch: string | null = null;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(DomainStoreTypes.Bundles);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, async () => {
      await this.whenInitialized;
      this.recalculateBundleEligibility();
    });
  }

  override async init(): Promise<void> {
    this.recalculateBundleEligibility();
    // `hasNoAds` says true until the player and their inventory are known.
    const isKnown = () => this.economyStore.hasFetchedInventorySinceColdLaunch;
    const choose = (isNow: boolean) => isNow && this.recalculateBundleEligibility();
    this.follow('recalculate', isKnown, choose);
  }

  override forgetPlayer(): void {
    this.bundleActiveAtWarmLaunch = null;
  }

  @action recalculateBundleEligibility(): void {
    this.bundleActiveAtWarmLaunch = this.internalActiveBundleId;
  }

  isPackageBundle(packageId: string): boolean {
    return bundles.includes(packageId);
  }

  shouldDisplayPackage(packageId: string): boolean {
    if (!this.isPackageBundle(packageId)) return true;
    const isActive = packageId === this.activeBundlePackageId;
    return isActive && Boolean(this.economyStore.getPackageModel(packageId)?.localizedCost);
  }

  nameForBundle({ package_identifier }: PackageModel): string {
    return loc(package_identifier);
  }

  /** A bundle that is no longer the right one goes; the next one comes when the player does. */
  get activeBundlePackageId(): string | null {
    const { bundleActiveAtWarmLaunch } = this;
    return bundleActiveAtWarmLaunch === this.internalActiveBundleId ? bundleActiveAtWarmLaunch : null;
  }

  get internalActiveBundleId(): string | null {
    const { economyStore } = this;
    if (!this.isIvraEnabled) return null;
    if (!economyStore.hasNoAds && this.isNoAdsBundleEnabled) return kNoAdsBundlePackageId;
    if (economyStore.isPackageOnCooldown(kPowerupBundlePackageId) || !this.isPowerUpBundleEnabled) return null;
    return kPowerupBundlePackageId;
  }

  private get experiment() {
    const { optimizationStore } = this;
    return optimizationStore.isInitializedFromDisk
      ? optimizationStore.getOptimization(WarmLaunchOptimizations.Bundles)
      : undefined;
  }

  get isIvraEnabled(): boolean {
    return this.experiment?.getVariable('enabled') ?? false;
  }

  get isNoAdsBundleEnabled(): boolean {
    return this.experiment?.getVariable('bundle_a_enabled') ?? false;
  }

  get isPowerUpBundleEnabled(): boolean {
    return this.experiment?.getVariable('bundle_b_enabled') ?? false;
  }

  get defaultTabIndex(): number | undefined {
    return this.experiment?.getVariable('default_tab');
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    BundleStore: BundleStore;
  }
}
