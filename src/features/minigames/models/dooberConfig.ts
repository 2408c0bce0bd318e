/**
 * The rules of points on tiles, which the code calls doobers. The resource event's configuration has them under these
 * keys, and the experiment of the same name may say otherwise.
 */
export const kTileDooberProbability = 'tile_doober_probability';
export const kTileDooberSoloSeriesProbability = 'solo_series_tile_doober_probability';
export const kDooberCombinationMeter = 'doober_combination_meter';
export const kDooberCombinationMeterWordHunt = 'doober_combination_meter_wordhunt';
export const kDooberCombinationMeterMemoryMatch = 'doober_combination_meter_memorymatch';
export const kDooberResourceConversion = 'doober_resource_conversion';
export const kDooberThrottleDay = 'doober_throttle_day';
export const kMeterBuythroughEnabled = 'meter_buythrough_enabled';
export const kMeterBuythroughCoinCost = 'meter_buythrough_coin_cost';

/** How likely tiles with these letters are to carry so many points. */
export interface TileDooberRule {
  readonly letters: readonly string[];
  /** From 0 to 1. */
  readonly probability: number;
  readonly quantity: number;
}

/** By language. The first rule that has a letter holds for it. */
export type TileDooberRules = Readonly<Record<string, readonly TileDooberRule[]>>;

/** By how many points somebody has earned today, by what the odds are multiplied from then on. */
export type DooberThrottle = Readonly<Record<string, number>>;

/** What the server has configured for the event that keeps the player's points. Tables go by the kind of point. */
export interface IMinigameResourceEventConfigData {
  readonly [kTileDooberProbability]?: Readonly<Record<string, TileDooberRules>>;
  readonly [kTileDooberSoloSeriesProbability]?: Readonly<Record<string, TileDooberRules>>;
  /** By kind of minigame, how many points fill the meter. */
  readonly [kDooberCombinationMeter]?: Readonly<Record<string, number>>;
  /** What a full meter gives. */
  readonly [kDooberResourceConversion]?: number;
  readonly [kDooberThrottleDay]?: Readonly<Record<string, DooberThrottle>>;
  readonly [kMeterBuythroughEnabled]?: boolean;
  /** In coins. */
  readonly [kMeterBuythroughCoinCost]?: number;
}
