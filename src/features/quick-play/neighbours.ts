/** What quick play asks of its leaderboard, which is still to come. */
declare module '@/core/container/Token' {
  interface Expected {
    quickPlay: {
      QuickPlayEventsLeaderboardStore: {
        readonly initialized: boolean;
        readonly leaderboardName: string | undefined;
        readonly tier: number | string | undefined;
        /** In milliseconds. */
        readonly timeLeft: number;
        /** The first so many places bring a box. */
        readonly numberOfRewards: number;
        /** The player's place of this week and of the last; nothing before the first star. */
        readonly currentUserLeaderboardModel: { readonly rank: number; readonly score: number } | undefined;
        readonly previousUserLeaderboardModel: { readonly rank: number; readonly score: number } | undefined;
      };
      QuickPlayEventsLeaderboardUIStore: {
        readonly shouldShowLeaderboard: boolean;
        /** Last week's results wait for the player. */
        readonly shouldShowResults: boolean;
      };
    };
  }
}

export {};
