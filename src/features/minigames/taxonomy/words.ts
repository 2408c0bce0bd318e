// The servers' tables know these words: they never change.

/** The minigames' own words for their analytics. */
export const MinigameEventsFeatureTaxonomy = {
  afterTurnUX: 'after_turn_ux',
  atux: 'atux',
  blank: 'blank',
  board: 'board',
  boardOpenStage: 'board_open_stage',
  bomb: 'bomb',
  bombRecovery: 'bomb_recovery',
  chip: 'chip',
  clue: 'clue',
  collectionEnd: 'collection_end',
  collectionFtue: 'collection_ftue',
  collectionItem: 'collection_item',
  collectionNull: 'collection_null',
  collectionPage: 'collection_page',
  collectionsEvents: 'collections_events',
  comingSoon: 'coming_soon',
  complete: 'complete',
  deeplinkGame: 'deeplink_game',
  deeplinkLanding: 'deeplink_landing',
  defer: 'defer',
  doober: 'doober',
  dooberBoost: 'doober_boost',
  dooberMeter: 'doober_meter',
  dooberTile: 'doober_tile',
  dooberTooltip: 'doober_tooltip',
  doober_meter_buythrough: 'doober_meter_buythrough',
  earlyAccess: 'early_access',
  earn: 'earn',
  eventEnd: 'event_end',
  eventHowToPlay: 'event_how_to_play',
  eventHud: 'event_hud',
  eventRepop: 'event_repop',
  eventStart: 'event_start',
  extraTurns: 'extra_turns',
  fill: 'fill',
  gameActions: 'game_actions',
  gameModeTooltip: 'game_mode_tooltip',
  gameOver: 'game_over',
  incomplete: 'incomplete',
  insufficientResource: 'insufficient_resource',
  interstitial: 'interstitial',
  landingCtaPlayMove: 'landing_cta_play_move',
  landingCtaPlayNow: 'landing_cta_play_now',
  landingCtaSeeMinigame: 'landing_cta_see_minigame',
  landingPage: 'landing_page',
  letter: 'letter',
  load: 'load',
  lose: 'lose',
  maxedDeactivate: 'maxed_deactivate',
  maxedReactivate: 'maxed_reactivate',
  maxedVisible: 'maxed_visible',
  meter: 'meter',
  meterData: 'meter_data',
  minigame: 'minigame',
  minigameAtux: 'minigame_atux',
  minigameComplete: 'minigame_complete',
  minigameLanding: 'minigame_landing',
  oorAtuxBuythrough: 'oor_atux_buythrough',
  oorMinigame: 'oor_minigame',
  oorMinigameAtuxBuythrough: 'oor_minigame_atux_buythrough',
  pairTile: 'pair_tile',
  playMoveFlow: 'play_move_flow',
  playSoloSeries: 'play_solo_series',
  purchase: 'purchase',
  reminderTooltip: 'reminder_tooltip',
  resource: 'resource',
  revealWord: 'reveal_word',
  reward: 'reward',
  spark: 'spark',
  sparkProtectionShield: 'spark_protection_shield',
  stage: 'stage',
  tapDooberAnimation: 'tap_doober_animation',
  tapMeter: 'tap_meter',
  tile: 'tile',
  turn: 'turn',
  turnFlip: 'turn_flip',
  turnOutcome: 'turn_outcome',
  win: 'win',
} as const;

/** From where players come to an event's screens. */
export const FromSourceTaxonomy = { fab: 'fab', fromMinigameLanding: 'from_minigame_landing' } as const;

/** Where a dialog about missing flips was opened, or a meter bought. */
export const MinigameOutOfResourcesNavigationSource = {
  ATUX: 'atux',
  board: 'board',
  minigameATUX: 'minigame_atux',
  landing: 'landing',
  memoryMatchFTUEGrant: 'memory_match_ftue_grant',
} as const;
/**
 * Shares its name with the constant, so one import serves as both value and type. It is built from
 * the values because the keys differ from them: Source.ATUX is "atux", and a union of keys would
 * accept "ATUX" and reject the constant itself. Without "as const" it would widen to string. The
 * table in counters.ts is partial, so a new source compiles there without a word and yields
 * undefined.
 */
export type MinigameOutOfResourcesNavigationSource =
  (typeof MinigameOutOfResourcesNavigationSource)[keyof typeof MinigameOutOfResourcesNavigationSource];

/** An ad between flips, or after a board. */
export const MinigameInterstitialAdSource = {
  intermittent: 'intermittent',
  postboard_win: 'postboard_win',
  postboard_lose: 'postboard_lose',
} as const;
/**
 * Taken from the keys, which works because each key here equals its value. An entry such as postX:
 * 'post_x' would break that: the type would allow "postX" and refuse the value actually stored.
 */
export type MinigameInterstitialAdSource = keyof typeof MinigameInterstitialAdSource;

/** Why an ad that was due waits. */
export const MinigameInterstitialAdDeferralReason = { spark: 'spark', ftue: 'ftue' } as const;
/**
 * Relies on equal keys and values too. These strings are sent as the family of a deferred ad, so
 * renaming a reason changes what is counted, not just the code.
 */
export type MinigameInterstitialAdDeferralReason = keyof typeof MinigameInterstitialAdDeferralReason;

/** What a first board of pairs explains, step by step. */
export const MinigameEventsMemoryMatchFTUE = {
  FlipATile: 1,
  FlipAPair: 2,
  FlipABlank: 3,
  ItsAMatch: 4,
  FindAllMatches: 5,
} as const;
/**
 * The values are the type here, giving 1 to 5; the keys would give the names of the steps instead.
 * The number is turned into a string and sent as the genus, so inserting a step in the middle and
 * renumbering the rest would change the meaning of records already counted.
 */
export type MinigameEventsMemoryMatchFTUE =
  (typeof MinigameEventsMemoryMatchFTUE)[keyof typeof MinigameEventsMemoryMatchFTUE];
