import { DeepLinkGuildsTab } from '@/shell/links/vocabulary/deepLinkTabs';

const { Chat, Leaderboard, Store } = DeepLinkGuildsTab;

/** What a club has for its members, by the names that links use. */
export const GuildsMainTab = { Chat, Leaderboard, Store } as const;
export type GuildsMainTab = (typeof GuildsMainTab)[keyof typeof GuildsMainTab];
