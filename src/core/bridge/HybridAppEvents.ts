/** What the native part reports: the names it shares with the script. They arrive on the event bus. */
export const HybridAppEvents = {
  // Moves and games
  SendMoveRequested: 'SendMoveRequested',
  SendMoveFromGBRequested: 'SendMoveFromGBRequested',
  GamesFetchRequested: 'GamesFetchRequested',
  GameCreateRequested: 'GameCreateRequested',
  ResyncGamesRequested: 'ResyncGamesRequested',
  UpdateGameDataRequested: 'UpdateGameDataRequested',
  LocalGameDataUpdated: 'LocalGameDataUpdated',
  SetOutOfSyncGameIds: 'SetOutOfSyncGameIds',
  CreateGameWithUser: 'CreateGameWithUser',
  RematchRequested: 'RematchRequested',
  ShowCreateGameDialog: 'ShowCreateGameDialog',
  OnPlayerAccepted: 'OnPlayerAccepted',
  OnPlayerDeclined: 'OnPlayerDeclined',

  // The board and its dialogs
  GameboardChanged: 'GameboardChanged',
  /** A finger has come down anywhere on the board, which does with it what it always does. */
  GameboardTouched: 'GameboardTouched',
  SetGameUIState: 'SetGameUIState',
  SendGameboardUIPositionProps: 'SendGameboardUIPositionProps',
  LoadFileSync: 'LoadFileSync',
  RequestNotificationDialogs: 'RequestNotificationDialogs',
  ShowNotificationDialog: 'ShowNotificationDialog',
  ShowDialog: 'ShowDialog',
  DismissDialog: 'DismissDialog',
  ShowStreaksInfoDialog: 'ShowStreaksInfoDialog',
  OpenGameScreen: 'OpenGameScreen',
  WordStrengthMeterGameboardRequest: 'WordStrengthMeterGameboardRequest',
  StickersResetMovesUntilNextFtue: 'StickersResetMovesUntilNextFtue',
  HapticTrigger: 'HapticTrigger',

  // Team games
  PartyGameboardAttached: 'PartyGameboardAttached',
  PartyLeave: 'PartyLeave',
  PartyRematch: 'PartyRematch',
  PartyShowProfileCards: 'PartyShowProfileCards',
  PartySendMove: 'PartySendMove',

  // Popups, links, notifications and widgets
  SuppressStartUpPopUps: 'SuppressStartUpPopUps',
  SendShouldShowPopups: 'SendShouldShowPopups',
  ShowPopupEventsDebugMenu: 'ShowPopupEventsDebugMenu',
  DeepLinkReceived: 'DeepLinkReceived',
  HandleRNLocalNotificationAction: 'HandleRNLocalNotificationAction',
  GetWidgetDataForYourMovePN: 'GetWidgetDataForYourMovePN',

  // Coins, power-ups and tiles
  UseInventoryItem: 'UseInventoryItem',
  LocallyDecrementCoins: 'LocallyDecrementCoins',
  LocallyDecrementInventoryItem: 'LocallyDecrementInventoryItem',
  CoinAmountUpdated: 'CoinAmountUpdated',
  InstantBuyRequested: 'InstantBuyRequested',
  CoinsButtonPressed: 'CoinsButtonPressed',
  PowerupGameboardRequest: 'PowerupGameboardRequest',
  ProfileUpdated: 'ProfileUpdated',
  SetActiveTileset: 'SetActiveTileset',

  // Ads
  AdEvent: 'AdEvent',
  TrackAdImpression: 'TrackAdImpression',
  BannerAdLoaded: 'BannerAdLoaded',
  CornerAdShowRequest: 'CornerAdShowRequest',
  CornerAdHideRequest: 'CornerAdHideRequest',
  InterstitialAdDidDisplay: 'InterstitialAdDidDisplay',
  RewardedAdDidLoad: 'RewardedAdDidLoad',
  RewardedAdDidFailToLoad: 'RewardedAdDidFailToLoad',
  RewardedAdDidDisplay: 'RewardedAdDidDisplay',
  RewardedAdDidFailToDisplay: 'RewardedAdDidFailToDisplay',
  RewardedAdDidFinish: 'RewardedAdDidFinish',
  RewardedAdDidDismiss: 'RewardedAdDidDismiss',
  W2ETavoMediatorInitCompleted: 'W2ETavoMediatorInitCompleted',
  TapjoyOfferwallDismissed: 'TapjoyOfferwallDismissed',
  TapjoyFailedToDisplayPlacement: 'TapjoyFailedToDisplayPlacement',

  // Challenges, events and clubs
  DailyChallengeGameRequest: 'DailyChallengeGameRequest',
  DailyChallengeMoveMade: 'DailyChallengeMoveMade',
  DailyChallengeNextGameFetch: 'DailyChallengeNextGameFetch',
  DailyChallengeW2EOutcomeRequest: 'DailyChallengeW2EOutcomeRequest',
  CollectRewardsForCelebribot: 'CollectRewardsForCelebribot',
  CreateSoloChallengeGame: 'CreateSoloChallengeGame',
  SoloChallengeAdvanceRequested: 'SoloChallengeAdvanceRequested',
  SoloChallengeRematchRequested: 'SoloChallengeRematchRequested',
  SoloChallengeFetchRequested: 'SoloChallengeFetchRequested',
  SoloChallengeBypassTimeRemainingForGoal: 'SoloChallengeBypassTimeRemainingForGoal',
  SoloChallengeNotifOptInUpdated: 'SoloChallengeNotifOptInUpdated',
  QuickPlayDuelRejoinDialogShown: 'QuickPlayDuelRejoinDialogShown',
  QuickPlayEventsPlayed: 'QuickPlayEventsPlayed',
  QuickPlayGameboardRequest: 'QuickPlayGameboardRequest',
  MinigameEventsOnDraw: 'MinigameEventsOnDraw',
  MinigameEventsOnPlay: 'MinigameEventsOnPlay',
  LeaderboardShareTaxonomy: 'LeaderboardShareTaxonomy',
  RequestJoinGuild: 'RequestJoinGuild',

  // Analytics and sign-in
  TrackCount: 'TrackCount',
  TrackAssociate: 'TrackAssociate',
  TrackFlushQueue: 'TrackFlushQueue',
  TrackMessageClick: 'TrackMessageClick',
  TrackMovePlayed: 'TrackMovePlayed',
  UpdateVessikPreAuthExperiment: 'UpdateVessikPreAuthExperiment',

  // The device's language, on Android
  UserDefaultLocaleChanged: 'UserDefaultLocaleChanged',
  UserLocaleChanged: 'UserLocaleChanged',
} as const;

export type HybridAppEvent = (typeof HybridAppEvents)[keyof typeof HybridAppEvents];
