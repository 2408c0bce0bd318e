/** The first-use popups. The native board and the servers know them by these names too. */
export enum PopupContentKey {
  // At launch
  NuxStartGameDialog = 'NuxStartGameDialog',
  TapjoyRewardGranted = 'TapjoyRewardGranted',

  // On the games list
  MoreGamesMoreFunDialog = 'MoreGamesMoreFunDialog',
  NewUserAdsFree = 'NewUserAdsFree',
  MinigameEventsEnd = 'MinigameEventsEnd',
  MinigameEventsStart = 'MinigameEventsStart',

  // On the board
  SpellAWordFtue = 'SpellAWordFtue',
  BonusTilesFtue = 'BonusTilesFtue',
  VisionFtue = 'VisionFtue',
  SwapPlusFtue = 'SwapPlusFtue',
  HeatMapFtue = 'HeatMapFtue',
  CustomTileButtonFtue = 'CustomTileButtonFtue',
  HeatMapReminderTooltip = 'HeatMapReminderTooltip',
  SwapPlusReminderTooltip = 'SwapPlusReminderTooltip',
  WordStrengthFtue = 'WordStrengthFtue',
  GameboardMasteryFtue = 'GameboardMasteryFtue',
  DailyChallengeFtue = 'DailyChallengeFtue',
  DailyChallengeTooltipFtue = 'DailyChallengeTooltipFtue',
  DailyChallengeLimitReached = 'DailyChallengeLimitReached',
  LightningRoundFtue = 'LightningRoundFtue',
  LightningRoundMoreWords = 'LightningRoundMoreWords',
  SoloPlayToaster = 'SoloPlayToaster',
  StickersFtue = 'StickersFtue',
  MinigameEventsGameboardFtue = 'MinigameEventsGameboardFtue',

  // After a turn
  AfterTurnUXFirstMove = 'AfterTurnUXFirstMove',
  LetterTileFtue = 'LetterTileFtue',
  VisitGameMenuFtue = 'VisitGameMenuFtue',
  HindsightFtue = 'HindsightFtue',
  DictionaryFtue = 'DictionaryFtue',
  OutOfPowerUps = 'OutOfPowerUps',
  HindsightReminderTooltip = 'HindsightReminderTooltip',
  AfterTurnUX = 'AfterTurnUX',

  // Asked for by their features
  PlayerSafetyChatReenabledTooltip = 'PlayerSafetyChatReenabledTooltip',
}
