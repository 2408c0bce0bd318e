/*
 * Gathers state, getters and handlers about minigame events into one injectable store. Fields
 * marked serialisable are filled from local storage in init, which then marks the store ready and
 * starts its listeners and reactions. The work is handed to the parts built below; the ones that
 * receive this store read and change its observables, so it is the state they share. Changing
 * values are passed on through getters, while functions are copied from the parts once, at
 * construction. The counters and flags change through small actions, and some of them also travel
 * to the player's other devices through SharedPart.
 */
import { action, observable } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { map, object, serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import type { SoloChallengeMultiType } from '@/features/solo-challenge';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { BoardRequests } from '../earning/BoardRequests';
import { BoardTip } from '../earning/BoardTip';
import { AfterTurnOffers } from '../event/stores/AfterTurnOffers';
import { EventEnd } from '../event/stores/EventEnd';
import { EventEntry } from '../event/stores/EventEntry';
import { EventPlaces } from '../event/stores/EventPlaces';
import { EventRecords } from '../event/stores/EventRecords';
import { MeterPurchases } from '../event/stores/MeterPurchases';
import { MinigameEventData } from '../event/stores/MinigameEventData';
import { MinigameEventTypeData } from '../event/stores/MinigameEventTypeData';
import { showSoloChallengeLadder, soloChallengeTypeToShow } from '../event/stores/waysToEarn';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventType } from '../models/minigameNames';
import { EventNotices } from '../notices/EventNotices';
import '../notices/texts/eventNoticeTexts';
import { FirstUses } from '../tours/FirstUses';
import { EventPictures } from './EventPictures';
import { SharedPart } from './SharedPart';

/** What players see of minigame events. It only holds the parts together: each does its work in a file of its own. */
export class MinigameEventsUIStore extends InjectableBase {
  /** How often the board has explained points on tiles. */
  @serialisable() @observable accessor gameboardEarnEventPointTooltipFTUEState = 0;
  /**
   * Set by markEarnedEventPoints and never set back to false here. SharedPart lists it among the
   * marks, so it reaches other devices too.
   */
  @serialisable() @observable accessor hasEarnedEventPointsFTUE = false;
  /** By event, and by kind of minigame. */
  @serialisable(map(object(MinigameEventData), Number)) readonly minigameEventData = observable.map<
    number,
    MinigameEventData
  >([], { deep: false });
  /**
   * The keys are strings already. The map above passes Number because stored object keys come back
   * as text, and a lookup with the number 7 would miss a key "7". With deep off, the maps keep the
   * records as they are and watch only which record sits under which key.
   */
  @serialisable(map(object(MinigameEventTypeData))) readonly minigameEventTypeData = observable.map<
    string,
    MinigameEventTypeData
  >([], { deep: false });
  /** What an event's page has explained. The names tell of one kind, and mean all. */
  @serialisable() @observable accessor hasBeenGrantedEventPointsFTUE = false;
  /**
   * Turned on by markCollectionsFTUESeen and shared between devices.
   */
  @serialisable() @observable accessor hasSeenCollectionsFTUETooltip = false;
  /**
   * Also a gate for the collections tooltips: until it is true,
   * shouldShowLandingScreenCollectionsTooltips answers false for every event.
   */
  @serialisable() @observable accessor hasSeenPlayClassicFTUEForMemoryMatch = false;
  /** 1 is still to come, 2 was seen. */
  @serialisable() @observable accessor hasSeenPlaySoloChallengeFTUEState = 1;
  /**
   * Not serialised, so it starts as false with each new store, and forgetPlayer clears it.
   */
  @observable accessor showingHudFTUE = false;
  /** What only this device needs to know: a hint to go on, the pairs of the current board, and the last reminder there. */
  @serialisable() @observable accessor hasSeenLandingPageKeepPlayingTooltipState = false;
  /**
   * Serialised like its neighbours, but missing from the marks in SharedPart, so another device
   * does not learn of it.
   */
  @serialisable() @observable accessor hasShownPreGameDialogState = false;
  /** The server's time in milliseconds; 0 for never. */
  @serialisable() @observable accessor lastSeenReminderTooltip = 0;

  /** The event whose page or board the player has opened last. */
  @observable accessor lastShownScreenForEventId: number | undefined;
  /** Something moves on an event's page, which takes no touches meanwhile, or a request takes long. */
  @observable accessor isMinigameLandingAnimating = false;
  /**
   * Written together with the flag above by setLandingState; change them there, so that both move
   * in one action.
   */
  @observable accessor isMinigameLandingLoading = false;
  /** The event for which home's button has called for attention. */
  private pulsedInSessionForEventId: number | undefined;
  /** For developers: some tiles of each draw carry points. */
  @observable accessor debugGuaranteedTileDoobers = false;

  /**
   * Fields are made from top to bottom, so the parts must stay above the fields further down that
   * copy functions out of them; otherwise those would read from undefined. A part that receives
   * this store gets it half built, and must not read later fields in its own constructor.
   */
  private readonly pictures = new EventPictures();
  private readonly boardRequests = new BoardRequests(this);
  private readonly boardTip = new BoardTip(this);
  /**
   * The event id is passed as a function because the part called end is made only a few lines
   * later. Reading it directly here would fail; the function looks it up when it is called.
   */
  private readonly records = new EventRecords(this, () => this.end.openEventId);
  /**
   * Needs the records part, so it has to come after it.
   */
  private readonly shared = new SharedPart(this, this.records);
  private readonly places = new EventPlaces(this);
  private readonly entry = new EventEntry(this);
  private readonly end = new EventEnd(this);
  private readonly purchases = new MeterPurchases();
  private readonly afterTurnOffers = new AfterTurnOffers(this);
  /**
   * Public, unlike most parts, so other code can reach it directly as well as through the two
   * functions copied below.
   */
  readonly notices = new EventNotices(this);
  readonly firstUses = new FirstUses(this);

  /**
   * The dependencies are default parameters: the container supplies them unless a caller passes
   * its own.
   */
  constructor(
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.MinigameEvents);
    // Comes last, when super has returned and all the fields above exist, since init uses the
    // parts.
    this.awaitDependenciesAndInit();
  }

  /**
   * These two listeners do not stand behind the hydration that init waits for. The handlers are
   * fields copied from the board requests part, so they exist once construction is over.
   */
  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.MinigameEventsOnDraw, this.handleTileDraw);
    this.eventEmitterService.addListener(HybridAppEvents.MinigameEventsOnPlay, this.handleTilePlay);
  }

  override async init(): Promise<void> {
    // Stored values must be in place before anything below runs: the records part and the popup
    // checks would otherwise judge by the defaults, and show again what was already seen. If this
    // rejects, the store is not marked initialised and none of the listeners below are attached.
    await this.localStorageService.hydrate(this.name, this);
    this.markInitialized();
    this.eventEmitterService.addListener(
      AppEvents.MinigameOnMovesSubmitted,
      this.records.handleOnMinigameMovesSubmitted,
    );
    this.eventEmitterService.addListener(AppEvents.MinigameOnErrorGameResync, this.handleOnMinigameErrorGameResync);
    // Nothing is handed to the records until the fetched challenges exist.
    this.follow(
      'handleFetchedMinigameEvents',
      () => this.minigameEventsStore.challengesFetched,
      fetched => fetched && this.records.handleFetchedMinigameEvents(fetched),
    );
    // A record that becomes due opens its dialog straight away. The promise is not awaited, so
    // nothing here waits for the dialog.
    this.follow(
      'init_showEventEndDialog_reaction',
      () => this.end.dueOnScreen,
      record => record && void this.showMinigameEndDialog(record),
    );
    this.notices.listen();
    // An event may begin or end while the player is at home, or another device's state come late.
    const isNews = () => areDevicesKnown() && (this.shouldShowMinigameStart || this.shouldShowMinigameEnd);
    // The screen is checked first, so away from the game list the result is false whatever the
    // news. News also needs the other devices' state to be known; otherwise a dialog already seen
    // elsewhere could come up again. Only the trigger is sent from here.
    this.follow(
      'popups',
      () => this.navigationService.isOnGameList && isNews(),
      isDue =>
        isDue && this.eventEmitterService.emit(AppEvents.TriggerPopup, { trigger: PopupTriggerKey.OnEnterGamelist }),
    );
  }

  /**
   * Clears what belongs to the player but is not serialised, then lets the three parts with state
   * of their own do the same. The serialised marks and the two maps are not touched by the lines
   * in this method.
   */
  override forgetPlayer(): void {
    this.pulsedInSessionForEventId = undefined;
    this.lastShownScreenForEventId = undefined;
    this.showingHudFTUE = false;
    this.setLandingState({ isAnimating: false, isLoading: false });
    this.records.forgetPlayer();
    this.entry.forgetPlayer();
    this.purchases.forgetPlayer();
  }

  /**
   * An arrow field, so that this still means the store when the emitter calls it. The route is
   * checked before the import: away from the event's board neither the dialogs nor their texts are
   * loaded.
   */
  private readonly handleOnMinigameErrorGameResync = async (): Promise<void> => {
    if (this.navigationService.currentRoute !== NavigationRouteName.MinigameEventsGame) return;
    const { showResyncError } = await loadedWithTexts(import('../event/dialogs/eventDialogs'));
    showResyncError();
  };

  // Where events show

  get hudButtonMinigameEvent(): MinigameEvent | undefined {
    return this.places.hudButtonMinigameEvent;
  }
  get eventOnBoard(): MinigameEvent | undefined {
    return this.places.eventOnBoard;
  }
  get shouldShowHudButton(): ExplainedValue<boolean> {
    return this.places.shouldShowHudButton;
  }
  get gameslistCellSection(): readonly { readonly id: number }[] {
    return this.places.gameslistCellSection;
  }
  get shouldShowGameListSection(): boolean {
    return this.places.shouldShowGameListSection;
  }
  get shouldShowFeatureCarouselCell(): boolean {
    return this.places.shouldShowFeatureCarouselCell;
  }
  /**
   * Copied once, unlike the getters around it, which ask the part again at each read. A value that
   * changes must stay a getter, or its readers would keep the first answer.
   */
  readonly getFeatureCarouselMinigameEvent = this.places.getFeatureCarouselMinigameEvent;
  readonly atuxCooldownHours = this.afterTurnOffers.atuxCooldownHours;
  readonly getAtuxBuythroughMinigameEvent = this.afterTurnOffers.getAtuxBuythroughMinigameEvent;
  readonly getAtuxPlayableMinigameEvent = this.afterTurnOffers.getAtuxPlayableMinigameEvent;
  get isAtuxEnabledExplained(): ExplainedValue<boolean> {
    return this.afterTurnOffers.isEnabledExplained;
  }
  /**
   * Just the answer, for callers that have no use for the explanation.
   */
  get isAtuxEnabled(): boolean {
    return this.isAtuxEnabledExplained.value;
  }
  /** "Word hunt". */
  readonly eventDescription = (eventType: MinigameEventType): string =>
    loc(
      eventType === MinigameEventType.WordHunt ? 'minigame_events_kind_word_hunt' : 'minigame_events_kind_memory_match',
    );

  /**
   * Only one event is remembered. After marking event 7 and then event 9, the answer for 7 is
   * false again. The field is neither observable nor serialised, so marking redraws nothing and is
   * forgotten with the session.
   */
  hasPulsedFor({ challengeId }: MinigameEvent): boolean {
    return this.pulsedInSessionForEventId === challengeId;
  }
  markPulsedFor({ challengeId }: MinigameEvent): void {
    this.pulsedInSessionForEventId = challengeId;
  }

  readonly getLocalNotificationConfig = this.notices.getLocalNotificationConfig;
  readonly tryScheduleNotifications = this.notices.tryScheduleNotifications;

  // Into an event, and out of it

  readonly showMinigameEvents = this.entry.showMinigameEvents;
  readonly executeDeepLink = this.entry.executeDeepLink;
  readonly buythroughResource = this.purchases.buythroughResource;
  readonly showSoloChallengeLadder = showSoloChallengeLadder;
  get soloChallengeTypeToShow(): SoloChallengeMultiType | undefined {
    return soloChallengeTypeToShow();
  }

  get hasSeenStartOfEventDialog(): boolean {
    return this.places.hasSeenAnyStartDialog;
  }
  get nextSurfaceableStartDialog(): MinigameEvent | undefined {
    return this.places.nextSurfaceableStartDialog;
  }
  get shouldShowMinigameStart(): boolean {
    return this.places.shouldShowMinigameStart;
  }
  /** Comes unasked: never in the way of a player who follows a link to another event. */
  readonly handlePopupEventStartDialog = async (): Promise<void> => {
    // Loading takes time, so the rest is decided afterwards: whether the player is still at home,
    // whether another entry has begun meanwhile, and which event is next. Reading these before the
    // wait could open a dialog over something newer.
    const isHere = await loadedAtHome(import('../event/dialogs/eventDialogs'));
    if (isHere && !this.entry.isUnderWay)
      await this.showMinigameEvents(this.nextSurfaceableStartDialog, Taxonomy.gamesList);
  };

  get nextSurfaceableEndDialog(): MinigameEventData | undefined {
    return this.end.nextSurfaceableEndDialog;
  }
  get shouldShowMinigameEnd(): boolean {
    return this.end.shouldShowMinigameEnd;
  }
  readonly showMinigameEndDialog = this.end.showMinigameEndDialog;
  /**
   * Reads the record when the popup's turn comes, not when it was triggered. If nothing is due any
   * more, it ends quietly. The reaction in init opens the same dialog by another way.
   */
  readonly handlePopupEventEndDialog = async (): Promise<void> => {
    const record = this.nextSurfaceableEndDialog;
    if (record) await this.showMinigameEndDialog(record);
  };

  // What the player has seen and done

  readonly initializeEventData = this.records.initializeEventData;
  readonly initializeEventTypeData = this.records.initializeEventTypeData;
  /** Nothing where there is no record of the event. */
  @action changeEventData(challengeId: number, changes: Partial<MinigameEventData>): void {
    const record = this.minigameEventData.get(challengeId);
    if (record) Object.assign(record, changes);
  }
  /**
   * True only when all three hold: there is a record whose landing screen is still unseen, the
   * play tooltip has been explained, and the current stage is the last one shown complete. Without
   * a record the strict comparison with false fails, so the answer is false. With current stage 3
   * and last shown 2 it is false as well; it needs 2 and 2.
   */
  readonly shouldShowLandingScreenCollectionsTooltips = (challengeId: number): boolean => {
    const record = this.minigameEventData.get(challengeId);
    const stage = this.minigameEventsStore.getMinigameEvent(challengeId)?.currentStage;
    return (
      record?.hasSeenLandingScreen === false &&
      this.hasSeenPlayClassicFTUEForMemoryMatch &&
      stage === record.lastStageShownComplete
    );
  };

  @action markCollectionsFTUESeen(): void {
    this.hasSeenCollectionsFTUETooltip = true;
  }
  @action setLastShownScreen(challengeId: number): void {
    this.lastShownScreenForEventId = challengeId;
  }
  /**
   * An omitted flag keeps its current value, because the defaults read the store itself. Passing
   * only isLoading: true therefore leaves the animation flag alone; to clear both, name both, as
   * forgetPlayer does.
   */
  @action setLandingState({
    isAnimating = this.isMinigameLandingAnimating,
    isLoading = this.isMinigameLandingLoading,
  }) {
    this.isMinigameLandingAnimating = isAnimating;
    this.isMinigameLandingLoading = isLoading;
  }

  // On the board of ordinary games

  readonly handleTileDraw = this.boardRequests.handleTileDraw;
  readonly handleTilePlay = this.boardRequests.handleTilePlay;
  get shouldShowGameboardFTUETooltip(): boolean {
    return this.boardTip.isDue;
  }
  readonly handlePopupEventGameboardFTUETooltip = this.boardTip.show;
  readonly whenBoardTipIsDue = this.boardTip.shouldShow;
  /**
   * Counts up and is never lowered in this class. As a shared mark it is combined with the other
   * devices' count, so its direction matters.
   */
  @action incrementGameboardTooltipFTUECounter(): void {
    this.gameboardEarnEventPointTooltipFTUEState += 1;
  }
  @action markEarnedEventPoints(): void {
    this.hasEarnedEventPointsFTUE = true;
  }

  // Pictures

  readonly minigameEventStaticImageSource = this.pictures.ofAllEvents;
  /**
   * The same function as the line above under a second name; a change to the part reaches both.
   */
  readonly getMinigameEventStaticImageSource = this.pictures.ofAllEvents;
  readonly minigameEventTypeImageSource = this.pictures.ofKey;
  readonly getMinigameEventTypeImageSource = this.pictures.ofKind;
  readonly getEventPointImageSource = this.pictures.ofPoint;
  readonly getResourceImageSource = this.pictures.ofResource;

  // With the player, on all devices

  readonly buildLocalData = this.shared.build;
  readonly mergeStorageBlobWithLocal = this.shared.merge;

  // For developers

  @action debugClearMinigameEventsData(): void {
    this.minigameEventData.clear();
  }
  @action debugClearMinigameEventsTypeData(): void {
    this.minigameEventTypeData.clear();
  }
}

declare module '@/core/container/Token' {
  // Adds the store to the container's types by declaration merging. It exists for the compiler
  // alone and does nothing at run time; registering the store is a separate matter.
  interface Bound {
    MinigameEventsUIStore: MinigameEventsUIStore;
  }
}
