/** The places where a badge may tell of something new. */
export const NotificationBadgeKey = {
  Achievements: 'Achievements',
  Events: 'Events',
  GamesListHUDInbox: 'GamesListHUDInbox',
  GamesListPersonalGoals: 'GamesListPersonalGoals',
  GamesListProfile: 'GamesListProfile',
  GamesListProfileInventoryCollections: 'GamesListProfileInventoryCollections',
  GamesListProfileInventoryCustomTiles: 'GamesListProfileInventoryCustomTiles',
  GamesListProfileInventoryProfileFrames: 'GamesListProfileInventoryProfileFrames',
  GamesListProfileInventoryStickers: 'GamesListProfileInventoryStickers',
  GamesListProfileYourInfoAchievements: 'GamesListProfileYourInfoAchievements',
  Guilds: 'Guilds',
  GuildsLeaderboard: 'GuildsLeaderboard',
  Leaderboard: 'Leaderboard',
  Social: 'Social',
  Store: 'Store',
  StoreInventoryBar: 'StoreInventoryBar',
  StoreInventoryCoins: 'StoreInventoryCoins',
  StoreInventoryPowerups: 'StoreInventoryPowerups',
  StoreInventoryPremiums: 'StoreInventoryPremiums',
  /** The store's tab shows a word there in place of a count. */
  StoreText: 'StoreText',
} as const;
export type NotificationBadgeKey = keyof typeof NotificationBadgeKey;
