/*
 * Takes popup requests and app events and turns them into at most one queued popup on screen, with
 * a flag for the native part. Requests become queue entries in `PopupQueue`, while navigation,
 * launches, moves and ends of games go to `PopupSurfacing`, which feeds the same queue.
 * `PopupOccasions`, shared by both, says what is welcome at the moment. Reactions look at the
 * queue again when something that blocked it ends, and another one keeps the native flag in step
 * with what is shown or waiting.
 */
import { action, computed, observableRef, reaction } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { GameUIState } from '@/core/bridge/GameUIState';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { tryStringify } from '@/core/utils/tryStringify';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { askOpenQuestion } from './askOpenQuestion';
import { isAfterMove, onBoardMoment } from './boardMoments';
import type { DynamicPopupRequest, ImmediatePopup, IPopupStore } from './IPopupStore';
import type { PopupGroup } from './PopupGroup';
import type { PopupObstacle } from './PopupObstacle';
import { PopupOccasions } from './PopupOccasions';
import { PopupQueue } from './PopupQueue';
import { PopupSurfacing } from './PopupSurfacing';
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
export class PopupStore extends InjectableBase implements IPopupStore {
  /** What others have told of the dialogs that they show past the queue. */
  @observableRef accessor nonQueuedShowingPopups: ReadonlySet<string> = new Set();
  /** Written here, for the native part. */
  readonly isRNShowingPopup = new BridgeObservable(BridgeObservableNames.IsRNShowingPopup, false, false);
  /**
   * The order of these three matters. Initialisers run from top to bottom, the queue needs the
   * occasions, and the surfacing needs both. The fields further down that take over their methods
   * rely on it too.
   */
  private readonly occasions = new PopupOccasions();
  private readonly popups = new PopupQueue(this.occasions);
  private readonly surfacing = new PopupSurfacing(this.popups, this.occasions);

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly scheduledPopupStore = inject(ScreenStoreTypes.ScheduledPopup),
  ) {
    super(ScreenStoreTypes.Popup);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    // The handlers are arrow functions in fields, so they keep `this` when they are passed like
    // this.
    this.eventEmitterService.addListeners({
      [HybridAppEvents.SuppressStartUpPopUps]: this.handleNativeSuppressStartUpPopupsEvent,
      [NavigationEvent.Navigate]: this.handleNavigationEvent,
      [AppLifeCycleEvent.WarmLaunch]: this.handleAppBecameActive,
      [AppLifeCycleEvent.Background]: this.handleAppBackground,
      [NavigationEvent.ShowDialog]: this.handleShowDialogEvent,
      [NavigationEvent.DismissDialog]: this.handleDismissDialogEvent,
      [AppEvents.NavigatedToInventoryTab]: this.handleNavigationToInventory,
    });
    const name = 'PopupStore.isRNShowingPopup';
    // A reaction does not run its effect for the first value, only when the value changes.
    reaction(
      () => this.showsOrHoldsPopup,
      () => this.updateRNShowingPopupStatus(),
      { name },
    );
  }

  override async init(): Promise<void> {
    void this.isNativeShowingPopup.updateFromNative();
    // Neither call is awaited, so a slow answer from the native part or a long search does not
    // hold up `init`.
    void this.surfacing.surfaceColdLaunch();
    // `initialized` keeps a board that already looks like after a move from triggering anything
    // before this store is ready.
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
    // Popups that a busy board has kept back get no event of their own, so the queue is looked at
    // when the board comes to rest.
    reaction(
      () => this.isBoardBusy,
      isBusy => !isBusy && this.checkAndProcessQueue(),
      { name: 'PopupStore.isBoardBusy' },
    );
    askOpenQuestion(this.popups);
    // Without a `forcedUpdate` the value stays false and nothing runs. It turns true once the
    // update has been seen and no longer blocks, whichever of the two comes last.
    reaction(
      () => Boolean(this.popups.forcedUpdate?.hasSeenForcedUpdateForSession) && !this.popups.isBlockedForForceUpdate,
      isOver => isOver && this.checkAndProcessQueue(),
      { name: 'PopupStore.isblockedForForceUpdate' },
    );
  }

  /** The next player begins like after a start. Callers of `suppressPopups` must release their own reason. */
  override forgetPlayer(): void {
    this.popups.forgetPlayer();
    this.surfacing.forgetPlayer();
  }

  /**
   * Also true while a popup merely waits for this screen, and false for a current popup that
   * allows others, because the flag follows `showsOrHoldsPopup`.
   */
  get isShowingPopup(): boolean {
    return this.isRNShowingPopup.value || this.isNativeShowingPopup.value;
  }

  /** What keeps popups from coming now, if anything does. Observable. */
  get obstacle(): PopupObstacle | undefined {
    return this.popups.obstacle;
  }
  get isWayFree(): boolean {
    return this.popups.isWayFree && !this.isShowingPopup;
  }

  /** Whether a popup waits for something to happen, as it asked to: most often the player's next move. */
  @computed get awaitingPopupAfterMove(): boolean {
    return this.popups.queue.some(({ waitsForEvent }) => waitsForEvent);
  }

  /**
   * Refuses the key on screen, then drops what is not welcome today, and only then shows or
   * queues. `immediate` and `force` count only on the way through the queue.
   */
  queueDynamicPopup(request: DynamicPopupRequest): void {
    const { uniqueKey, group, isGreeting, show, dismissPromise, endsWithShow } = request;
    const { immediate = true, force = false } = request;
    if (uniqueKey === this.currentDismissUniqueKey) {
      const message = 'Attempted to queue popup identical to one already showing.';
      return this.loggingService.error(`PopupStore.QueueDynamicPopup: ${uniqueKey}`, message);
    }
    // It may fail before its popup's turn comes, and is looked at then.
    dismissPromise?.catch(() => {});
    // With `endsWithShow` the popup ends with the promise of `show`, and the async wrapper turns a
    // plain throw into a rejection. Otherwise `showUntilOver` decides when it is over.
    const popup: QueuedPopup = {
      uniqueKey,
      type: PopupType.Dynamic,
      group,
      isGreeting,
      canShowNext: true,
      config: null,
      show: endsWithShow ? async () => show() : () => showUntilOver(show, dismissPromise),
    };
    // Such a popup is dropped without a log entry and does not come later.
    if (!this.occasions.isWelcomeToday(group)) return undefined;
    // While the current popup is opening another, the new one belongs to it: it skips the queue
    // and inherits `passes`, so it gets through the same hold as its opener.
    if (this.popups.isOpeningAnother) this.showPopup({ ...popup, passes: this.currentPopup?.passes });
    else this.queuePopups([popup], immediate, force);
  }

  /**
   * Shows past the queue or not at all. On false nothing has been queued, so the caller must
   * decide what becomes of the popup.
   */
  showAtOnce(popup: ImmediatePopup): boolean {
    if (this.hasJustInterrupted || !this.mayInterrupt(popup.group)) return false;
    // The spread comes first, so that the fixed values win over anything in `popup`.
    this.showPopup({ ...popup, type: PopupType.Dynamic, canShowNext: true, config: null });
    return true;
  }

  mayInterrupt(group: PopupGroup): boolean {
    return this.occasions.mayInterrupt(group);
  }

  /** Whether a popup could show at once: nothing else is up, and no reason holds it but the one that it passes. */
  canShow(popup: Partial<QueuedPopup>): boolean {
    return this.popups.canShow(popup);
  }

  get isBoardBusy(): boolean {
    return this.occasions.isBoardBusy;
  }
  get isRacing(): boolean {
    return this.occasions.isRacing;
  }

  /**
   * These are called on this store and no longer on `popups`, so `PopupQueue` has to keep them
   * bound to itself.
   */
  readonly suppressPopups = this.popups.suppressPopups;
  readonly queuePopups = this.popups.queuePopups;
  readonly checkAndProcessQueue = this.popups.checkAndProcessQueue;
  readonly showPopup = this.popups.showPopup;
  readonly isNativeShowingPopup = this.popups.isNativeShowingPopup;
  /**
   * State is read through getters, because a field would keep the value from the time of
   * construction.
   */
  get queue(): readonly QueuedPopup[] {
    return this.popups.queue;
  }
  get currentPopup(): QueuedPopup | undefined {
    return this.popups.currentPopup;
  }
  get currentDismissUniqueKey(): string | undefined {
    return this.popups.currentDismissUniqueKey;
  }
  get hasJustInterrupted(): boolean {
    return this.popups.hasJustInterrupted;
  }
  get popupSuppressionReason(): ReadonlySet<string> {
    return this.popups.popupSuppressionReason;
  }
  get arePopupsSuppressed(): boolean {
    return this.popups.arePopupsSuppressed;
  }

  readonly triggerPopupSurfacingEvent = this.surfacing.triggerPopupSurfacingEvent;

  get isColdLaunch(): boolean {
    return this.surfacing.isColdLaunch;
  }
  get looksForPopups(): boolean {
    return this.surfacing.looksForPopups;
  }
  /**
   * False during a search even when the screen is empty, so that nothing goes ahead of what the
   * search may find.
   */
  get hearsEvents(): boolean {
    return !this.looksForPopups && this.popups.isFree;
  }

  /**
   * Touches the cooldowns only. The queue and the holds stay as they are.
   */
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

  /**
   * The current popup decides alone: one with `allowOtherPopups` gives false even when others wait
   * behind it. With none, popups queued for another screen do not count.
   */
  @computed private get showsOrHoldsPopup(): boolean {
    if (this.currentPopup) return !this.currentPopup.allowOtherPopups;
    return this.popups.queue.some(this.popups.isForHere) || this.nonQueuedShowingPopups.size > 0;
  }

  private readonly handleAppBecameActive = (): void => {
    // On a cold launch `init` has already started the search.
    if (!this.isColdLaunch) void this.triggerPopupSurfacingEvent(PopupSurfacingEvent.WarmLaunch);
  };

  /** A start that the native part has held is over when the player leaves. */
  private readonly handleAppBackground = (): void => this.suppressPopups(false, kNativeStartUp);

  /**
   * Anything but a plain false holds, including an event without a value.
   */
  private readonly handleNativeSuppressStartUpPopupsEvent = (isHolding: unknown): void =>
    this.suppressPopups(isHolding !== false, kNativeStartUp);

  private readonly handleNavigationEvent = (route: NavigationRouteName): void => {
    // They were found for the screen that the player has left.
    this.popups.dropScheduledPopups();
    // During a cold launch an arrival on the game list starts no search of its own; the queue is
    // only looked at again.
    if (route === 'GameList' && !this.isColdLaunch) {
      void this.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToGameList);
    } else this.checkAndProcessQueue();
  };

  private readonly handleNavigationToInventory = (): void =>
    void this.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToInventory);

  private readonly handleShowDialogEvent = (dialog: unknown): void => this.noteDialog(dialog, true);
  private readonly handleDismissDialogEvent = (dialog: unknown): void => this.noteDialog(dialog, false);

  @action private noteDialog(dialog: unknown, isShowing: boolean): void {
    // The set is observed by reference, so a change within the old one would go unnoticed. A copy
    // takes its place.
    const dialogs = new Set(this.nonQueuedShowingPopups);
    // The text is the identity of the dialog: showing and dismissing must give the same one, or
    // the entry stays and the native part goes on being told of a popup. Two equal dialogs count
    // as one, and the first dismissal removes it.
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

/**
 * The payloads are `unknown`, so the handlers take any value: one compares it with false, the
 * others turn it into text.
 */
declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SuppressStartUpPopUps]: [isHolding: unknown];
    [NavigationEvent.ShowDialog]: [dialog: unknown];
    [NavigationEvent.DismissDialog]: [dialog: unknown];
  }
}
