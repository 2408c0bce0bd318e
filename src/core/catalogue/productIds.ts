/**
 * Products and packages of the game server's catalogue that the code names. A product's identifier is also the key of
 * its name among the texts.
 */

/** Coins, as the store sells them: the product of coin packs. */
export const kStoreCoinProductId = 'coin_product';
/** Coins, as rewards hold them. */
export const kMysteryBoxCoinProductId = 'mystery_box_coin';
/** Coins, as the club store names its currency. */
export const kWordCoins = 'word_coins';

export const kStoreHeatMapProductId = 'heat_map_product';
export const kStoreHindsightProductId = 'hindsight_product';
export const kStoreSwapPlusProductId = 'tile_swap_plus';
export const kStoreWordFinderProductId = 'word_finder_product';
export const kStoreTileBoostPowerupProductId = 'tile_boost_powerup';
export const kStoreForesightPowerupProductId = 'foresight_powerup';

/** Power-ups of the board, by what the game data calls them; their own identifiers lead to themselves. */
export const kPowerupProductIdentifiers: Readonly<Record<string, string>> = {
  heat_map: kStoreHeatMapProductId,
  hindsight: kStoreHindsightProductId,
  swap_plus: kStoreSwapPlusProductId,
  word_finder: kStoreWordFinderProductId,
  tile_boost: kStoreTileBoostPowerupProductId,
  [kStoreHeatMapProductId]: kStoreHeatMapProductId,
  [kStoreHindsightProductId]: kStoreHindsightProductId,
  [kStoreSwapPlusProductId]: kStoreSwapPlusProductId,
  [kStoreWordFinderProductId]: kStoreWordFinderProductId,
  [kStoreTileBoostPowerupProductId]: kStoreTileBoostPowerupProductId,
};

/** Power-ups of the clubs' daily puzzle. */
export const kGuildsDailyPuzzlePowerupProductIds: readonly string[] = [kStoreForesightPowerupProductId];

/** Makes the word strength meter free for those who hold it. */
export const kWordStrengthMeterFreeVariantProductId = 'word_strength_meter_free';

export const kGuildsCoin = 'clubs_coin';
export const kGuildsTrophy = 'lrm3_club_trophies';
/** Buys the wait for the next game of the solo series. */
export const kSoloChallengeTokenProductId = 'solo_challenge_ticket';
/** Tickets for games of the solo series and of quick play. They stand in balances of their own, not in the inventory. */
export const kSoloSeriesEnergyProductId = 'solo_series_energy';
export const kQuickPlayEventsEnergyProductId = 'quick_play_ticket';
/** Points of events, as rewards show them. */
export const kMysteryBoxDooberProductId = 'mystery_box_doober';
/** Points of the personal goals. */
export const kPGLDooberProductId = 'personal_points_doober_coin_product';

/** What players wear who want no profile frame. No product of the server has this name. */
export const kDefaultProfileFrameId = 'profile_frame_none';

/** Stands beside a tile set whose last piece a reward has brought. */
export const kProductIdTilesetCompleted = 'tileset_completed';

/** What each season sells its premium rewards as begins with this. */
export const kSeasonPassPremiumPrefix = 'season_pass_premium';
/** While a player holds such a product, the packages that contain it rest. */
export const kCooldownSuffix = '_cooldown';

/** Goods that take ads away; quantities are seconds. */
export const kStoreTempNoAdsProductId = 'no_ads_temporary';
export const kStoreTempNoBannerAdsProductId = 'no_banner_ads_temporary';
export const kStoreNoAdsProductId = 'no_ads';

/** The server's mark on packages that the store does not show. */
export const kStoreHiderProductId = 'lrm_store_hider';
