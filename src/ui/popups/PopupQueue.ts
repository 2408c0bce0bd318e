import { action, computed, observableRef, reaction, runInAction, when } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isAnswerDue } from './openQuestion';
import { PopupGroup } from './PopupGroup';
import { PopupObstacle } from './PopupObstacle';
import type { PopupOccasions } from './PopupOccasions';
import { PopupType } from './PopupType';
import type { QueuedPopup, WaitingPopup } from './QueuedPopup';

/** What popups ask of the store that makes players update. Both are observable. */
export interface ForcedUpdate {
  readonly hasSeenForcedUpdateForSession: boolean;
  /** Nothing else may show until the player has updated. */
  readonly isBlockedForForceUpdate: boolean;
}

/** In milliseconds. */
const kRestAfterPopup = 3000;

/** Shows the popups that it is given one at a time, as long as there is no reason to hold them. */
export class PopupQueue {
  @observableRef accessor queue: readonly WaitingPopup[] = [];
  @observableRef accessor currentPopup: QueuedPopup | undefined;
  @observableRef accessor currentDismissPromise: Promise<void> | undefined;
  /** Why popups are held at present. */
  @observableRef accessor popupSuppressionReason: ReadonlySet<string> = new Set();

  /** Written by the native part. */
  readonly isNativeShowingPopup = new BridgeObservable(BridgeObservableNames.IsNativeShowingPopup, false, false);

  /** The drawer of rewards that is still open below the current popup, and whose turn comes again after it. */
  private drawerBelow: QueuedPopup | undefined;
  private lastInterruption = 0;
  private waitingForNativePopupsReaction: (() => void) | undefined;

  constructor(
    private readonly occasions: PopupOccasions,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {}

  get currentDismissUniqueKey(): string | undefined {
    return this.currentPopup?.uniqueKey;
  }

  @computed get arePopupsSuppressed(): boolean {
    return this.popupSuppressionReason.size > 0;
  }

  /** The first one that is in the way. `isFree` and `isWayFree` rely on this order. Observable. */
  get obstacle(): PopupObstacle | undefined {
    if (this.arePopupsSuppressed) return PopupObstacle.Hold;
    if (this.currentPopup || this.isNativeShowingPopup.value) return PopupObstacle.Popup;
    if (this.dialogUIStore.isShowingDialog) return PopupObstacle.Dialog;
    if (!this.occasions.isPlaying && isAnswerDue()) return PopupObstacle.Question;
    if (this.occasions.isRacing) return PopupObstacle.Clock;
    return this.occasions.isBoardBusy ? PopupObstacle.Board : undefined;
  }

  /** Nothing is up, and nothing holds popups. */
  get isFree(): boolean {
    return this.obstacle !== PopupObstacle.Hold && this.obstacle !== PopupObstacle.Popup;
  }

  /** Nor is there a dialog, which may be no popup's. */
  get isWayFree(): boolean {
    return this.isFree && this.obstacle !== PopupObstacle.Dialog;
  }

  get hasJustInterrupted(): boolean {
    return this.currentPopup !== undefined || TimeUtils.isRecent(this.lastInterruption, kRestAfterPopup);
  }

  readonly suppressPopups = (suppress: boolean, reason: string, suppressNative = true): void => {
    const reasons = new Set(this.popupSuppressionReason);
    if (suppress) reasons.add(reason);
    else reasons.delete(reason);
    const before = this.arePopupsSuppressed;
    runInAction(() => (this.popupSuppressionReason = reasons));
    const { arePopupsSuppressed } = this;
    if (arePopupsSuppressed === before) return;
    this.loggingService.leaveBreadcrumb('suppressPopups', { arePopupsSuppressed, reason, suppressNative });
    // Callers go on first: they tell of an event, or that the player has gone.
    if (!arePopupsSuppressed) setTimeout(this.checkAndProcessQueue);
  };

  /** Something has happened: what has waited for that goes on with the others. */
  @action endWaitForEvent(): void {
    this.queue = this.queue.map(popup => ({ ...popup, waitsForEvent: false }));
  }

  /** Adds popups behind those that wait. A scheduled one that two events have found at once waits only once. */
  readonly queuePopups = action((popups: readonly QueuedPopup[], immediate: boolean, force: boolean): void => {
    const known = [...this.queue, this.currentPopup].filter(popup => popup?.type === PopupType.Scheduled);
    const isNew = ({ type, uniqueKey }: QueuedPopup) =>
      type !== PopupType.Scheduled || !known.some(popup => popup?.uniqueKey === uniqueKey);
    const waiting = { isForced: force, waitsForEvent: !immediate, isSamePlayer: samePlayer() };
    const { isLeftAlone, isPlaying, isRacing } = this.occasions;
    const isForHome = ({ group }: QueuedPopup) =>
      !isPlaying || (group !== PopupGroup.Answer && (isLeftAlone || isRacing));
    const added = popups.filter(isNew).map(popup => ({ ...popup, ...waiting, isForHome: isForHome(popup) }));
    this.queue = [...this.queue, ...added];
    if (immediate) this.checkAndProcessQueue();
  });

  /** Shows the first popup that nothing holds. Those that have come too late for today are due again another day. */
  readonly checkAndProcessQueue = (): void => {
    if (this.queue.some(({ group }) => !this.occasions.isWelcomeToday(group))) {
      runInAction(() => (this.queue = this.queue.filter(({ group }) => this.occasions.isWelcomeToday(group))));
    }
    const next = this.queue.find(popup => !popup.waitsForEvent && this.canShow(popup));
    if (next) this.showPopup(next);
    else if (this.isNativeShowingPopup.value && this.queue.length > 0) this.startNativePopupDismissalReaction();
  };

  /** Whether a popup could show at once: nothing else is up, and no reason holds it but the one that it passes. */
  canShow(popup: Partial<WaitingPopup>): boolean {
    return (this.occasions.isPlaying || !isAnswerDue()) && this.hasRoomFor(popup);
  }

  hasRoomFor(popup: Partial<WaitingPopup>): boolean {
    const { passes, isForced } = popup;
    if (!this.isForHere(popup) || popup.isSamePlayer?.() === false || this.isPlayerAway) return false;
    const isFree = !this.currentPopup || (isForced && this.isOnlyDrawerOpen);
    if (!isFree || this.isNativeShowingPopup.value || this.isBlockedForForceUpdate) return false;
    return Boolean(isForced) || [...this.popupSuppressionReason].every(reason => reason === passes);
  }

  /** The servers have ended the session: what waits comes when the player has signed in again. */
  private get isPlayerAway(): boolean {
    return DependencyContainer.find(DomainStoreTypes.Login)?.isSessionRefused ?? false;
  }

  /** On the board those come at any time that the board itself has waited for. */
  readonly isForHere = ({ isForHome, passes }: Partial<WaitingPopup>): boolean =>
    isForHome ? !this.occasions.isPlaying : passes !== undefined || !this.occasions.isBoardBusy;

  /**
   * A popup that shows may have put up nothing yet. What is queued then is what it opens, a tooltip for instance. That
   * goes ahead: behind the popup that opens it, it would wait for itself.
   */
  get isOpeningAnother(): boolean {
    return this.currentPopup?.passes !== undefined && !this.dialogUIStore.isShowingDialog;
  }

  /** It has opened by itself, and what the player is given comes all the same. */
  private get isOnlyDrawerOpen(): boolean {
    return this.currentPopup?.type === PopupType.Scheduled && this.currentPopup.allowOtherPopups === true;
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

  get forcedUpdate() {
    return DependencyContainer.find(ScreenStoreTypes.ForceUpdate);
  }

  get isBlockedForForceUpdate(): boolean {
    return this.forcedUpdate?.isBlockedForForceUpdate ?? false;
  }

  readonly showPopup = action((popup: QueuedPopup): void => {
    // A question may have been found among the scheduled popups, too.
    const isSame = ({ type, uniqueKey }: QueuedPopup) => type === PopupType.Scheduled && uniqueKey === popup.uniqueKey;
    this.queue = this.queue.filter(other => other !== popup && !isSame(other));
    if (this.isOnlyDrawerOpen) this.drawerBelow = this.currentPopup;
    this.currentPopup = popup;
    this.occasions.recordInterruption(popup.isGreeting ? PopupGroup.News : popup.group);
    this.currentDismissPromise = this.showToEnd(popup).then(() => this.handlePopupOver(popup));
  });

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
    if (this.drawerBelow === popup) this.drawerBelow = undefined;
    if (this.currentPopup !== popup) return;
    this.lastInterruption = Date.now();
    const { drawerBelow } = this;
    this.clearCurrentPopup();
    this.currentPopup = drawerBelow;
    if (!popup.canShowNext) this.dropScheduledPopups();
    this.checkAndProcessQueue();
  }

  @action forgetPlayer(): void {
    this.queue = [];
    this.clearCurrentPopup();
  }

  @action private clearCurrentPopup(): void {
    this.currentPopup = undefined;
    this.currentDismissPromise = undefined;
    this.drawerBelow = undefined;
  }

  /** They are due again at the next event that asks for them. */
  @action dropScheduledPopups(): void {
    this.queue = this.queue.filter(({ type }) => type !== PopupType.Scheduled);
  }
}
