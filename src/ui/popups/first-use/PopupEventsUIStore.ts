import { action, observable, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { map, raw, serialisable } from '@/core/model';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { findBoard, isAfterMove, onBoardMoment } from '../boardMoments';
import type { PopupContentKey } from './PopupContentKey';
import { GameboardPopupQuery } from './GameboardPopupQuery';
import { NewPlayerGreetings } from './NewPlayerGreetings';
import { belongsToBoard } from './PopupEventsLocalConfig';
import { PopupEventsTaxonomy } from './PopupEventsTaxonomy';
import { gameboardTriggers, PopupTriggerKey } from './PopupTriggerKey';
import { kPopupEventsReason, PopupTriggerQueue } from './PopupTriggerQueue';
import { pvpMoveCount } from './pvpMoves';
import { neverShown, type ShownPopup } from './ShownPopup';

const kDevicesTimeout = 10 * kSecondInMillis;
const kExperimentsTimeout = 5 * kSecondInMillis;

/** What the player's devices share of the first-use popups. */
interface PopupEventsBlob {
  readonly lastTriggerTime?: Readonly<Record<string, number>>;
  readonly migratedNonNewUser?: boolean;
  readonly popupOrder?: number;
  readonly shownPopup?: Readonly<Record<string, ShownPopup>>;
}

/**
 * Shows first-use popups at the moments that call for them, one at a time. Until a new player has seen the two that
 * greet them, all other popups wait.
 */
export class PopupEventsUIStore extends InjectableBase {
  /** Milliseconds, by moment. */
  @serialisable(map()) @observable accessor lastTriggerTime = new Map<string, number>();
  @serialisable(map(raw())) @observable accessor shownPopup = new Map<string, ShownPopup>();
  /** Popups shown so far. */
  @serialisable() @observable accessor popupOrder = 0;
  /** The player was here before the popups that greet new players, which count as seen. */
  @serialisable() @observable accessor migratedNonNewUser = false;

  @observable accessor isReadyToHandleTrigger = false;
  /** Until it is known whether first-use popups come before all others. */
  @observable accessor isStartingUp = true;

  readonly greetings = new NewPlayerGreetings(this);
  private isLaunchDue = true;
  private remindedGameId: number | undefined;
  /** The player's own: with the next player it ends, and what was begun for it. */
  private triggerQueue = new PopupTriggerQueue(this);
  private stopHolding = (): void => {};
  readonly gameboardPopupQuery = new GameboardPopupQuery();

  constructor(
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly popupEventsStore = inject(DomainStoreTypes.PopupEvents),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.PopupEvents);
    this.awaitDependenciesAndInit([popupStore, popupEventsStore, optimizationStore, userStore, localStorageService]);
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppEvents.TriggerPopup, this.handleTrigger);
    this.eventEmitterService.addListener(HybridAppEvents.SendShouldShowPopups, this.gameboardPopupQuery.handleAnswer);
    this.eventEmitterService.addListener(NavigationEvent.Navigate, this.handleNavigation);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    onBoardMoment('PopupEventsUIStore.OnAfterTurn', isAfterMove, () => this.trigger(PopupTriggerKey.OnAfterTurn));
    // From one game to the next the player stays on the same screen.
    this.follow(
      'OnEnterGameboard',
      () => findBoard()?.attachedGameId,
      gameId => {
        this.remindedGameId = undefined;
        if (gameId !== undefined && this.navigationService.isOnGameboard)
          this.trigger(PopupTriggerKey.OnEnterGameboard);
      },
    );
    void this.nonBlockingInit();
  }

  override forgetPlayer(): void {
    if (!this.initialized) return;
    this.stopHolding();
    this.isReadyToHandleTrigger = false;
    this.isStartingUp = true;
    this.isLaunchDue = true;
    this.greetings.forgetPlayer();
    this.triggerQueue.end();
    this.triggerQueue = new PopupTriggerQueue(this);
    void this.nonBlockingInit();
  }

  /** Holds all popups until it is known whether the player is to be greeted first. */
  async nonBlockingInit(): Promise<void> {
    const { triggerQueue } = this;
    this.popupStore.suppressPopups(true, kPopupEventsReason);
    await this.popupEventsStore.whenOptimizationAvailable;
    if (this.isEnabled) await this.whenPlayerIsKnown();
    if (triggerQueue !== this.triggerQueue) return;
    // The servers may have switched it off meanwhile.
    if (this.isEnabled) this.begin();
    else this.popupStore.suppressPopups(false, kPopupEventsReason);
    runInAction(() => (this.isStartingUp = false));
  }

  buildLocalData(): Required<PopupEventsBlob> {
    return {
      lastTriggerTime: Object.fromEntries(this.lastTriggerTime),
      migratedNonNewUser: this.migratedNonNewUser,
      popupOrder: this.popupOrder,
      shownPopup: Object.fromEntries(this.shownPopup),
    };
  }

  /** The blob holds what this device has not saved yet, too. */
  @action mergeStorageBlobWithLocal(blob: PopupEventsBlob): void {
    this.lastTriggerTime = new Map(Object.entries(blob.lastTriggerTime ?? {}));
    this.shownPopup = new Map(Object.entries(blob.shownPopup ?? {}));
    if (blob.popupOrder !== undefined && blob.popupOrder >= 0) this.popupOrder = blob.popupOrder;
    this.migratedNonNewUser = blob.migratedNonNewUser ?? false;
  }

  /** Whether some moment has the popup and the player has never seen it. */
  isPopupContentKeyPending(key: PopupContentKey): boolean {
    const isListed = Object.values(PopupTriggerKey).some(trigger =>
      this.popupEventsStore.getConfigForTrigger(trigger).popupPriority.includes(key),
    );
    return isListed && this.getShownPopupForKey(key).shownCount === 0;
  }

  get hasPendingNuxPopups(): boolean {
    return this.greetings.arePending;
  }

  getShownPopupForKey(key: PopupContentKey): ShownPopup {
    return { ...neverShown, ...this.shownPopup.get(key) };
  }

  /** Whether a popup of the board has come in this game already, or something else that counts as one. */
  hasExplained(gameId: number): boolean {
    return gameId === this.remindedGameId || [...this.shownPopup.values()].some(shown => shown.gameId === gameId);
  }

  /** A visit to a game bears one interruption: first-use popups come another time. */
  noteReminder(gameId: number): void {
    this.remindedGameId = gameId;
  }

  getLastTriggerTime(trigger: PopupTriggerKey): number {
    return this.lastTriggerTime.get(trigger) ?? 0;
  }

  isGameboardTrigger(trigger: PopupTriggerKey): boolean {
    return gameboardTriggers.has(trigger);
  }

  /** Those of the moment's popups that its cooldown and their own limits allow, the most important first. */
  getPopupsReadyToShow(trigger: PopupTriggerKey, time: number): PopupContentKey[] {
    const config = this.popupEventsStore.getConfigForTrigger(trigger);
    const canTrigger = config.canTrigger(this.getLastTriggerTime(trigger));
    return config.popupPriority.filter(key => {
      const { bypassTriggerCooldown } = this.popupEventsStore.getConfigForContent(key);
      return (canTrigger || bypassTriggerCooldown) && this.isWithinLimits(key, time);
    });
  }

  /** Since the player's account was made. The app's idea of the server's clock lags behind: a new one may seem to come. */
  get accountAgeInMinutes(): number {
    const age = TimeUtils.serverTime - Date.parse(this.userStore.loggedInUser?.created_at ?? '');
    return Math.max(0, Math.floor(age / kMinuteInMillis) || 0);
  }

  /** Counted as it begins, or one that fails would hold the others back at every start. */
  @action recordShowing(trigger: PopupTriggerKey, key: PopupContentKey): void {
    const now = TimeUtils.serverTime;
    const { firstShownTime, shownCount } = this.getShownPopupForKey(key);
    const count = this.popupEventsStore.getConfigForContent(key).countInPeriod(firstShownTime, shownCount, now);
    const gameId = belongsToBoard(key) ? findBoard()?.attachedGameId : undefined;
    this.shownPopup.set(key, {
      firstShownTime: count > 0 ? firstShownTime : now,
      lastShownTime: now,
      shownCount: count + 1,
      ...(gameId !== undefined && { gameId }),
    });
    this.popupOrder += 1;
    // One that shows in spite of the cooldown does not prolong it for the others.
    const canTrigger = this.popupEventsStore.getConfigForTrigger(trigger).canTrigger(this.getLastTriggerTime(trigger));
    if (canTrigger) this.lastTriggerTime.set(trigger, now);
    PopupEventsTaxonomy.trackPopup(trigger, key);
  }

  debugGetLastTriggerTime = (trigger: PopupTriggerKey): number => this.getLastTriggerTime(trigger);
  @action debugResetLastTriggerTime(trigger: PopupTriggerKey): void {
    this.lastTriggerTime.set(trigger, 0);
  }

  debugGetShownPopupForKey = (key: PopupContentKey): ShownPopup => this.getShownPopupForKey(key);
  @action debugSetShownPopupForKey(key: PopupContentKey, shown: ShownPopup): void {
    this.shownPopup.set(key, shown);
  }

  debugGetPopupOrder = (): number => this.popupOrder;
  @action debugResetPopupOrder(): void {
    this.popupOrder = 0;
  }

  debugGetPopupsReadyToShow = (trigger: PopupTriggerKey, time: number): PopupContentKey[] =>
    this.getPopupsReadyToShow(trigger, time);

  private get isEnabled(): boolean {
    return this.popupEventsStore.isRNPopupEventsEnabled || this.popupEventsStore.isGameboardPopupEventsEnabled;
  }

  private isWithinLimits(key: PopupContentKey, time: number): boolean {
    const config = this.popupEventsStore.getConfigForContent(key);
    const { firstShownTime, lastShownTime, shownCount } = this.getShownPopupForKey(key);
    return (
      config.passedCooldown(lastShownTime, time) &&
      config.limitStatus(firstShownTime, shownCount, time) !== 'capped' &&
      config.satisfiesMinMoves(pvpMoveCount.get()()) &&
      config.satisfiesMinAccountAgeInMinutes(this.accountAgeInMinutes)
    );
  }

  /** What was seen on other devices has arrived, and the rules by which this player plays, or no popup would ever come. */
  private async whenPlayerIsKnown(): Promise<void> {
    await Promise.all([
      comesTrue(() => this.remoteStorageStore.isFirstFetchComplete, kDevicesTimeout),
      this.popupEventsStore.whenConfigsAvailable,
    ]);
    // Without a network those of the last run hold, or no popup would show all the while.
    await promiseWithTimeout(this.optimizationStore.whenAvailableFromNetwork, kExperimentsTimeout);
    this.forgetLastSession();
    if (this.hasPendingNuxPopups) await when(() => (this.userStore.loggedInUser?.type ?? 'Unknown') !== 'Unknown');
  }

  /** Popups that are limited to one run of the app may show again. */
  @action private forgetLastSession(): void {
    for (const key of this.shownPopup.keys()) {
      if (this.popupEventsStore.getConfigForContent(key as PopupContentKey).isSessionLimit) this.shownPopup.delete(key);
    }
  }

  private begin(): void {
    this.greetings.settleOlderPlayer();
    this.stopHolding = this.follow(
      'hasPendingNuxPopups',
      () => this.hasPendingNuxPopups,
      isPending => this.popupStore.suppressPopups(isPending, kPopupEventsReason),
    );
    runInAction(() => (this.isReadyToHandleTrigger = true));
    this.handleNavigation(this.navigationService.currentRoute);
  }

  private trigger(trigger: PopupTriggerKey): void {
    if (this.isReadyToHandleTrigger) this.triggerQueue.add(trigger);
  }

  private readonly handleTrigger = ({ trigger }: { trigger: PopupTriggerKey }): void => this.trigger(trigger);

  private readonly handleNavigation = (route: NavigationRouteName | undefined): void => {
    if (!this.isReadyToHandleTrigger) return;
    if (this.navigationService.isOnGameboard) return this.trigger(PopupTriggerKey.OnEnterGameboard);
    if (route !== 'GameList') return;
    // A start that led elsewhere, by a link for instance, is made up for here.
    if (this.isLaunchDue) this.trigger(PopupTriggerKey.OnColdLaunch);
    this.isLaunchDue = false;
    this.trigger(PopupTriggerKey.OnEnterGamelist);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    PopupEventsUIStore: PopupEventsUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.TriggerPopup]: [popup: { readonly trigger: PopupTriggerKey }];
  }
}
