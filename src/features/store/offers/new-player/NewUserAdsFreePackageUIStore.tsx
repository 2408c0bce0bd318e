import { runInAction } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import type { PackageModel } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StoreTabType } from '../../models/StoreTabType';
import { NewUserAdsFreePackageTaxonomy } from './NewUserAdsFreePackageTaxonomy';

/** Offers time without ads to players who have just begun to play. */
export class NewUserAdsFreePackageUIStore extends InjectableBase {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly newUserAdsFreePackageStore = inject(DomainStoreTypes.NewUserAdsFreePackage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.NewUserAdsFreePackage);
    this.awaitDependenciesAndInit([optimizationStore, gameStore, economyStore, newUserAdsFreePackageStore]);
  }

  get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.NewUserAdsFreePackage);
  }

  get enabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('enabled'));
  }

  get requiredMoves(): number | undefined {
    return this.optimization.getVariable('min_moves');
  }

  get packageId(): string {
    return this.optimization.getVariable('package_id');
  }

  get adsFreePackage(): PackageModel | undefined {
    return this.economyStore.getPackageModel(this.packageId);
  }

  /** For as long as the offer stands. */
  get includeInFeatureCarousel(): boolean {
    const { requiredMoves = Infinity, adsFreePackage } = this;
    if (!this.enabled || !adsFreePackage || adsFreePackage.purchased) return false;
    return requiredMoves <= this.gameStore.numRecentMovesMadeByLocalPlayer && !this.economyStore.hasNoAds;
  }

  /** The offer comes once. */
  get shouldShowDialog(): boolean {
    return this.includeInFeatureCarousel && !this.newUserAdsFreePackageStore.hasSeenAdsFreeDialog;
  }

  async showDialog(): Promise<void> {
    const isSamePlayer = samePlayer();
    const { NewUserAdsFreePackageDialog } = await loadedWithTexts(import('./NewUserAdsFreePackageDialog'));
    if (isSamePlayer() && this.adsFreePackage) this.dialogUIStore.show(() => <NewUserAdsFreePackageDialog />);
  }

  readonly purchaseItem = async (): Promise<void> => {
    NewUserAdsFreePackageTaxonomy.trackAdsFreeDialogClick();
    const { adsFreePackage } = this;
    if (!adsFreePackage) return this.loggingService.error(this.name, 'Ads Free Package is nil');
    const isSamePlayer = samePlayer();
    const getCoins = () => this.navigateToTab(StoreTabType.Coins);
    // The store calls `onDone` after a refusal, too: only its answer says that the package was bought.
    const isBought = await this.storeScreenStore.purchasePackage(
      adsFreePackage,
      getCoins,
      Taxonomy.newUserAdsFree,
      false,
      null,
      true,
    );
    if (isBought && isSamePlayer()) await this.celebrate(adsFreePackage);
  };

  private async celebrate(adsFreePackage: PackageModel): Promise<void> {
    runInAction(() => (adsFreePackage.purchased = true));
    NewUserAdsFreePackageTaxonomy.trackAdsFreeSessionStart();
    const { NewUserAdsFreePackagePurchaseOverlay } = await loadedWithTexts(
      import('./NewUserAdsFreePackagePurchaseOverlay'),
    );
    this.dialogUIStore.show(() => <NewUserAdsFreePackagePurchaseOverlay />);
  }

  navigateToTab(tabKey: StoreTabType): void {
    void this.navigationService.navigate({ routeName: NavigationRouteName.Store, params: { tabKey } });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NewUserAdsFreePackageUIStore: NewUserAdsFreePackageUIStore;
  }
}
