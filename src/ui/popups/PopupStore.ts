import { action, computed, observableRef, reaction, runInAction, when } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject, lazyInject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { AppEvents } from '@/core/events/AppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { tryStringify } from '@/core/utils/tryStringify';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { PopupEventsUIStore } from '../popup-events/PopupEventsUIStore';
import { isAfterMove, onBoardMoment } from './boardMoments';
import type { DynamicPopupRequest, IPopupStore } from './IPopupStore';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';
import { PopupType } from './PopupType';
import type { QueuedPopup } from './QueuedPopup';
import { showUntilOver } from './showUntilOver';

/** The native part has asked to hold the popups of the start. */
const kNativeStartUp = 'Native start-up';

interface WaitingPopup extends QueuedPopup {
  /** No suppression holds it. */
  readonly isForced: boolean;
  readonly waitsForEvent: boolean;
}

/**
 * Shows popups one at a time: those that features queue, and the scheduled ones that are due when something happens in
 * the app. What happens while popups are held is not made up for later.
 */
export class PopupStore extends InjectableBase implements IPopupStore {
  @observableRef accessor queue: readonly WaitingPopup[] = [];
  @observableRef accessor currentPopup: QueuedPopup | undefined;
  @observableRef accessor currentDismissPromise: Promise<void> | undefined;
  /** What others have told of the dialogs that they show past the queue. */
  @observableRef accessor nonQueuedShowingPopups: ReadonlySet<string> = new Set();
  /** Why popups are held at present. */
  @observableRef accessor popupSuppressionReason: ReadonlySet<string> = new Set();

  /** Written here, for the native part. */
  readonly isRNShowingPopup = new BridgeObservable(BridgeObservableNames.IsRNShowingPopup, false, false);
  /** Written by the native part. */
  readonly isNativeShowingPopup = new BridgeObservable(BridgeObservableNames.IsNativeShowingPopup, false, false);

  /** Until the popups of the start have been looked for, where the player goes belongs to the start. */
  isColdLaunch = true;

  private waitingForNativePopupsReaction: (() => void) | undefined;
  @lazyInject(ScreenStoreTypes.PopupEvents) private accessor popupEventsUIStore!: PopupEventsUIStore;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly hybridAppStore = inject(DomainStoreTypes.HybridApp),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly scheduledPopupStore = inject(ScreenStoreTypes.ScheduledPopup),
    private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents),
  ) {
    super(ScreenStoreTypes.Popup);
    this.awaitDependenciesAndInit([navigationService, hybridAppStore, dialogUIStore, scheduledPopupStore]);
  }

  override initDefaultValues(): void {
    const listen = (event: string, listener: (payload: never) => unknown) =>
      this.eventEmitterService.addListener(event, listener);
    listen(HybridAppEvents.SuppressStartUpPopUps, this.handleNativeSuppressStartUpPopupsEvent);
    listen(NavigationEvent.Navigate, this.handleNavigationEvent);
    listen(AppLifeCycleEvent.WarmLaunch, this.handleAppBecameActive);
    listen(AppLifeCycleEvent.Background, this.handleAppBackground);
    listen(NavigationEvent.ShowDialog, this.handleShowDialogEvent);
    listen(NavigationEvent.DismissDialog, this.handleDismissDialogEvent);
    listen(AppEvents.NavigatedToInventoryTab, this.handleNavigationToInventory);
    const name = 'PopupStore.isRNShowingPopup';
    reaction(
      () => this.showsOrHoldsPopup,
      () => this.updateRNShowingPopupStatus(),
      { name },
    );
  }

  override async init(): Promise<void> {
    void this.isNativeShowingPopup.updateFromNative();
    void this.surfaceColdLaunch();
    onBoardMoment(
      'PopupStore.PostEvent',
      board => this.initialized && isAfterMove(board),
      () => this.triggerPopupSurfacingEvent(PopupSurfacingEvent.PostMove),
    );
    onBoardMoment(
      'PopupStore.EOG',
      board => this.initialized && board.gameUIState?.gameState === GameUIState.EOG && !board.isAttachedToOnboarding,
      () => this.triggerPopupSurfacingEvent(PopupSurfacingEvent.EOG),
    );
    reaction(
      () => Boolean(this.forcedUpdate?.hasSeenForcedUpdateForSession) && !this.isBlockedForForceUpdate,
      isOver => isOver && this.checkAndProcessQueue(),
      { name: 'PopupStore.isblockedForForceUpdate' },
    );
  }

  /** The next player begins like after a start. Who holds popups for a reason takes it back. */
  override forgetPlayer(): void {
    this.queue = [];
    this.clearCurrentPopup();
    if (this.isColdLaunch) return;
    this.isColdLaunch = true;
    void this.surfaceColdLaunch();
  }

  get currentDismissUniqueKey(): string | undefined {
    return this.currentPopup?.uniqueKey;
  }

  get isShowingPopup(): boolean {
    return this.isRNShowingPopup.value || this.isNativeShowingPopup.value;
  }

  @computed get arePopupsSuppressed(): boolean {
    return this.popupSuppressionReason.size > 0;
  }

  /** Whether a popup waits for something to happen, as it asked to: most often the player's next move. */
  @computed get awaitingPopupAfterMove(): boolean {
    return this.queue.some(({ waitsForEvent }) => waitsForEvent);
  }

  queueDynamicPopup({ uniqueKey, show, dismissPromise, immediate = true, force = false }: DynamicPopupRequest): void {
    if (uniqueKey === this.currentDismissUniqueKey) {
      const message = 'Attempted to queue popup identical to one already showing.';
      return this.loggingService.error(`PopupStore.QueueDynamicPopup: ${uniqueKey}`, message);
    }
    // It may fail before its popup's turn comes, and is looked at then.
    dismissPromise?.catch(() => {});
    const popup: QueuedPopup = {
      uniqueKey,
      type: PopupType.Dynamic,
      canShowNext: true,
      config: null,
      show: () => showUntilOver(show, dismissPromise),
    };
    if (this.isOpeningAnother) this.showPopup({ ...popup, passes: this.currentPopup?.passes });
    else this.queuePopups([popup], immediate, force);
  }

  async triggerPopupSurfacingEvent(event: PopupSurfacingEvent): Promise<void> {
    await this.hybridAppStore.whenListenersRegistered;
    if (this.arePopupsSuppressed || this.currentPopup || this.isNativeShowingPopup.value) return;
    const { currentRoute, isNavigatorAvailable } = this.navigationService;
    if (isNavigatorAvailable && !currentRoute) {
      const message = 'Unable to trigger popup due to unknown screen';
      return this.loggingService.error('PopupStore triggerPopupSurfacingEvent', message);
    }
    const due = await this.scheduledPopupStore.getPopupsForEvent(event, currentRoute);
    const { isRNPopupEventsEnabled, allPopupKeys } = this.popupEventsStore;
    const popups = isRNPopupEventsEnabled ? due.filter(({ uniqueKey }) => !allPopupKeys.includes(uniqueKey)) : due;
    runInAction(() => (this.queue = this.queue.map(popup => ({ ...popup, waitsForEvent: false }))));
    this.queuePopups(popups, true, false);
  }

  suppressPopups(suppress: boolean, reason: string, suppressNative = true): void {
    const reasons = new Set(this.popupSuppressionReason);
    if (suppress) reasons.add(reason);
    else reasons.delete(reason);
    const before = this.arePopupsSuppressed;
    runInAction(() => (this.popupSuppressionReason = reasons));
    const { arePopupsSuppressed } = this;
    if (arePopupsSuppressed === before) return;
    this.loggingService.leaveBreadcrumb('suppressPopups', { arePopupsSuppressed, reason, suppressNative });
  }

  reset(): void {
    this.scheduledPopupStore.resetCooldowns();
  }

  debugGetPopupState(): string {
    return [
      `current=${this.currentDismissUniqueKey ?? 'none'}`,
      `awaitMove=${this.awaitingPopupAfterMove}`,
      `nativeShowing=${this.isNativeShowingPopup.value}`,
      `Suppression Reasons=${JSON.stringify([...this.popupSuppressionReason])}`,
      `queue=${JSON.stringify(this.queue.map(({ uniqueKey }) => uniqueKey))}`,
    ].join('\n');
  }

  updateRNShowingPopupStatus(): void {
    this.isRNShowingPopup.set(this.showsOrHoldsPopup);
  }

  /** Adds popups behind those that wait. A scheduled one that two events have found at once waits only once. */
  @action queuePopups(popups: readonly QueuedPopup[], immediate: boolean, force: boolean): void {
    const known = [...this.queue, this.currentPopup].filter(popup => popup?.type === PopupType.Scheduled);
    const isNew = ({ type, uniqueKey }: QueuedPopup) =>
      type !== PopupType.Scheduled || !known.some(popup => popup?.uniqueKey === uniqueKey);
    const added = popups.filter(isNew).map(popup => ({ ...popup, isForced: force, waitsForEvent: !immediate }));
    this.queue = [...this.queue, ...added];
    if (immediate) this.checkAndProcessQueue();
  }

  /** Shows the first popup that nothing holds. */
  checkAndProcessQueue(): void {
    const next = this.queue.find(popup => !popup.waitsForEvent && this.canShow(popup));
    if (next) this.showPopup(next);
    else if (this.isNativeShowingPopup.value && this.queue.length > 0) this.startNativePopupDismissalReaction();
  }

  /** Whether a popup could show at once: nothing else is up, and no reason holds it but the one that it passes. */
  canShow({
    passes,
    isForced = false,
  }: {
    readonly passes?: string | undefined;
    readonly isForced?: boolean;
  }): boolean {
    if (this.currentPopup || this.isNativeShowingPopup.value || this.isBlockedForForceUpdate) return false;
    return isForced || [...this.popupSuppressionReason].every(reason => reason === passes);
  }

  startNativePopupDismissalReaction(): void {
    this.waitingForNativePopupsReaction ??= reaction(
      () => this.isNativeShowingPopup.value,
      isShowing => {
        if (isShowing) return;
        this.waitingForNativePopupsReaction?.();
        this.waitingForNativePopupsReaction = undefined;
        this.checkAndProcessQueue();
      },
      { name: 'PopupStore.whenNativePopupDismisses' },
    );
  }

  private get forcedUpdate() {
    return DependencyContainer.find(ScreenStoreTypes.ForceUpdate);
  }

  private get isBlockedForForceUpdate(): boolean {
    return this.forcedUpdate?.isBlockedForForceUpdate ?? false;
  }

  @computed private get showsOrHoldsPopup(): boolean {
    if (this.currentPopup) return !this.currentPopup.allowOtherPopups;
    return this.queue.length > 0 || this.nonQueuedShowingPopups.size > 0;
  }

  /**
   * Whoever holds popups shows one of its own, and that has put nothing up yet: what is queued now is what it opens, a
   * tooltip for instance. It takes the place, for behind the popup that opens it, it would wait for itself.
   */
  private get isOpeningAnother(): boolean {
    return this.currentPopup?.passes !== undefined && !this.dialogUIStore.isShowingDialog;
  }

  @action private showPopup(popup: QueuedPopup): void {
    this.queue = this.queue.filter(other => other !== popup);
    this.currentPopup = popup;
    this.currentDismissPromise = this.showToEnd(popup).then(() => this.handlePopupOver(popup));
  }

  /** Never fails: a popup that does is over once no dialog shows, and the others go on. */
  private async showToEnd(popup: QueuedPopup): Promise<void> {
    try {
      await popup.show();
    } catch (error) {
      this.loggingService.error(`PopupStore ${popup.uniqueKey}`, error);
      await when(() => !this.dialogUIStore.isShowingDialog);
    }
  }

  @action private handlePopupOver(popup: QueuedPopup): void {
    if (this.currentPopup !== popup) return;
    this.clearCurrentPopup();
    if (!popup.canShowNext) this.dropScheduledPopups();
    this.checkAndProcessQueue();
  }

  @action private clearCurrentPopup(): void {
    this.currentPopup = undefined;
    this.currentDismissPromise = undefined;
  }

  /** They are due again at the next event that asks for them. */
  @action private dropScheduledPopups(): void {
    this.queue = this.queue.filter(({ type }) => type !== PopupType.Scheduled);
  }

  /** Waits until it is known whether first-use popups come before all others: an event while popups are held is lost. */
  private async surfaceColdLaunch(): Promise<void> {
    await this.hybridAppStore.whenListenersRegistered;
    await when(() => !this.popupEventsUIStore.isStartingUp);
    this.isColdLaunch = false;
    await this.triggerPopupSurfacingEvent(PopupSurfacingEvent.ColdLaunch);
  }

  private readonly handleAppBecameActive = (): void => {
    if (!this.isColdLaunch) void this.triggerPopupSurfacingEvent(PopupSurfacingEvent.WarmLaunch);
  };

  /** A start that the native part has held is over when the player leaves. */
  private readonly handleAppBackground = (): void => this.suppressPopups(false, kNativeStartUp);

  private readonly handleNativeSuppressStartUpPopupsEvent = (isHolding: unknown): void =>
    this.suppressPopups(isHolding !== false, kNativeStartUp);

  private readonly handleNavigationEvent = (route: NavigationRouteName): void => {
    // They were found for the screen that the player has left.
    this.dropScheduledPopups();
    if (route === 'GameList' && !this.isColdLaunch) {
      void this.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToGameList);
    }
  };

  private readonly handleNavigationToInventory = (): void =>
    void this.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToInventory);

  private readonly handleShowDialogEvent = (dialog: unknown): void => this.noteDialog(dialog, true);
  private readonly handleDismissDialogEvent = (dialog: unknown): void => this.noteDialog(dialog, false);

  @action private noteDialog(dialog: unknown, isShowing: boolean): void {
    const dialogs = new Set(this.nonQueuedShowingPopups);
    const name = tryStringify(dialog, '');
    if (isShowing) dialogs.add(name);
    else dialogs.delete(name);
    this.nonQueuedShowingPopups = dialogs;
  }
}
