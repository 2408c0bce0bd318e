/*
 * Carries the offer from its showing to its payment: it decides when the offer is due, words it
 * for the current creative, runs the login and claims the coins. `connectToFacebook` leads to
 * `showRewardDialog`, which sets the reward id and hands `acceptIncentivizedOffer` to the overlay;
 * claiming before that would send an empty id. The move count and the last showing are restored
 * from local storage, while the running attempt and the reward id live in memory. Work that may
 * outlast the player checks `samePlayer` after waiting.
 */
import { action, observable, runInAction, when } from 'mobx';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { IncentivizedFbConnectCell } from '@/features/discover';
import { wasGrantedBefore } from '@/features/economy';
import { MoveUtils } from '@/features/games';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import '../texts/friendsTexts';
import { IncentivizedFbConnectCreativeType } from './IncentivizedFbConnectStore';
import { IncentivizedFbConnectTaxonomy as taxonomy } from './IncentivizedFbConnectTaxonomy';
import { kConnectPackage } from './kConnectPackage';

const loadDialogs = () => loadedWithTexts(import('./connectDialogs'));

/**
 * In seconds, like the values it is compared with: `lastShown`, `promptCooldown` and
 * `claimCapSeconds`.
 */
const now = (): number => DateUtils.secondsFromEpoch(TimeUtils.serverDate);

const { Coins, Friends } = IncentivizedFbConnectCreativeType;
/**
 * Keyed by plain strings because the experiment may name a creative that is not listed. The lookup
 * then gives undefined, which `textOf` takes as its sign to return no text.
 */
const icons: Readonly<Record<string, Picture>> = {
  [Coins]: Images.icon_fb_connect_coins,
  [Friends]: Images.icon_fb_connect_friends,
};

/** Offers players coins for connecting to the social network, where their friends are. */
export class IncentivizedFbConnectUIStore extends InjectableBase {
  /** The player's own moves since the offer is there. */
  @serialisable() @observable accessor gameMoveCount = 0;
  /** When the offer last came by itself, in seconds of the server's clock; 0 for never. */
  @serialisable() @observable accessor lastShown = 0;

  /**
   * The attempt under way, shared by all presses that come before it ends.
   */
  private connecting: Promise<boolean> | undefined;
  /** The server gives a reward once for each of these: a lost answer costs neither side anything. */
  private rewardId = '';

  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly incentivizedFbConnectStore = inject(DomainStoreTypes.IncentivizedFbConnect),
    private readonly facebookUIStore = inject(ScreenStoreTypes.Facebook),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.IncentivizedFbConnect);
    this.awaitDependenciesAndInit();
  }

  /**
   * Only `isEnabled` is asked, so moves count for connected players too, and the count stands
   * still while the experiment is off.
   */
  override initDefaultValues(): void {
    const countMove = MoveUtils.filterGameMoveCreateEvent(() => {
      if (this.incentivizedFbConnectStore.isEnabled) runInAction(() => (this.gameMoveCount += 1));
    });
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, countMove);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  /**
   * Without this, the next player's press would join the attempt of the one before and get their
   * outcome. The old promise still runs to its end.
   */
  override forgetPlayer(): void {
    this.connecting = undefined;
    this.rewardId = '';
  }

  // When it shows

  get shouldShow(): boolean {
    return this.incentivizedFbConnectStore.isEnabled && !this.loginStore.isLoggedInToFacebook;
  }

  get shouldShowInStore(): boolean {
    return this.shouldShow && this.incentivizedFbConnectStore.isStoreSurface;
  }

  /** Whether it is due over the board. Asked after each move. */
  get shouldShowDialog(): boolean {
    if (!this.shouldShow || !this.hasCooldownPassed) return false;
    const { gameMoveCount } = this;
    const { promptRate } = this.incentivizedFbConnectStore;
    // With a rate of [3, 10], the list itself gives 3 and 10, and then each further 10 is due: at
    // 20, (20 - 10) % 10 is 0. An empty list makes `last` Infinity, so nothing repeats and only a
    // count of 0 is due.
    const last = promptRate.at(-1) ?? Infinity;
    const isAgain = gameMoveCount > last && (gameMoveCount - last) % last === 0;
    return gameMoveCount === 0 || promptRate.includes(gameMoveCount) || isAgain;
  }

  get hasCooldownPassed(): boolean {
    // The comparison is strict: a gap of exactly the cooldown is still too short. A `lastShown` of
    // 0 leaves the whole time since 1970 as the gap, so a first showing is not held back by any
    // ordinary cooldown.
    return now() - this.lastShown > this.incentivizedFbConnectStore.promptCooldown;
  }

  /** Whether enough time has gone since the last reward. */
  get isClaimable(): boolean {
    const { dateLastAcceptedOffer, claimCapSeconds } = this.incentivizedFbConnectStore;
    return now() - dateLastAcceptedOffer > claimCapSeconds;
  }

  @action debugResetMoveCount(): void {
    this.gameMoveCount = 0;
  }

  // What it says

  /** Nothing for a creative that this version does not know. */
  private textOf(key: string): string {
    // The creative ends the key: `title` for coins becomes `incentivized_fb_connect_title_coins`.
    // A new creative therefore needs an icon and a full set of texts.
    const { creativeType } = this.incentivizedFbConnectStore;
    return icons[creativeType] ? loc(`incentivized_fb_connect_${key}_${creativeType}`) : '';
  }
  get bannerTitle(): string {
    return this.textOf('title');
  }
  get bannerDescription(): string {
    return this.textOf('banner_description');
  }
  get widgetTitle(): string {
    return this.textOf('widget_title');
  }
  get widgetSubtitle(): string {
    return sprintf(this.textOf('widget_subtitle'), this.incentivizedFbConnectStore.coinAmount);
  }
  get discoverCarouselText(): string {
    return this.textOf('discover_carousel');
  }
  get icon(): Picture | undefined {
    return icons[this.incentivizedFbConnectStore.creativeType];
  }

  /** The offer as a card, for screens of other features. */
  renderIncentivizedFbConnect() {
    return <IncentivizedFbConnectCell surfacingPoint="store" />;
  }

  async showDialog(): Promise<void> {
    // Set before the dialogs load, so that the cooldown already holds if `shouldShowDialog` is
    // asked meanwhile. Deep links come through here as well and start the cooldown too.
    runInAction(() => (this.lastShown = now()));
    const isSamePlayer = samePlayer();
    const { IncentivizedFbConnectDialog } = await loadDialogs();
    if (!isSamePlayer()) return;
    this.dialogUIStore.show(() => <IncentivizedFbConnectDialog />);
    taxonomy.trackView(taxonomy.popup);
  }

  async executeDeepLink(_deepLinkInfo?: DeepLinkInfo): Promise<void> {
    const isSamePlayer = samePlayer();
    // A link can arrive before the experiments have been fetched, and `isEnabled` would then not
    // yet speak for the network's values. Neither the move count nor the cooldown is asked on this
    // way.
    await when(() => this.incentivizedFbConnectStore.optimizationFetched);
    if (isSamePlayer() && this.incentivizedFbConnectStore.isEnabled) await this.showDialog();
  }

  // Connecting

  /** Whether the player is connected now. Never fails. */
  connectToFacebook(surfacingPoint: string, fromScreen?: string): Promise<boolean> {
    taxonomy.trackClick(surfacingPoint, fromScreen);
    // A second press during an attempt counts as another click but starts no second login; both
    // callers get the same promise.
    const connecting = (this.connecting ??= this.connect());
    void connecting.then(() => {
      // After `forgetPlayer` a newer attempt may stand here, and the end of the old one must not
      // clear it.
      if (this.connecting === connecting) this.connecting = undefined;
    });
    return connecting;
  }

  private async connect(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    let isConnected = false;
    try {
      // Assigned before the reward dialog is loaded, so an error there is logged and shown but the
      // answer stays true: the player is connected all the same.
      isConnected = await this.facebookUIStore.connectToFacebook('FBLoginSourceIncentivizedConnect');
      if (isConnected && isSamePlayer()) await this.showRewardDialog();
    } catch (error) {
      const loggingTag = 'IncentivizedFbConnectUIStore connectToFacebook';
      this.loggingService.error(loggingTag, error);
      if (isSamePlayer()) this.dialogUIStore.show(() => <ErrorDialog errorObject={error} loggingTag={loggingTag} />);
    }
    taxonomy.trackSuccess(isConnected);
    return isConnected;
  }

  /** Players who connect again too soon get no coins. The dialog says so. */
  async showRewardDialog(): Promise<void> {
    // Read before the dialogs load, so the overlay shows the amount and the claim state as they
    // were when the player connected.
    const { isClaimable } = this;
    const { coinAmount, dateLastAcceptedOffer } = this.incentivizedFbConnectStore;
    // The id is the date of the previous reward, "0" for a first one. That date changes only when
    // a reward is recorded, so retries and later connections send the same id until then, and the
    // server can recognise a repeat.
    this.rewardId = String(dateLastAcceptedOffer);
    const isSamePlayer = samePlayer();
    const { IncentivizedFbConnectCongratsOverlay, IncentivizedFbConnectNoRewardDialog } = await loadDialogs();
    if (!isSamePlayer()) return;
    const { acceptIncentivizedOffer } = this;
    this.dialogUIStore.show(() =>
      isClaimable ? (
        <IncentivizedFbConnectCongratsOverlay
          coinsGranted={coinAmount}
          acceptIncentivizedOffer={acceptIncentivizedOffer}
        />
      ) : (
        <IncentivizedFbConnectNoRewardDialog />
      ),
    );
  }

  /** Whether the player has the coins now. A failure is told, and may be followed by another try. */
  readonly acceptIncentivizedOffer = async (): Promise<boolean> => {
    const isSamePlayer = samePlayer();
    try {
      await this.grantReward(isSamePlayer);
    } catch (error) {
      const loggingTag = 'IncentivizedFbConnectUIStore acceptIncentivizedOffer lrm_incentivized_fb_connect';
      this.loggingService.error(loggingTag, error);
      if (!isSamePlayer()) return false;
      // An error for a reward already granted means that the coins were given and only the answer
      // went missing. It is treated as success: the date is set here because `grantReward` threw
      // before setting it, and the inventory is fetched anew to bring in the coins.
      if (!wasGrantedBefore(error)) {
        this.dialogUIStore.show(() => <ErrorDialog errorObject={error} loggingTag={loggingTag} />);
        return false;
      }
      this.incentivizedFbConnectStore.setDateLastAcceptedOffer(now());
      this.economyStore.refreshInventory();
    }
    taxonomy.trackRewardClaimed();
    return true;
  };

  private async grantReward(isSamePlayer: () => boolean): Promise<void> {
    const answer = await this.economyStore.grantPackage(kConnectPackage, this.rewardId);
    // The date belongs to whoever is signed in now, so a late answer must not start the next
    // player's claim cap.
    if (!isSamePlayer()) return;
    // Recorded before the contents are checked: the server has answered the grant, so the cap
    // starts even if the package turns out to hold no coins.
    this.incentivizedFbConnectStore.setDateLastAcceptedOffer(now());
    // Only the first product counts. No products, a product that isn't coins or a quantity of 0
    // throws, which `acceptIncentivizedOffer` shows as an error and answers with false.
    const [product] = answer?.package_products ?? [];
    const isCoins = product && this.economyStore.isProductCoinType(product.product_identifier);
    if (!isCoins || !product.quantity) throw new Error('unexpectedly failure, maybe misconfigured package');
  }

  // In the settings

  async showSettingsDisconnectDialog(): Promise<void> {
    const { DisconnectDialog } = await loadDialogs();
    this.dialogUIStore.show(() => <DisconnectDialog />);
  }

  disconnectFromFacebook(): void {
    this.facebookUIStore.disconnectFromFacebook();
    taxonomy.trackDisconnected();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    IncentivizedFbConnectUIStore: IncentivizedFbConnectUIStore;
  }
}
