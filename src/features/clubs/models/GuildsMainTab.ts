import { DeepLinkGuildsTab } from '@/shell/links/vocabulary/deepLinkTabs';

const { Chat, Leaderboard, Store } = DeepLinkGuildsTab;

/** What a club has for its members, by the names that links use. */
export const GuildsMainTab = { Chat, Leaderboard, Store } as const;
export type GuildsMainTab = (typeof GuildsMainTab)[keyof typeof GuildsMainTab];

/** What players without a club see there. */
export const GuildsPreJoinTabs = { Create: 'create', Discover: 'discover' } as const;
export type GuildsPreJoinTabs = (typeof GuildsPreJoinTabs)[keyof typeof GuildsPreJoinTabs];
