import { kLifetimeInDays, PopupContentConfigModel } from './PopupContentConfigModel';
import { PopupContentKey } from './PopupContentKey';
import { PopupTriggerConfigModel } from './PopupTriggerConfigModel';
import { PopupTriggerKey } from './PopupTriggerKey';

/** For a moment without a configuration: it brings nothing. */
export const kDefaultPopupTriggerConfig = new PopupTriggerConfigModel();
/** For a popup without a configuration: it shows once in a player's life. */
export const kDefaultPopupContentConfig = new PopupContentConfigModel();

/** The popups of each moment, the most important first. */
const priorities: Readonly<Partial<Record<PopupTriggerKey, readonly PopupContentKey[]>>> = {
  [PopupTriggerKey.OnAfterTurn]: [
    PopupContentKey.AfterTurnUXFirstMove,
    PopupContentKey.LetterTileFtue,
    PopupContentKey.NewUserAdsFree,
    PopupContentKey.VisitGameMenuFtue,
    PopupContentKey.HindsightFtue,
    PopupContentKey.DictionaryFtue,
    PopupContentKey.OutOfPowerUps,
    PopupContentKey.HindsightReminderTooltip,
    PopupContentKey.AfterTurnUX,
  ],
  [PopupTriggerKey.OnColdLaunch]: [PopupContentKey.NuxStartGameDialog, PopupContentKey.TapjoyRewardGranted],
  [PopupTriggerKey.OnEnterGameboard]: [
    PopupContentKey.PlayerSafetyChatReenabledTooltip,
    PopupContentKey.SpellAWordFtue,
    PopupContentKey.BonusTilesFtue,
    PopupContentKey.MinigameEventsGameboardFtue,
    PopupContentKey.VisionFtue,
    PopupContentKey.SwapPlusFtue,
    PopupContentKey.HeatMapFtue,
    PopupContentKey.CustomTileButtonFtue,
    PopupContentKey.HeatMapReminderTooltip,
    PopupContentKey.SwapPlusReminderTooltip,
    PopupContentKey.CustomTileButtonFtue,
    PopupContentKey.WordStrengthFtue,
    PopupContentKey.GameboardMasteryFtue,
    PopupContentKey.DailyChallengeFtue,
    PopupContentKey.DailyChallengeTooltipFtue,
    PopupContentKey.DailyChallengeLimitReached,
    PopupContentKey.LightningRoundFtue,
    PopupContentKey.LightningRoundMoreWords,
    PopupContentKey.SoloPlayToaster,
  ],
  [PopupTriggerKey.OnEnterGamelist]: [
    PopupContentKey.MoreGamesMoreFunDialog,
    PopupContentKey.MinigameEventsEnd,
    PopupContentKey.MinigameEventsStart,
    PopupContentKey.NewUserAdsFree,
  ],
  [PopupTriggerKey.OnValidMovePlaced]: [PopupContentKey.BonusTilesFtue, PopupContentKey.StickersFtue],
};

export const hasMoment = (popup: PopupContentKey): boolean =>
  Object.values(priorities).some(popups => popups.includes(popup));

/** In the form in which the servers change them. */
export type Configs<Key extends string, Config> = Readonly<Partial<Record<Key, Partial<Config>>>>;
export type TriggerConfigs = Configs<PopupTriggerKey, Pick<PopupTriggerConfigModel, 'popupPriority' | 'cooldownMins'>>;
export type ContentConfigs = Configs<
  PopupContentKey,
  Pick<
    PopupContentConfigModel,
    'bypassTriggerCooldown' | 'cooldownMins' | 'limit' | 'minMoves' | 'minAccountAgeInMinutes'
  >
>;

export const builtInTriggers: TriggerConfigs = Object.fromEntries(
  Object.entries(priorities).map(([trigger, popupPriority]) => [trigger, { cooldownMins: 5, popupPriority }]),
);

const asOftenAsNeeded = { bypassTriggerCooldown: true, cooldownMins: 0, limit: { occurrences: 999, days: 1 } };
const onceInALife = { occurrences: 1, days: kLifetimeInDays };

export const builtInContents: ContentConfigs = {
  [PopupContentKey.AfterTurnUX]: { bypassTriggerCooldown: true, limit: { occurrences: 999, days: 1 } },
  [PopupContentKey.AfterTurnUXFirstMove]: { bypassTriggerCooldown: true, limit: onceInALife },
  [PopupContentKey.BonusTilesFtue]: { bypassTriggerCooldown: true, limit: onceInALife },
  // It says something else each time.
  [PopupContentKey.MinigameEventsGameboardFtue]: {
    bypassTriggerCooldown: true,
    limit: { occurrences: 3, days: kLifetimeInDays },
  },
  [PopupContentKey.NewUserAdsFree]: { limit: { occurrences: 1, days: 1 } },
  // Each time is news; their features know which the player has seen.
  [PopupContentKey.MinigameEventsEnd]: asOftenAsNeeded,
  // Where several events begin, some minutes lie between them.
  [PopupContentKey.MinigameEventsStart]: { ...asOftenAsNeeded, cooldownMins: 5 },
  [PopupContentKey.PlayerSafetyChatReenabledTooltip]: asOftenAsNeeded,
  [PopupContentKey.TapjoyRewardGranted]: asOftenAsNeeded,
};
