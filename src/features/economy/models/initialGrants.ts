/** Given to new players for a first try: a package, and the flag in it that says that the player has had it. */
export const kInitialGrantFtueCoinFlag = 'ftue_coins_granted';
export const kInitialGrantFtueCoinPackage = 'ftue_coins';
export const kInitialGrantFtueHeatmapFlag = 'ftue_heat_map_granted';
export const kInitialGrantFtueHeatmapPackage = 'ftue_heat_map';
export const kInitialGrantFtueHindsightFlag = 'ftue_hindsight_granted';
export const kInitialGrantFtueHindsightPackage = 'ftue_hindsight';
export const kInitialGrantFtueSwapplusFlag = 'ftue_swap_plus_granted';
export const kInitialGrantFtueSwapplusPackage = 'ftue_swap_plus';
export const kInitialGrantFtueWordfinderFlag = 'ftue_word_finder_granted';
export const kInitialGrantFtueWordfinderPackage = 'ftue_word_finder';
export const kInitialGrantFtueTileBoostPowerupFlag = 'ftue_tile_boost_granted';
export const kInitialGrantFtueTileBoostPowerupPackage = 'ftue_tile_boost';

/** The solo series grants this one itself. */
export const kInitialGrantFtueSoloSeriesEnergyFlag = 'ftue_solo_series_tickets_granted';
export const kInitialGrantFtueSoloSeriesEnergyPackage = 'ftue_solo_series_tickets';
/** And this one the clubs' daily puzzle. */
export const kInitialGrantFtueForesightFlag = 'ftue_foresight_granted';
export const kInitialGrantFtueForesightPackage = 'ftue_foresight';

export const initialGrants = [
  { flag: kInitialGrantFtueCoinFlag, packageId: kInitialGrantFtueCoinPackage },
  { flag: kInitialGrantFtueHeatmapFlag, packageId: kInitialGrantFtueHeatmapPackage },
  { flag: kInitialGrantFtueHindsightFlag, packageId: kInitialGrantFtueHindsightPackage },
  { flag: kInitialGrantFtueSwapplusFlag, packageId: kInitialGrantFtueSwapplusPackage },
  { flag: kInitialGrantFtueWordfinderFlag, packageId: kInitialGrantFtueWordfinderPackage },
  { flag: kInitialGrantFtueTileBoostPowerupFlag, packageId: kInitialGrantFtueTileBoostPowerupPackage },
] as const;
