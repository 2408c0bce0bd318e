import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import * as rules from './models/dooberConfig';
import {
  kMinigameConfigBombRecoveryCostKey,
  kMinigameConfigBombRecoveryEnabled,
  kMinigameConfigBombRecoveryFuseLengthKey,
  type MinigameEventType,
} from './models/minigameNames';

/** By stage, what holds in place of the event's own configuration. */
type ByStage<Value> = Readonly<Record<string, Value>>;

const kind = {
  enabled: true,
  /** Players can fill the meter from an event's board. */
  out_of_resources_enabled: true,
  /** Lost boards of hidden words can be gone on with. */
  [kMinigameConfigBombRecoveryEnabled]: true,
  [kMinigameConfigBombRecoveryCostKey]: {} as ByStage<number>,
  [kMinigameConfigBombRecoveryFuseLengthKey]: {} as ByStage<number>,
};

type Rules = Required<rules.IMinigameResourceEventConfigData>;

export const experimentDefaults = {
  [ColdLaunchOptimizations.MinigameEventsSurfacing]: {
    events_enabled: true,
    /** Home's button. */
    event_hud_enabled: false,
    /** Which kind of event comes first, on home's button and on the board. Empty: the event that began first. */
    hud_event_priority: [] as readonly MinigameEventType[],
    game_list_section_enabled: true,
    feature_carousel_enabled: true,
    /** Players without flips see suggestions on a board in place of what explains flips. */
    atux_postflip_enabled: true,
    /** Events are among the suggestions after a move. */
    atux_enabled: true,
    /** Notices to players who are away. */
    pns_enabled: true,
    /** By kind of event, hours between two reminders to come back; 0 for none. */
    reengagement_cooldown_hours: { WordHunt: 24, MemoryMatch: 24 } as Readonly<Record<MinigameEventType, number>>,
  },
  [ColdLaunchOptimizations.MinigameEventsAds]: {
    /** Ads between flips, or between pairs, and after a board. */
    i12_flip_enabled: true,
    match_flip_enabled: true,
    i12_postgame_enabled: true,
    /** The first stage with ads, counted from 0. */
    i12_unlock_stage: 0,
    /** By stage, the number of flips or pairs that bring an ad; otherwise the configuration says it. */
    i12_flip_frequency: {} as ByStage<number>,
    match_flip_cooldown: {} as ByStage<number>,
  },
  /** What stands here goes before the event's own rules. Empty tables, empty texts, 0 and -1 say nothing. */
  [ColdLaunchOptimizations.MinigameEventsDoober]: {
    [rules.kTileDooberProbability]: {} as Rules[typeof rules.kTileDooberProbability],
    [rules.kTileDooberSoloSeriesProbability]: {} as Rules[typeof rules.kTileDooberSoloSeriesProbability],
    [rules.kDooberCombinationMeter]: {} as Rules[typeof rules.kDooberCombinationMeter],
    [rules.kDooberCombinationMeterWordHunt]: 0,
    [rules.kDooberCombinationMeterMemoryMatch]: 0,
    /** A full meter may well give nothing. */
    [rules.kDooberResourceConversion]: -1,
    [rules.kDooberThrottleDay]: {} as Rules[typeof rules.kDooberThrottleDay],
    /** "true" or "false". */
    [rules.kMeterBuythroughEnabled]: '',
    [rules.kMeterBuythroughCoinCost]: -1,
  },
  [ColdLaunchOptimizations.MinigameEventsWordHunt]: kind,
  [ColdLaunchOptimizations.MinigameEventsMemoryMatch]: kind,
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
