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
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { isBlogPage, kStoreOpenPath, kStoreReturnPath, shopAddress, shopLinkPath, visitOf } from '../models/shopLinks';
import { MercovaFeatureTaxonomyBounceAuthError, MercovaTaxonomy } from '../MercovaTaxonomy';

const { badURL, noAuth } = MercovaFeatureTaxonomyBounceAuthError;

/** The way to the web shop, where a player comes in without signing in again, and the coins that come back from it. */
export class MercovaStore extends InjectableBase {
  /** Server time in milliseconds at which the player was last sent to the shop. */
  private localLatestBounceAuthTimestamp = 0;
  /** The player has been in the shop and may have bought something. */
  private localPullMercovaUpdate = false;
  private visitedAt = 0;

  constructor(
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly mercovaService = inject(ServiceTypes.Mercova),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.Mercova);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.syncWallet);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixWebstorePurchase,
      onResponse: () => {
        this.loggingService.info(this.name, 'whirra webstore purchase');
        this.localPullMercovaUpdate = false;
        void this.economyStore.syncCoins();
      },
      afterGap: this.economyStore.refreshInventory,
    });
  }

  override forgetPlayer(): void {
    this.localLatestBounceAuthTimestamp = 0;
    this.localPullMercovaUpdate = false;
    this.visitedAt = 0;
  }

  private readonly syncWallet = (): void => {
    if (!this.localPullMercovaUpdate) return;
    const eagerTime = this.configStore.getNumber('MercovaPurchaseCoinSyncEagerTimeInMs');
    if (TimeUtils.serverTime - this.localLatestBounceAuthTimestamp > eagerTime) this.localPullMercovaUpdate = false;
    else void this.economyStore.syncCoins();
  };

  isMercovaLink(link: string): boolean {
    return shopLinkPath(link) !== undefined;
  }

  isBlogPageLink(link: string): boolean {
    return isBlogPage(link);
  }

  async handleLink(link: string): Promise<void> {
    const path = shopLinkPath(link);
    if (path === undefined) return;
    if (path.startsWith(kStoreOpenPath)) await this.handleStoreOpenLink(link);
    else if (path.startsWith(kStoreReturnPath)) this.handleStoreReturnLink();
    else this.refuse(badURL, `Unhandled mercova deeplink ${path}`);
  }

  /** The shop wants to know who its visitor is. */
  async handleStoreOpenLink(link: string): Promise<void> {
    const { isLoggedInToHubix, currentUserPlid } = this.loginStore;
    if (!isLoggedInToHubix || !currentUserPlid) return MercovaTaxonomy.trackBounceAuth(false, noAuth);
    const visit = visitOf(link);
    if (!visit) return this.refuse(badURL, 'handleStoreOpenLink badURL');
    const isSamePlayer = samePlayer();
    // Anybody can write such a link, and its visit signs in any browser that has it.
    const { askToVisitShop } = await loadedWithTexts(import('../dialogs/askToVisitShop'));
    if (!(await askToVisitShop())) return;
    const token = await this.mercovaService.getMercovaToken();
    // The token would sign its holder in as the player who has asked.
    if (!isSamePlayer()) return;
    if (!token) return this.refuse(noAuth, 'handleStoreOpenLink no Mercova token');
    MercovaTaxonomy.trackBounceAuth(true);
    this.localLatestBounceAuthTimestamp = TimeUtils.serverTime;
    this.localPullMercovaUpdate = true;
    this.visitedAt = TimeUtils.serverTime;
    await openExternalLink(shopAddress(visit, currentUserPlid, token));
  }

  /** The player has been there just now. */
  get isPurchaseExpected(): boolean {
    const eagerTime = this.configStore.getNumber('MercovaPurchaseCoinSyncEagerTimeInMs');
    return TimeUtils.serverTime - this.visitedAt <= eagerTime;
  }

  private refuse(reason: typeof badURL | typeof noAuth, message: string): void {
    MercovaTaxonomy.trackBounceAuth(false, reason);
    this.loggingService.error('MercovaStore', message);
  }

  handleStoreReturnLink(): void {
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_dismiss_gameboard: true,
      qv_present_modal: false,
      qv_screen: DeepLinkScreen.GameList,
      qv_user_authentication_not_required: false,
      qv_wait_for_optimizations: true,
    });
    void this.economyStore.syncCoins();
  }

  async openMercova(): Promise<void> {
    this.visitedAt = TimeUtils.serverTime;
    await openExternalLink(`https://${AppInfoService.webShopHost()}/`);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MercovaStore: MercovaStore;
  }
}
