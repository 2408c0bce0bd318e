import { HybridAppEvents, type HybridAppEvent } from './HybridAppEvents';

/** How one kind of native event is published. */
type HybridEventEntry = {
  /** Makes the value that listeners receive. */
  readonly parse: (payload: unknown) => unknown;
  /** Whether the event also counts without a payload. */
  readonly allowNull: boolean;
  /** Whether crash reports may show the payload. */
  readonly logPayload: boolean;
};

const asItCame = (payload: unknown) => payload;

/** Something has happened; what, the name says. */
const notice: HybridEventEntry = { parse: asItCame, allowNull: true, logPayload: false };
/** Means nothing without its payload. */
const record: HybridEventEntry = { parse: asItCame, allowNull: false, logPayload: true };
/** The same, with a payload that is long, personal or a secret. */
const quietRecord: HybridEventEntry = { ...record, logPayload: false };
/** A choice of the player's; none counts as no. */
const answer: HybridEventEntry = { parse: Boolean, allowNull: true, logPayload: true };

const entries: Readonly<Record<HybridAppEvent, HybridEventEntry>> = {
  AdEvent: record,
  BannerAdLoaded: notice,
  CoinAmountUpdated: record,
  CoinsButtonPressed: notice,
  CollectRewardsForCelebribot: notice,
  CornerAdHideRequest: notice,
  CornerAdShowRequest: notice,
  CreateGameWithUser: record,
  CreateSoloChallengeGame: record,
  DailyChallengeGameRequest: notice,
  DailyChallengeMoveMade: quietRecord,
  DailyChallengeNextGameFetch: notice,
  DailyChallengeW2EOutcomeRequest: record,
  // Links may carry codes that sign somebody in.
  DeepLinkReceived: quietRecord,
  DismissDialog: record,
  GameboardChanged: record,
  GameboardTouched: notice,
  GameCreateRequested: record,
  GamesFetchRequested: { ...notice, logPayload: true },
  GetWidgetDataForYourMovePN: record,
  HandleRNLocalNotificationAction: record,
  HapticTrigger: notice,
  InstantBuyRequested: record,
  InterstitialAdDidDisplay: notice,
  // Nothing is chosen when the player closes the sheet.
  LeaderboardShareTaxonomy: { parse: target => target ?? '', allowNull: true, logPayload: true },
  LoadFileSync: record,
  LocalGameDataUpdated: quietRecord,
  LocallyDecrementCoins: record,
  LocallyDecrementInventoryItem: record,
  MinigameEventsOnDraw: quietRecord,
  MinigameEventsOnPlay: quietRecord,
  OnPlayerAccepted: record,
  OnPlayerDeclined: record,
  OpenGameScreen: record,
  PartyGameboardAttached: notice,
  PartyLeave: notice,
  PartyRematch: notice,
  PartySendMove: quietRecord,
  PartyShowProfileCards: record,
  PowerupGameboardRequest: record,
  ProfileUpdated: notice,
  QuickPlayDuelRejoinDialogShown: notice,
  QuickPlayEventsPlayed: notice,
  QuickPlayGameboardRequest: record,
  RematchRequested: record,
  RequestJoinGuild: record,
  RequestNotificationDialogs: record,
  ResyncGamesRequested: record,
  RewardedAdDidDismiss: answer,
  RewardedAdDidDisplay: notice,
  RewardedAdDidFailToDisplay: notice,
  RewardedAdDidFailToLoad: notice,
  RewardedAdDidFinish: notice,
  RewardedAdDidLoad: notice,
  SendGameboardUIPositionProps: quietRecord,
  SendMoveFromGBRequested: quietRecord,
  SendMoveRequested: quietRecord,
  SendShouldShowPopups: record,
  SetActiveTileset: record,
  SetGameUIState: record,
  SetOutOfSyncGameIds: record,
  ShowCreateGameDialog: record,
  ShowDialog: record,
  ShowNotificationDialog: record,
  ShowPopupEventsDebugMenu: notice,
  ShowStreaksInfoDialog: record,
  SoloChallengeAdvanceRequested: notice,
  SoloChallengeBypassTimeRemainingForGoal: notice,
  SoloChallengeFetchRequested: record,
  SoloChallengeNotifOptInUpdated: notice,
  SoloChallengeRematchRequested: notice,
  StickersResetMovesUntilNextFtue: notice,
  SuppressStartUpPopUps: notice,
  TapjoyFailedToDisplayPlacement: record,
  TapjoyOfferwallDismissed: answer,
  TrackAdImpression: record,
  TrackAssociate: quietRecord,
  TrackCount: quietRecord,
  TrackFlushQueue: notice,
  TrackMessageClick: quietRecord,
  TrackMovePlayed: record,
  // Without a payload every experiment is off.
  UpdateVessikPreAuthExperiment: { ...notice, logPayload: true },
  UpdateGameDataRequested: quietRecord,
  UseInventoryItem: record,
  UserDefaultLocaleChanged: record,
  UserLocaleChanged: record,
  W2ETavoMediatorInitCompleted: notice,
  WordStrengthMeterGameboardRequest: quietRecord,
};

/** Too frequent for the trail of a crash report. */
export const eventsWithoutBreadcrumb: ReadonlySet<HybridAppEvent> = new Set([
  HybridAppEvents.TrackCount,
  HybridAppEvents.GameboardChanged,
  HybridAppEvents.GameboardTouched,
  HybridAppEvents.HapticTrigger,
]);

const androidEvents: ReadonlySet<HybridAppEvent> = new Set([
  HybridAppEvents.UserDefaultLocaleChanged,
  HybridAppEvents.UserLocaleChanged,
]);

/** The events that this platform's native part raises. */
export const createHybridEventMap = (isOnAndroid: boolean): ReadonlyMap<HybridAppEvent, HybridEventEntry> =>
  new Map(
    Object.values(HybridAppEvents)
      .filter(key => isOnAndroid || !androidEvents.has(key))
      .map(key => [key, entries[key]]),
  );
