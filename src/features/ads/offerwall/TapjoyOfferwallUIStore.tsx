import { action, observable, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { otherCompany } from '@/features/compliance';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import type { RNTapjoyBridge } from './RNTapjoyBridge';
import { kTapjoyOfferwallStore } from './TapjoyOfferwallStore';
import type { TapjoyOfferwallStoreCellPosition } from './TapjoyOfferwallStoreCellPosition';
import { TapjoyOfferwallTaxonomy } from './TapjoyOfferwallTaxonomy';

const kLogTag = 'TapjoyOfferwallUIStore';
/** After this time the player is in the middle of something else, and the offers no longer open by themselves. */
const kConnectionLimit = 10 * kSecondInMillis;

/** Players wait no longer for the news of their coins. */
const kSyncLimit = 2 * kSecondInMillis;

const dialogs = () => loadedWithTexts(import('./offerwallDialogs'));

/** Servers write times as numbers or as texts. */
const timeOf = (time: string | number | null | undefined): number => Number(time) || Date.parse(String(time)) || 0;

/** Opens the offerwall, and tells players once of the coins that they have earned there: at once, or when they return. */
export class TapjoyOfferwallUIStore extends InjectableBase implements ClientDataBlobProducer {
  /** The time of the last payment that the player has been shown, on any device. */
  @serialisable() @observable accessor lastGrantTimeSeen = 0;
  /** On the server's clock; 0 while no coins are expected. */
  @serialisable() @observable accessor lastOfferwallDismissedTime = 0;
  private loadingSpinnerDialog: ContentSurfacingController | undefined;
  /** As last asked for. */
  private lastGrantTime = 0;

  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly tapjoyOfferwallStore = inject(kTapjoyOfferwallStore),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(ScreenStoreTypes.TapjoyOfferwall);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('isEnabled', () => this.isEnabled, this.listen);
  }

  override forgetPlayer(): void {
    this.closeLoadingScreen();
    this.lastGrantTime = 0;
  }

  buildLocalData() {
    return { lastGrantTimeSeen: this.lastGrantTimeSeen };
  }

  /** Whichever device has shown more. */
  @action mergeStorageBlobWithLocal({ lastGrantTimeSeen = 0 }: { readonly lastGrantTimeSeen?: number }): void {
    this.lastGrantTimeSeen = Math.max(this.lastGrantTimeSeen, Number(lastGrantTimeSeen) || 0);
  }

  // What the experiment says

  get optimization() {
    return this.initialized
      ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.TapjoyOfferwall)
      : undefined;
  }
  get isEnabled(): boolean {
    return this.optimization?.getVariable('enabled') ?? false;
  }
  get shouldDisplayStoreCell(): boolean {
    return this.isEnabled && (this.optimization?.getVariable('main_store_enabled') ?? false);
  }
  get mainStorePosition(): TapjoyOfferwallStoreCellPosition | undefined {
    const position = this.isEnabled ? this.optimization?.getVariable('main_store_position') : undefined;
    return position as TapjoyOfferwallStoreCellPosition | undefined;
  }

  // The way there

  canHandleDeepLink = (): boolean => this.isEnabled;

  async executeDeepLink(): Promise<void> {
    if (!this.isEnabled) return;
    const isSamePlayer = samePlayer();
    const isConnected = await comesTrue(() => this.tapjoyOfferwallStore.isTapjoyConnected, kConnectionLimit);
    if (!isSamePlayer()) return;
    await (isConnected ? this.displayOfferwall() : this.displayOfferwallSurfacingError());
  }

  async displayOfferwall(): Promise<void> {
    if (!this.isEnabled) return;
    const tag = `${kLogTag} displayOfferwall`;
    const placementId = this.configStore.getString('TapjoyPlacementId');
    const bridge = otherCompany<RNTapjoyBridge>('RNTapjoyBridge');
    const fault = placementId ? !bridge?.displayOfferwallWithPlacement && 'No bridge' : 'No placementId';
    try {
      if (fault) throw new Error(fault);
      const { OfferwallLoadingDialog } = await dialogs();
      this.closeLoadingScreen();
      // Before the call: its answer takes the screen away.
      this.loadingSpinnerDialog = this.dialogUIStore.show(() => <OfferwallLoadingDialog />);
      this.loggingService.leaveBreadcrumb(`${tag} ${placementId}`);
      bridge!.displayOfferwallWithPlacement!(placementId);
    } catch (error) {
      this.loggingService.error(tag, error);
      await this.displayOfferwallSurfacingError();
    }
  }

  private closeLoadingScreen(): void {
    void this.loadingSpinnerDialog?.dismiss();
    this.loadingSpinnerDialog = undefined;
  }

  private async displayOfferwallSurfacingError(): Promise<void> {
    this.closeLoadingScreen();
    const { OfferwallErrorDialog } = await dialogs();
    this.dialogUIStore.show(() => <OfferwallErrorDialog />);
  }

  // What comes of it

  private readonly listen = (isEnabled: boolean): void => {
    const { eventEmitterService } = this;
    const change = isEnabled ? 'addListener' : 'removeListener';
    eventEmitterService[change](HybridAppEvents.TapjoyOfferwallDismissed, this.offerwallDismissed);
    eventEmitterService[change](HybridAppEvents.TapjoyFailedToDisplayPlacement, this.failedToDisplayPlacement);
    eventEmitterService[change](AppLifeCycleEvent.WarmLaunch, this.lookForCoins);
  };

  private readonly failedToDisplayPlacement = (reason: string): void => {
    this.loggingService.error(`${kLogTag} failedToDisplayPlacement`, `Failed to display placement [${reason}]`);
    void this.displayOfferwallSurfacingError();
  };

  private readonly offerwallDismissed = async (isOver: boolean): Promise<void> => {
    this.closeLoadingScreen();
    if (!isOver) return;
    const isSamePlayer = samePlayer();
    runInAction(() => (this.lastOfferwallDismissedTime = TimeUtils.serverTime));
    if (await this.findNewGrant()) return this.displayRewardsGranted();
    if (isSamePlayer()) await this.debugDisplayOfferwallRewards();
  };

  /** Tells returning players of coins that have come meanwhile. The open offerwall would hide that message. */
  private readonly lookForCoins = async (): Promise<void> => {
    if (this.loadingSpinnerDialog?.isOnScreen || !this.withinRewardMonitoringTime) return;
    if (await this.findNewGrant()) await this.displayRewardsGranted();
  };

  get withinRewardMonitoringTime(): boolean {
    const limit = this.configStore.getNumber('TapjoyRewardCheckTimeMillis');
    return TimeUtils.serverTime < this.lastOfferwallDismissedTime + limit;
  }

  get lastTapjoyGrantTimeFromStore(): string | number | undefined {
    return this.userStore.loggedInUser?.last_tapjoy_grant_time;
  }

  private async findNewGrant(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const data = await this.userStore.fetchUserData({ force: true, fields: ['last_tapjoy_grant_time'] });
    if (!isSamePlayer()) return false;
    this.lastGrantTime = Math.max(
      this.lastGrantTime,
      timeOf(data?.last_tapjoy_grant_time as string | number | undefined),
    );
    if (this.lastGrantTime <= this.lastGrantTimeSeen) return false;
    // Another device may have shown it meanwhile.
    await promiseWithTimeout(DependencyContainer.get(DomainStoreTypes.RemoteStorage).syncBlob(), kSyncLimit);
    return isSamePlayer() && this.lastGrantTime > this.lastGrantTimeSeen;
  }

  get shouldDisplayRewardsGrantedOnColdLaunch(): boolean {
    return this.isEnabled && timeOf(this.lastTapjoyGrantTimeFromStore) > this.lastGrantTimeSeen;
  }

  /** For the launch: another device may have shown the payment already. Where that is learnt late, home asks again. */
  async shouldCelebrateAtLaunch(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const isShared = await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
    if (!isShared && isSamePlayer()) void this.askAgainAtHome();
    return isShared && this.shouldDisplayRewardsGrantedOnColdLaunch;
  }

  private async askAgainAtHome(): Promise<void> {
    const isSamePlayer = samePlayer();
    const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
    await when(() => areDevicesKnown() && navigationService.isOnGameList);
    const isDue = isSamePlayer() && this.shouldDisplayRewardsGrantedOnColdLaunch;
    if (isDue) this.eventEmitterService.emit(AppEvents.TriggerPopup, { trigger: PopupTriggerKey.OnColdLaunch });
  }

  /** Shows each payment once, although several events can report it. */
  async displayRewardsGranted(): Promise<void> {
    const isSamePlayer = samePlayer();
    const { TapjoyCoinGrantOverlay } = await dialogs();
    const grantTime = Math.max(this.lastGrantTime, timeOf(this.lastTapjoyGrantTimeFromStore));
    if (!isSamePlayer() || grantTime <= this.lastGrantTimeSeen) return;
    this.showGrant(TapjoyCoinGrantOverlay);
    runInAction(() => {
      this.lastGrantTimeSeen = grantTime;
      this.lastOfferwallDismissedTime = 0;
    });
    void this.economyStore.syncCoins();
  }

  private showGrant(Overlay: () => React.ReactNode): void {
    TapjoyOfferwallTaxonomy.trackOfferwallGrantDialog('view');
    this.dialogUIStore.show(() => <Overlay />);
  }

  // For developers

  async debugDisplayOfferwallRewards(): Promise<void> {
    const { TapjoyOfferwallPendingOffersOverlay } = await dialogs();
    this.dialogUIStore.show(() => <TapjoyOfferwallPendingOffersOverlay />);
  }

  async debugDisplayCoinsGranted(): Promise<void> {
    this.showGrant((await dialogs()).TapjoyCoinGrantOverlay);
  }

  @action debugClearLastGrantTimeSeen(): void {
    this.lastGrantTimeSeen = 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    TapjoyOfferwallUIStore: TapjoyOfferwallUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.TapjoyOfferwallDismissed]: [isOver: boolean];
    [HybridAppEvents.TapjoyFailedToDisplayPlacement]: [reason: string];
  }
}
