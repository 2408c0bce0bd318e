/** From the tabs as links name them to the keys that their screens have for them; at present the same words. */
const tabMap = (tabs: Readonly<Record<string, string>>): ReadonlyMap<unknown, string> =>
  new Map(Object.values(tabs).map(tab => [tab, tab]));

export const DeepLinkProfileTab = { Inventory: 'inventory', Profile: 'profile' } as const;
export const DeepLinkProfileTabMap = tabMap(DeepLinkProfileTab);

export const DeepLinkAchievementsTab = {
  All: 'all',
  Friends: 'friends',
  Games: 'games',
  Trials: 'trials',
  Words: 'words',
} as const;
export const DeepLinkAchievementsTabMap = tabMap(DeepLinkAchievementsTab);

export const DeepLinkStoreTab = { Coins: 'coins', Powerups: 'powerups', Premiums: 'premiums' } as const;
export const DeepLinkStoreTabMap = tabMap(DeepLinkStoreTab);

export const DeepLinkLeaderboardTabMap = tabMap({
  AverageWordPoints: 'average_word_points',
  Global: 'global',
  TotalPoints: 'total_points',
});

/** `Join` is for players without a club: it offers them one. */
export const DeepLinkGuildsTab = { Chat: 'chat', Join: 'join', Leaderboard: 'leaderboard', Store: 'store' } as const;
export const DeepLinkGuildsTabMap = tabMap(DeepLinkGuildsTab);
