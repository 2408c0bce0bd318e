import { computed, observable, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { loc } from '@/core/text/loc';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { loadedWithTexts } from '@/core/text/translations';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { wasGrantedBefore } from '@/features/economy';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { canOpenApp, kLatestURLOpenDeeplink, openApp, openStorePage } from '../appLinks';
import '../texts/editionTexts';
import { kMigrationPackage } from './kMigrationPackage';
import { SkuMigrationTaxonomy } from './SkuMigrationTaxonomy';

interface Gift {
  readonly product_identifier: string;
  readonly quantity: number;
}

const loadDialogs = () => loadedWithTexts(import('./dialogs'));

/** Invites players of the older editions to the current one, and thanks them there. */
export class SkuMigrationUIStore extends InjectableBase {
  /** Which invitation comes next. */
  @serialisable() @observable accessor popupIndex = 0;
  @observable accessor isLatestSKUInstalled = false;

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly skuMigrationStore = inject(DomainStoreTypes.SkuMigration),
  ) {
    super(ScreenStoreTypes.SkuMigration);
    this.awaitDependenciesAndInit([optimizationStore, configStore, userStore, economyStore, skuMigrationStore]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    if (!AppInfoService.isLorimo3()) {
      void this.checkIfLatestSKUInstalled();
      this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.checkIfLatestSKUInstalled);
      return;
    }
    this.follow('welcome', () => this.shouldShowMigrationCompleteDialog, this.welcome);
  }

  // The experiments

  private get migration() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SkuMigration);
  }
  private get cell() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.MigrationCell);
  }
  get dialogEnabled(): boolean {
    return this.migration.getVariable('enabled');
  }
  get shouldIncentivize(): boolean {
    return this.migration.getVariable('is_incentivized');
  }
  get cooldownTimeInHour(): number {
    return this.migration.getVariable('cooldown_in_hour');
  }
  get popupOrdering(): readonly string[] {
    return this.migration.getVariable('popup_order');
  }
  get cellEnabled(): boolean {
    return this.cell.getVariable('enable');
  }
  get isLrm2SeasonPassEnabled(): boolean {
    return AppInfoService.isLorimo2() && this.cell.getVariable('rp_enable_on');
  }

  // In the older editions

  /** Whether it is time for the next invitation. */
  @computed get shouldShowMigrationDialog(): boolean {
    if (AppInfoService.isLorimo3() || this.userStore.loggedInUser?.type === 'New' || !this.dialogEnabled) return false;
    const pause = this.cooldownTimeInHour * kHourInMillis;
    return TimeUtils.serverNow(kMinuteInMillis) >= this.skuMigrationStore.lastSeenMigrationDialog + pause;
  }

  async showMigrationDialog(): Promise<void> {
    const { SkuMigrationReversionDialog, promptFor } = await loadDialogs();
    this.skuMigrationStore.updateLastSeenDialogTime();
    if (this.isLatestSKUInstalled) {
      this.dialogUIStore.show(() => <SkuMigrationReversionDialog />);
      return;
    }
    this.skuMigrationStore.setMigrationInitiated();
    const type = this.popupOrdering[this.popupIndex % this.popupOrdering.length];
    const Prompt = promptFor(type, this.economyStore.hasNoAds);
    SkuMigrationTaxonomy.trackPromptView(type);
    this.dialogUIStore.show(() => <Prompt />);
    runInAction(() => (this.popupIndex += 1));
  }

  async executeDeepLink(): Promise<void> {
    await this.whenInitialized;
    if (!AppInfoService.isLorimo3() && this.dialogEnabled) await this.showMigrationDialog();
  }

  /** Players install and remove apps while this one is in the background. */
  readonly checkIfLatestSKUInstalled = async (): Promise<void> => {
    if (AppInfoService.isLorimo3()) return;
    const isInstalled = await canOpenApp(kLatestURLOpenDeeplink);
    runInAction(() => (this.isLatestSKUInstalled = isInstalled));
  };

  readonly openAppStoreForLatestSKU = (): void => void openStorePage();
  readonly openLatestSKU = (): void => void openApp(kLatestURLOpenDeeplink);

  // In the current edition

  /** Another device may have thanked the player already: what it has saved must be here first. */
  private get shouldShowMigrationCompleteDialog(): boolean {
    const { migrationInitiated, hasCompletedMigration } = this.skuMigrationStore;
    return areDevicesKnown() && migrationInitiated && !hasCompletedMigration;
  }

  private readonly welcome = (isDue: boolean): void => {
    if (!isDue) return;
    SkuMigrationTaxonomy.trackLatestSkuInstalled();
    void this.showMigrationCompleteDialog();
  };

  async showMigrationCompleteDialog(): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.appLifeCycleStore.whenColdLaunched;
    const { SkuMigrationCompleteDialog } = await loadDialogs();
    if (!isSamePlayer()) return;
    const { shouldIncentivize } = this;
    const show = () =>
      this.dialogUIStore.show(() => <SkuMigrationCompleteDialog shouldIncentivize={shouldIncentivize} />);
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'SkuMigrationComplete',
      show,
    });
  }

  /** Gives what the invitation has promised, and shows it once it has come. Never fails. */
  async claimMigrationReward(): Promise<void> {
    const isSamePlayer = samePlayer();
    let gift: readonly Gift[] | undefined;
    await insist(async () => (gift = await this.grantReward()), {
      isWanted: () => !this.skuMigrationStore.hasCompletedMigration,
    });
    if (!gift || !isSamePlayer()) return;
    this.skuMigrationStore.completeMigration();
    const [product] = gift;
    const { SkuMigrationRewardDialog } = await loadDialogs();
    if (!product || !isSamePlayer()) return;
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'SkuMigrationReward',
      show: () => this.dialogUIStore.show(() => <SkuMigrationRewardDialog product={product} />),
    });
  }

  /** Fails as long as the server may still give it. A refused gift is tried again at the next launch. */
  private async grantReward(): Promise<readonly Gift[] | undefined> {
    try {
      return (await this.economyStore.grantPackage(kMigrationPackage))?.package_products ?? [];
    } catch (error) {
      if (!isLastingRefusal(error)) throw error;
      this.economyStore.refreshInventory();
      if (!wasGrantedBefore(error)) return undefined;
      // Its answer got lost before the app was closed.
      const { package_products = [] } = this.economyStore.getPackageModel(kMigrationPackage) ?? {};
      return package_products.map(({ product: { product_identifier }, quantity }) => ({
        product_identifier,
        quantity,
      }));
    }
  }

  // The cell on the games list

  private textOf(variable: 'title' | 'description' | 'button_text', otherwise: string): string {
    const texts: Readonly<Partial<Record<LocaleCode, string>>> = this.cell.getVariable(variable);
    return texts[LocUtils.getCurrentLocaleCode()] || loc(otherwise);
  }

  get cellTitleText(): string {
    if (this.isLrm2SeasonPassEnabled) return loc('sku_migration_cell_season_pass_title');
    if (this.isLatestSKUInstalled) return loc('sku_migration_cell_revert_title');
    return this.textOf('title', 'sku_migration_cell_title');
  }

  get cellDescriptionText(): string {
    if (this.isLrm2SeasonPassEnabled) return loc('sku_migration_cell_season_pass_description');
    if (this.isLatestSKUInstalled) return loc('sku_migration_cell_revert_message');
    if (!this.shouldIncentivize) return this.textOf('description', 'sku_migration_cell_description');
    return loc(`sku_migration_cell_incent_message_${AppInfoService.isLorimo1() ? 'lrm1' : 'lrm2'}`);
  }

  get cellButtonText(): string {
    if (this.isLatestSKUInstalled) return loc('sku_migration_dialog_open_now');
    if (this.isLrm2SeasonPassEnabled) return loc('sku_migration_cell_button_text');
    if (this.shouldIncentivize) return loc('sku_migration_cell_install_and_earn');
    return this.textOf('button_text', 'sku_migration_cell_button_text');
  }

  get cellBackgroundImageUrl(): string {
    return this.pictureUrl('MigrationCellBackground', '_revert');
  }

  get cellLogoImageUrl(): string {
    return this.pictureUrl('MigrationCellLogo', '');
  }

  private pictureUrl(key: 'MigrationCellBackground' | 'MigrationCellLogo', ifInstalled: string): string {
    const edition = AppInfoService.isLorimo1() ? '_lorimo1' : '_lorimo2';
    const ending = this.isLatestSKUInstalled ? ifInstalled : this.shouldIncentivize ? '_incent' : '';
    return `${this.configStore.getString(key)}${edition}${ending}.webp`;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SkuMigrationUIStore: SkuMigrationUIStore;
  }
}
