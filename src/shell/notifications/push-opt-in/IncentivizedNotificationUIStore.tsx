import { action, computed, observable, when } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import {
  AuthorizationStatus,
  IncentivizedNotificationEnabledStatus,
  IncentivizedNotificationType,
} from './optInStatuses';
import { gameMoveFilter } from './gameMoves';
import { IncentivizedNotificationTaxonomy as taxonomy } from './IncentivizedNotificationTaxonomy';
import { loadDialogs } from './loadDialogs';
import { PermissionPrompts } from './PermissionPrompts';
import { PushPermission } from './PushPermission';

const kRewardPackage = 'lrm_incentivized_push_notifications_reward_1';
const kName = 'IncentivizedNotificationUIStore';
const { Authorized, Denied } = AuthorizationStatus;
const { WithReward, WithoutReward } = IncentivizedNotificationType;

/**
 * Asks players every so many moves to allow notifications, and pays them for it. Our own prompt, the soft one, leads to
 * the system's question, the hard one, or to the system's settings where the player has refused before.
 */
export class IncentivizedNotificationUIStore extends InjectableBase {
  @serialisable() @observable accessor gameMoveCount = 0;
  /** When the last soft prompt opened: server time in milliseconds. */
  @serialisable() @observable accessor lastShown = 0;
  /** The player has gone to the system's settings for a reward, which is owed once notifications are allowed. */
  @serialisable() @observable accessor userAcceptedDialogWithReward = false;
  /** A prompt of either kind is on screen. */
  @observable accessor isShowingDialog = false;

  /** Tells the native part whether there is such an offer. */
  readonly incentNotifEnabledStatus = new BridgeObservable<string>(
    BridgeObservableNames.IncentNotifEnabledStatus,
    IncentivizedNotificationEnabledStatus.awaitingFetch,
    false,
  );
  private readonly permission = new PushPermission(kName);
  private readonly prompts = new PermissionPrompts(this, this.permission);

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly remoteStore = inject(DomainStoreTypes.IncentivizedNotification),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.IncentivizedNotification);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, move => gameMoveFilter.get()(this.countMove)(move));
  }

  override async init(): Promise<void> {
    this.follow(
      'whenOptimizationFetched',
      () => this.enabledStatus,
      status => this.incentNotifEnabledStatus.set(status),
    );
    await this.localStorageService.hydrate(this.name, this);
    const status = await this.getAuthorizationStatus();
    taxonomy.trackPNEnabledSession(status === Authorized);
    if (this.userAcceptedDialogWithReward && status === Authorized) void this.payWhatIsOwed();
  }

  override forgetPlayer(): void {
    this.prompts.endSoftPrompt();
  }

  @computed get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.IncentivizedNotification);
  }
  get enabled(): boolean {
    return this.optimization.getVariable('enabled');
  }
  get softDisabled(): boolean {
    return this.optimization.getVariable('soft_disabled');
  }
  get incentEnabled(): boolean {
    return this.optimization.getVariable('incent_enabled');
  }
  get promptRate(): readonly number[] {
    return this.optimization.getVariable('prompt_rate');
  }
  get coinAmount(): number {
    return this.optimization.getVariable('coin_amount');
  }
  get cooldownSeconds(): number {
    return this.optimization.getVariable('cooldown_seconds');
  }
  get claimCapSeconds(): number {
    return this.optimization.getVariable('claim_cap_seconds');
  }

  get cooldownCompleteDate(): Date {
    return new Date(this.lastShown + this.cooldownSeconds * kSecondInMillis);
  }

  get hasCooldownPassed(): boolean {
    return TimeUtils.serverTime > this.cooldownCompleteDate.getTime();
  }

  get claimCapCompleteDate(): Date {
    return new Date(this.remoteStore.dateLastAcceptedOffer + this.claimCapSeconds * kSecondInMillis);
  }

  /** Whether the player may be promised coins now. */
  get canUserAcceptOffer(): boolean {
    if (!this.incentEnabled) return false;
    return !this.remoteStore.dateLastAcceptedOffer || TimeUtils.serverTime > this.claimCapCompleteDate.getTime();
  }

  @action markShowingDialogStatus(isShowing: boolean): void {
    this.isShowingDialog = isShowing;
  }

  @action markUserAcceptedDialogWithRewardStatus(isOwed: boolean): void {
    this.userAcceptedDialogWithReward = isOwed;
  }

  /** Nothing where the native part cannot tell, which counts as not allowed. */
  getAuthorizationStatus(): Promise<AuthorizationStatus | undefined> {
    return this.permission.fetchStatus();
  }

  /** Whether the board is to offer the prompt after the player's move. */
  async canShowPopup(): Promise<boolean> {
    await this.whenInitialized;
    if (!this.enabled) return false;
    const status = await this.getAuthorizationStatus();
    if (status === Authorized || this.isShowingDialog || !this.isPromptDue || !this.hasCooldownPassed) return false;
    if (!this.softDisabled || status !== Denied) return true;
    taxonomy.trackSoftDisabledAndDenied();
    return false;
  }

  async showPopup(): Promise<void> {
    if ((await this.getAuthorizationStatus()) === Authorized) return;
    this.queuePopup(this.canUserAcceptOffer ? WithReward : WithoutReward);
  }

  queuePopup(type: IncentivizedNotificationType): void {
    this.loggingService.leaveBreadcrumb('Showing Incentivized Dialog');
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Answer,
      uniqueKey: 'IncentivizedNotificationDialogKey',
      show: () => (this.softDisabled ? this.prompts.showHardPrompt(false) : this.prompts.showSoftPrompt(type)),
      dismissPromise: this.promptCameAndWent(),
    });
  }

  /** The same for players who follow the offer from elsewhere. Answers what they have decided in the end. */
  async startATUXFlow(type: IncentivizedNotificationType, coins?: number): Promise<AuthorizationStatus | undefined> {
    const status = await this.prompts.askForPermission(type, coins);
    if (status !== Authorized || type !== WithReward) return status;
    const granted = await this.acceptIncentivizedOffer();
    if (granted > 0) await this.congratulate(granted);
    return status;
  }

  /** Pays the reward. Answers the coins, or 0 when it has failed. What the server may still give is owed until the next start. */
  readonly acceptIncentivizedOffer = async (): Promise<number> => {
    const spinner = this.dialogUIStore.show(() => <LoadingSpinnerDialog />);
    const isSamePlayer = samePlayer();
    let isOwed = false;
    try {
      const granted = await this.economyStore.grantPackage(kRewardPackage);
      // The next player has not claimed anything yet.
      if (!isSamePlayer()) return 0;
      this.remoteStore.setDateLastAcceptedOffer(TimeUtils.serverTime);
      const [product] = granted?.package_products ?? [];
      const isPaid = product && this.economyStore.isProductCoinType(product.product_identifier) && product.quantity > 0;
      if (!isPaid) throw new Error('unexpectedly failure, maybe misconfigured package');
      return product.quantity;
    } catch (error) {
      isOwed = error instanceof RequestFailure && !isLastingRefusal(error);
      this.loggingService.error(`${kName} acceptIncentivizedOffer grantPackage ${kRewardPackage}`, error);
      taxonomy.trackCongratulationsDialog('error');
      return 0;
    } finally {
      if (isSamePlayer()) this.markUserAcceptedDialogWithRewardStatus(isOwed);
      void spinner.dismiss();
    }
  };

  @action debugResetMoveCount(): void {
    this.gameMoveCount = 0;
  }

  @action debugResetCooldown(): void {
    this.lastShown = 0;
  }

  debugResetClaimCap(): void {
    this.remoteStore.setDateLastAcceptedOffer(0);
  }

  debugReset(): void {
    this.debugResetMoveCount();
    this.debugResetCooldown();
    this.debugResetClaimCap();
  }

  private get enabledStatus(): string {
    const { awaitingFetch, enabled, disabled } = IncentivizedNotificationEnabledStatus;
    // Where the servers have no group for the player, the app's own values hold.
    const isKnown = this.optimization.variant !== undefined || this.optimizationStore.isAvailableFromNetwork;
    if (!isKnown) return awaitingFetch;
    return this.enabled ? enabled : disabled;
  }

  private get isPromptDue(): boolean {
    const { gameMoveCount, promptRate } = this;
    const last = promptRate.at(-1) ?? 0;
    return promptRate.includes(gameMoveCount) || (gameMoveCount > last && (gameMoveCount - last) % last === 0);
  }

  private readonly countMove = action((): void => {
    if (this.enabled) this.gameMoveCount += 1;
  });

  private async promptCameAndWent(): Promise<void> {
    await when(() => this.isShowingDialog, { name: `${kName}.showingDialog` });
    await when(() => !this.isShowingDialog, { name: `${kName}.notShowingDialog` });
  }

  /**
   * The app was closed while the player was in the settings, or the server was busy. What fails now is owed until the next
   * start, so it waits for a network.
   */
  private async payWhatIsOwed(): Promise<void> {
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    await when(() => DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline);
    if (!this.userAcceptedDialogWithReward) return;
    const granted = await this.acceptIncentivizedOffer();
    if (granted <= 0) return;
    this.popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'IncentivizedNotificationCongratsDialog',
      show: () => this.congratulate(granted),
    });
  }

  private async congratulate(coins: number): Promise<void> {
    const { showCongratulations } = await loadDialogs();
    showCongratulations(this.dialogUIStore, coins, this.congratsDialogOnShow);
  }

  readonly congratsDialogOnShow = (coins: number): void => taxonomy.trackCongratulationsDialog('viewed', coins);
}

declare module '@/core/container/Token' {
  interface Bound {
    IncentivizedNotificationUIStore: IncentivizedNotificationUIStore;
  }
}
