/** The kind of a product, as the server names it. */
export const CoinProductType = {
  Badge: 'badge',
  /** The quantity is a number of coins. */
  Coin: 'coin',
  /** Counted goods, such as power-ups. */
  Consumable: 'consumable',
  Doober: 'doober',
  Durable: 'durable',
  /** A mystery box; `roll_preview` tells what may be inside. */
  IVRA: 'ivra',
  /** Tickets of features that take energy. */
  Energy: 'energy',
  MinigameEvents: 'minigame_events',
  PartialMoveCreator: 'partial_move_creator',
  PersonalDoober: 'personal_doober',
  ProfileFrame: 'avatar',
  /** What comes with a season's pass and is no reward of a level. */
  SeasonPass: 'season_pass',
  /** Goods for a time: the quantity is a duration in seconds, and durations add up. */
  StackingExpiry: 'stacking_expiry',
  Sticker: 'sticker',
  Tileset: 'tileset',
} as const;
export type CoinProductType = (typeof CoinProductType)[keyof typeof CoinProductType];

/** The feature that gives a product to players. */
export const FeatureSource = {
  Achievements: 'achievements',
  Clubs: 'clubs',
  Collections: 'collections',
  None: 'none',
  SeasonPass: 'season_pass',
} as const;
export type FeatureSource = (typeof FeatureSource)[keyof typeof FeatureSource];

export const PackageType = {
  None: 'none',
  StickerSet: 'sticker_set',
} as const;
export type PackageType = (typeof PackageType)[keyof typeof PackageType];
