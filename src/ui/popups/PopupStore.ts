import { action, computed, observable, observableRef, reaction, runInAction, when } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  lazyInject,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { tryStringify } from '@/core/utils/tryStringify';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { PopupEventsUIStore } from './first-use/PopupEventsUIStore';
import { askOpenQuestion, isAsking } from './askOpenQuestion';
import { findBoard, isAfterMove, onBoardMoment } from './boardMoments';
import { greetings } from './greetings';
import type { DynamicPopupRequest, ImmediatePopup, IPopupStore } from './IPopupStore';
import { PopupGroup } from './PopupGroup';
import { PopupQueue } from './PopupQueue';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';
import { PopupType } from './PopupType';
import type { QueuedPopup } from './QueuedPopup';
import { showUntilOver } from './showUntilOver';

/** The native part has asked to hold the popups of the start. */
const kNativeStartUp = 'Native start-up';

/**
 * Shows popups one at a time: those that features queue, and the scheduled ones that are due when something happens in
 * the app. What happens while popups are held is not made up for later.
 */
export class PopupStore extends PopupQueue implements IPopupStore {
  /** What others have told of the dialogs that they show past the queue. */
  @observableRef accessor nonQueuedShowingPopups: ReadonlySet<string> = new Set();
  /** Written here, for the native part. */
  readonly isRNShowingPopup = new BridgeObservable(BridgeObservableNames.IsRNShowingPopup, false, false);
  /** Until the popups of the start have been looked for, where the player goes belongs to the start. */
  isColdLaunch = true;
  /** Its popups have yet to be found. */
  @observable private accessor isLaunching = true;
  /** Events whose popups are still being looked for. */
  @observable private accessor openEvents = 0;

  @lazyInject(ScreenStoreTypes.PopupEvents) private accessor popupEventsUIStore!: PopupEventsUIStore;

  constructor(
    loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly hybridAppStore = inject(DomainStoreTypes.HybridApp),
    dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly scheduledPopupStore = inject(ScreenStoreTypes.ScheduledPopup),
    private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents),
  ) {
    super(ScreenStoreTypes.Popup, loggingService, dialogUIStore);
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
      () => this.isBoardBusy,
      isBusy => !isBusy && this.checkAndProcessQueue(),
      { name: 'PopupStore.isBoardBusy' },
    );
    askOpenQuestion(this);
    reaction(
      () => Boolean(this.forcedUpdate?.hasSeenForcedUpdateForSession) && !this.isBlockedForForceUpdate,
      isOver => isOver && this.checkAndProcessQueue(),
      { name: 'PopupStore.isblockedForForceUpdate' },
    );
  }

  /** The next player begins like after a start. Callers of `suppressPopups` must release their own reason. */
  override forgetPlayer(): void {
    this.queue = [];
    this.clearCurrentPopup();
    if (this.isColdLaunch) return;
    this.isColdLaunch = this.isLaunching = true;
    void this.surfaceColdLaunch();
  }

  get isShowingPopup(): boolean {
    return this.isRNShowingPopup.value || this.isNativeShowingPopup.value;
  }

  /** Whether a popup waits for something to happen, as it asked to: most often the player's next move. */
  @computed get awaitingPopupAfterMove(): boolean {
    return this.queue.some(({ waitsForEvent }) => waitsForEvent);
  }

  queueDynamicPopup(request: DynamicPopupRequest): void {
    const { uniqueKey, group, isGreeting, show, dismissPromise, endsWithShow } = request;
    const { immediate = true, force = false } = request;
    if (uniqueKey === this.currentDismissUniqueKey) {
      const message = 'Attempted to queue popup identical to one already showing.';
      return this.loggingService.error(`PopupStore.QueueDynamicPopup: ${uniqueKey}`, message);
    }
    // It may fail before its popup's turn comes, and is looked at then.
    dismissPromise?.catch(() => {});
    const popup: QueuedPopup = {
      uniqueKey,
      type: PopupType.Dynamic,
      group,
      isGreeting,
      canShowNext: true,
      config: null,
      show: endsWithShow ? async () => show() : () => showUntilOver(show, dismissPromise),
    };
    if (!this.isWelcomeToday(group)) return undefined;
    if (this.isOpeningAnother) this.showPopup({ ...popup, passes: this.currentPopup?.passes });
    else this.queuePopups([popup], immediate, force);
  }

  showAtOnce(popup: ImmediatePopup): boolean {
    if (this.hasJustInterrupted || !this.mayInterrupt(popup.group)) return false;
    this.showPopup({ ...popup, type: PopupType.Dynamic, canShowNext: true, config: null });
    return true;
  }

  mayInterrupt(group: PopupGroup): boolean {
    return this.isWelcomeToday(group) && (group === PopupGroup.Answer || !this.isInFirstGame);
  }

  protected isWelcomeToday(group: PopupGroup): boolean {
    return this.scheduledPopupStore.mayInterrupt(group);
  }

  protected get isInFirstGame(): boolean {
    const { attachedGameId } = findBoard() ?? {};
    if (!this.isPlaying || attachedGameId === undefined) return false;
    return DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.isFirstGame(attachedGameId) ?? false;
  }

  protected recordInterruption(group: PopupGroup): void {
    this.scheduledPopupStore.recordInterruption(group);
  }

  protected get isPlaying(): boolean {
    return this.navigationService.isOnGameboard;
  }

  @computed get isBoardBusy(): boolean {
    const { attachedGameId, canShowPopups, gameUIState } = findBoard() ?? {};
    const isOver = gameUIState?.gameState === GameUIState.EOG;
    return this.isPlaying && attachedGameId !== undefined && !canShowPopups && !isOver;
  }

  get looksForPopups(): boolean {
    return this.isLaunching || this.openEvents > 0;
  }

  get hearsEvents(): boolean {
    return !this.looksForPopups && this.isFree;
  }

  private get isFree(): boolean {
    return !this.arePopupsSuppressed && !this.currentPopup && !this.isNativeShowingPopup.value;
  }

  async triggerPopupSurfacingEvent(event: PopupSurfacingEvent): Promise<void> {
    const count = action((change: number) => (this.openEvents += change));
    count(1);
    try {
      await this.surface(event);
    } finally {
      count(-1);
    }
  }

  private async surface(event: PopupSurfacingEvent): Promise<void> {
    await this.hybridAppStore.whenListenersRegistered;
    // What comes by itself waits for it. On a board nobody asks.
    await when(() => this.isPlaying || !isAsking(this));
    if (greetings.all().length > 0) await Promise.allSettled(greetings.all().map(greeting => greeting()));
    if (!this.isFree) return;
    const { currentRoute, isNavigatorAvailable } = this.navigationService;
    if (isNavigatorAvailable && !currentRoute) {
      const message = 'Unable to trigger popup due to unknown screen';
      return this.loggingService.error('PopupStore triggerPopupSurfacingEvent', message);
    }
    const due = await this.scheduledPopupStore.getPopupsForEvent(event, currentRoute);
    // The player went on while features were asked: these were found for the screen before.
    if (this.navigationService.currentRoute !== currentRoute) return;
    const { isRNPopupEventsEnabled, allPopupKeys } = this.popupEventsStore;
    const popups = isRNPopupEventsEnabled ? due.filter(({ uniqueKey }) => !allPopupKeys.includes(uniqueKey)) : due;
    runInAction(() => (this.queue = this.queue.map(popup => ({ ...popup, waitsForEvent: false }))));
    this.queuePopups(popups, true, false);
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

  @computed private get showsOrHoldsPopup(): boolean {
    if (this.currentPopup) return !this.currentPopup.allowOtherPopups;
    return this.queue.some(this.isForHere) || this.nonQueuedShowingPopups.size > 0;
  }

  /**
   * A popup that shows may have put up nothing yet. What is queued then is what it opens, a tooltip for instance. That
   * goes ahead: behind the popup that opens it, it would wait for itself.
   */
  private get isOpeningAnother(): boolean {
    return this.currentPopup?.passes !== undefined && !this.dialogUIStore.isShowingDialog;
  }

  /** Waits until it is known whether first-use popups come before all others: an event while popups are held is lost. */
  private async surfaceColdLaunch(): Promise<void> {
    await this.hybridAppStore.whenListenersRegistered;
    await when(() => !this.popupEventsUIStore.isStartingUp);
    this.isColdLaunch = false;
    await this.triggerPopupSurfacingEvent(PopupSurfacingEvent.ColdLaunch);
    runInAction(() => (this.isLaunching = false));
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
    } else this.checkAndProcessQueue();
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

declare module '@/core/container/Token' {
  interface Bound {
    PopupStore: PopupStore;
  }
}
