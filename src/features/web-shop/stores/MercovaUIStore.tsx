import { observable, runInAction, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductModel, CoinProductType, kStoreHiderProductId, PackageModel } from '@/features/economy';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { isBlogPage, kStoreReturnPath, shopLinkPath } from '../models/shopLinks';
import type { WebShopPurchase } from '../services/MercovaService';
import { MercovaTaxonomy } from '../MercovaTaxonomy';

const seasonPass = () => DependencyContainer.find(DomainStoreTypes.SeasonPass);

type BoughtProduct = NonNullable<WebShopPurchase['package']['package_products']>[number];

/** Tells players what has come from the web shop: each purchase once, on all their devices together. */
export class MercovaUIStore extends InjectableBase {
  /** The time of the last purchase that the player has been shown. */
  @serialisable() @observable accessor lastGrantTimeSeen = 0;
  isShowingRewards = false;
  private pending: readonly WebShopPurchase[] = [];
  private lastCheck = 0;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly mercovaService = inject(ServiceTypes.Mercova),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly mercovaStore = inject(DomainStoreTypes.Mercova),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
  ) {
    super(ScreenStoreTypes.Mercova);
    this.awaitDependenciesAndInit([localStorageService, configStore, userStore, economyStore, popupStore]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixWebstorePurchase,
      onResponse: () => void this.processNewRewardsFlow(),
      afterGap: () => this.handleAppLaunch(),
    });
    // What the other devices have shown already is known by then.
    const player = () =>
      this.enabled && this.remoteStorageStore.isFirstFetchComplete && this.userStore.loggedInUser?.id;
    this.follow('isEnabled', player, isThere => isThere && void this.handleAppLaunch(false));
  }

  override forgetPlayer(): void {
    this.pending = [];
    this.isShowingRewards = false;
    this.lastCheck = 0;
  }

  buildLocalData() {
    return { lastGrantTimeSeen: this.lastGrantTimeSeen };
  }

  /** Whichever device has shown more: what another has shown meanwhile no longer waits here. */
  mergeStorageBlobWithLocal({ lastGrantTimeSeen = 0 }: { readonly lastGrantTimeSeen?: number }): void {
    const time = Number(lastGrantTimeSeen) || 0;
    this.noteSeen(time);
    this.pending = this.pending.filter(({ transaction_date }) => transaction_date > time);
  }

  private noteSeen(time: number): void {
    runInAction(() => (this.lastGrantTimeSeen = Math.max(this.lastGrantTimeSeen, time)));
  }

  get enabled(): boolean {
    return this.configStore.getBoolean('MercovaEnabled');
  }

  get shouldShowStoreCard(): boolean {
    return this.enabled;
  }

  get shouldShowMiniStoreCard(): boolean {
    return this.enabled && this.configStore.getBoolean('MercovaInMiniStore');
  }

  get storeLink(): string {
    return `https://${AppInfoService.webShopHost()}/`;
  }

  /** Asks for new purchases, but not each time for players who look into the app now and then: unless they come from there. */
  async handleAppLaunch(isWarmLaunch = true): Promise<void> {
    const interval = this.configStore.getNumber('MercovaPurchaseCheckIntervalInMs');
    const isJustAsked = TimeUtils.isRecent(this.lastCheck, interval) && !this.mercovaStore.isPurchaseExpected;
    if (isWarmLaunch && isJustAsked) return;
    await this.processNewRewardsFlow();
  }

  async processNewRewardsFlow(): Promise<void> {
    if (!this.enabled) return;
    const isSamePlayer = samePlayer();
    this.lastCheck = Date.now();
    try {
      const since = Math.max(this.lastGrantTimeSeen, ...this.pending.map(({ transaction_date }) => transaction_date));
      const purchases = await this.mercovaService.fetchTransactionHistory(since);
      if (!isSamePlayer()) return;
      if (!purchases) throw new Error('Failed to fetch purchase data');
      const known = Math.max(since, ...this.pending.map(({ transaction_date }) => transaction_date));
      const news = purchases.filter(({ transaction_date }) => transaction_date > known);
      if (news.length > 0) {
        this.pending = [...this.pending, ...news].toSorted((a, b) => a.transaction_date - b.transaction_date);
        this.economyStore.refreshInventory();
      }
      if (this.pending.length > 0) void this.showPendingDialogs();
    } catch (error) {
      this.loggingService.warn(this.name, error);
    }
  }

  /** They wait until the player is on the games list, and for their turn there. */
  private async showPendingDialogs(): Promise<void> {
    if (this.isShowingRewards) return;
    this.isShowingRewards = true;
    const isSamePlayer = samePlayer();
    const isAtHome = () => this.navigationService.currentRoute === NavigationRouteName.GameList;
    await when(() => (this.enabled && isAtHome()) || !isSamePlayer());
    if (!isSamePlayer()) return;
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: `web_shop_${this.pending[0]?.transaction_date}`,
      show: () => this.showDialogs(isSamePlayer),
    });
  }

  private async showDialogs(isSamePlayer: () => boolean): Promise<void> {
    let hasPass = false;
    try {
      for (let next = this.pending[0]; next && isSamePlayer(); next = this.pending[0]) {
        MercovaTaxonomy.trackOfferGranted(next.package.package_identifier);
        const packageModel = this.createPackage(next);
        const isPass = seasonPass()?.passOffers.isPackageSeasonPassPremium(packageModel) ?? false;
        hasPass ||= isPass;
        if (isPass) await this.showRewardsPassConfirmationDialog(packageModel);
        else await (await this.showPackageConfirmationDialog(packageModel)).whenDismissed;
        if (!isSamePlayer()) return;
        this.noteSeen(next.transaction_date);
        this.pending = this.pending.filter(each => each !== next);
      }
    } finally {
      // After a failure the next look shows what is left.
      if (isSamePlayer()) this.isShowingRewards = false;
    }
    // There the player sees what has changed.
    if (hasPass) await DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.showScreenWithSeasonPassTab();
  }

  /** Settles when the player has seen it. */
  async showRewardsPassConfirmationDialog(packageModel: PackageModel): Promise<void> {
    await DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.celebratePass(packageModel);
  }

  createPackagesFromTransactionHistory(purchases: readonly WebShopPurchase[]): PackageModel[] {
    return purchases.map(purchase => this.createPackage(purchase));
  }

  private createPackage({ package: bought }: WebShopPurchase): PackageModel {
    const packageModel = new PackageModel();
    packageModel.package_identifier = bought.package_identifier;
    packageModel.thumbnail_image = bought.thumbnail_image;
    const goods = (bought.package_products ?? []).filter(each => each.product_identifier !== kStoreHiderProductId);
    packageModel.package_products = goods.map(each => ({
      quantity: each.quantity,
      product: this.economyStore.isProductCustomTile(each.product_identifier)
        ? this.createProductFromCustomTile(each)
        : this.economyStore.getOrAddCoinProduct(each.product_identifier),
    }));
    return packageModel;
  }

  createProductFromCustomTile({ product_identifier, product_name = '' }: BoughtProduct): CoinProductModel {
    const { Tileset } = CoinProductType;
    return new CoinProductModel({ product_identifier, product_name, product_type: Tileset });
  }

  async showPackageConfirmationDialog(packageModel: PackageModel) {
    await DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.tellIfAdsAreGone(packageModel);
    const { MercovaPurchaseConfirmationDialog } = await loadedWithTexts(
      import('../dialogs/MercovaPurchaseConfirmationDialog'),
    );
    return this.dialogUIStore.show(() => (
      <MercovaPurchaseConfirmationDialog packageModel={packageModel} onPressOk={this.celebrateTileSets} />
    ));
  }

  /** Those that the purchase has completed. */
  private readonly celebrateTileSets = (): void => {
    DependencyContainer.find(ScreenStoreTypes.CustomTiles)?.showQueuedCompletionDialogs();
  };

  isPackageFreeGift(packageId: string): boolean {
    return packageId.includes('free_gift');
  }

  /** The other store has followed it. A player who comes back has perhaps bought something. */
  async handleLink(link: string): Promise<void> {
    if (shopLinkPath(link)?.startsWith(kStoreReturnPath)) await this.processNewRewardsFlow();
  }

  async openExternalBlogPage(link: string): Promise<void> {
    if (isBlogPage(link)) await openExternalLink(link);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MercovaUIStore: MercovaUIStore;
  }
}
