import { action, computed, observableRef, reaction, runInAction, when } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { DependencyContainer, InjectableBase, ScreenStoreTypes } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import type { IDialogUIStore } from '../dialog/stack/DialogUIStore';
import { isAnswerDue } from './openQuestion';
import { PopupGroup } from './PopupGroup';
import { PopupType } from './PopupType';
import type { QueuedPopup } from './QueuedPopup';

/** What popups ask of the store that makes players update. Both are observable. */
export interface ForcedUpdate {
  readonly hasSeenForcedUpdateForSession: boolean;
  /** Nothing else may show until the player has updated. */
  readonly isBlockedForForceUpdate: boolean;
}

/** In milliseconds. */
const kRestAfterPopup = 3000;

interface WaitingPopup extends QueuedPopup {
  /** No suppression holds it. */
  readonly isForced: boolean;
  readonly waitsForEvent: boolean;
  /** It does not follow the player onto a board, and comes on their way back. */
  readonly isForHome: boolean;
}

/** Shows the popups that it is given one at a time, as long as there is no reason to hold them. */
export abstract class PopupQueue extends InjectableBase {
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
    name: InjectableBase['name'],
    protected readonly loggingService: LoggingService,
    protected readonly dialogUIStore: IDialogUIStore,
  ) {
    super(name);
  }

  get currentDismissUniqueKey(): string | undefined {
    return this.currentPopup?.uniqueKey;
  }

  @computed get arePopupsSuppressed(): boolean {
    return this.popupSuppressionReason.size > 0;
  }

  get hasJustInterrupted(): boolean {
    return this.currentPopup !== undefined || Date.now() - this.lastInterruption < kRestAfterPopup;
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
    // Whoever lets them go has something to say first: that an event has come, or that the player has gone.
    if (!arePopupsSuppressed) setTimeout(() => this.checkAndProcessQueue());
  }

  protected abstract get isPlaying(): boolean;
  abstract get isBoardBusy(): boolean;
  /** The board on screen is that of the player's first game. */
  protected abstract get isInFirstGame(): boolean;
  protected abstract isWelcomeToday(group: PopupGroup): boolean;
  protected abstract recordInterruption(group: PopupGroup): void;

  /** Adds popups behind those that wait. A scheduled one that two events have found at once waits only once. */
  @action queuePopups(popups: readonly QueuedPopup[], immediate: boolean, force: boolean): void {
    const known = [...this.queue, this.currentPopup].filter(popup => popup?.type === PopupType.Scheduled);
    const isNew = ({ type, uniqueKey }: QueuedPopup) =>
      type !== PopupType.Scheduled || !known.some(popup => popup?.uniqueKey === uniqueKey);
    const waiting = { isForced: force, waitsForEvent: !immediate };
    const isForHome = ({ group }: QueuedPopup) =>
      !this.isPlaying || (group !== PopupGroup.Answer && this.isInFirstGame);
    const added = popups.filter(isNew).map(popup => ({ ...popup, ...waiting, isForHome: isForHome(popup) }));
    this.queue = [...this.queue, ...added];
    if (immediate) this.checkAndProcessQueue();
  }

  /** Shows the first popup that nothing holds. Those that have come too late for today are due again another day. */
  checkAndProcessQueue(): void {
    if (this.queue.some(({ group }) => !this.isWelcomeToday(group))) {
      runInAction(() => (this.queue = this.queue.filter(({ group }) => this.isWelcomeToday(group))));
    }
    const next = this.queue.find(popup => !popup.waitsForEvent && this.canShow(popup));
    if (next) this.showPopup(next);
    else if (this.isNativeShowingPopup.value && this.queue.length > 0) this.startNativePopupDismissalReaction();
  }

  /** Whether a popup could show at once: nothing else is up, and no reason holds it but the one that it passes. */
  canShow(popup: Partial<WaitingPopup>): boolean {
    return (this.isPlaying || !isAnswerDue()) && this.hasRoomFor(popup);
  }

  hasRoomFor(popup: Partial<WaitingPopup>): boolean {
    const { passes, isForced } = popup;
    if (!this.isForHere(popup)) return false;
    const isFree = !this.currentPopup || (isForced && this.isOnlyDrawerOpen);
    if (!isFree || this.isNativeShowingPopup.value || this.isBlockedForForceUpdate) return false;
    return Boolean(isForced) || [...this.popupSuppressionReason].every(reason => reason === passes);
  }

  /** On the board those come at any time that the board itself has waited for. */
  protected readonly isForHere = ({ isForHome, passes }: Partial<WaitingPopup>): boolean =>
    isForHome ? !this.isPlaying : passes !== undefined || !this.isBoardBusy;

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

  protected get forcedUpdate() {
    return DependencyContainer.find(ScreenStoreTypes.ForceUpdate);
  }

  protected get isBlockedForForceUpdate(): boolean {
    return this.forcedUpdate?.isBlockedForForceUpdate ?? false;
  }

  @action showPopup(popup: QueuedPopup): void {
    // A question may have been found among the scheduled popups, too.
    const isSame = ({ type, uniqueKey }: QueuedPopup) => type === PopupType.Scheduled && uniqueKey === popup.uniqueKey;
    this.queue = this.queue.filter(other => other !== popup && !isSame(other));
    if (this.isOnlyDrawerOpen) this.drawerBelow = this.currentPopup;
    this.currentPopup = popup;
    this.recordInterruption(popup.isGreeting ? PopupGroup.News : popup.group);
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
    if (this.drawerBelow === popup) this.drawerBelow = undefined;
    if (this.currentPopup !== popup) return;
    this.lastInterruption = Date.now();
    const { drawerBelow } = this;
    this.clearCurrentPopup();
    this.currentPopup = drawerBelow;
    if (!popup.canShowNext) this.dropScheduledPopups();
    this.checkAndProcessQueue();
  }

  @action protected clearCurrentPopup(): void {
    this.currentPopup = undefined;
    this.currentDismissPromise = undefined;
    this.drawerBelow = undefined;
  }

  /** They are due again at the next event that asks for them. */
  @action protected dropScheduledPopups(): void {
    this.queue = this.queue.filter(({ type }) => type !== PopupType.Scheduled);
  }
}
