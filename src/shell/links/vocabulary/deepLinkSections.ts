export const DeepLinkGamesListSection = {
  CompletedGames: 'completed_games',
  Discover: 'discover',
  Results: 'results',
  /** Opens the drawer over the list. */
  RewardsDrawer: 'rewards_drawer',
  WeeklyChallenge: 'weekly_challenge',
  YourTurn: 'your_turn',
} as const;
export type DeepLinkGamesListSection = (typeof DeepLinkGamesListSection)[keyof typeof DeepLinkGamesListSection];

/** As the games list calls its sections. */
export type LinkedGamesListSection = Exclude<keyof typeof DeepLinkGamesListSection, 'RewardsDrawer'>;

const { CompletedGames, Discover, Results, WeeklyChallenge, YourTurn } = DeepLinkGamesListSection;

export const DeepLinkGameListSectionMap: ReadonlyMap<unknown, LinkedGamesListSection> = new Map([
  [CompletedGames, 'CompletedGames'],
  [Discover, 'Discover'],
  [Results, 'Results'],
  [WeeklyChallenge, 'WeeklyChallenge'],
  [YourTurn, 'YourTurn'],
]);

export const DeepLinkSeasonPassSection = {
  DirectPurchase: 'direct_purchase',
  PurchaseDialog: 'purchase_dialog',
} as const;
