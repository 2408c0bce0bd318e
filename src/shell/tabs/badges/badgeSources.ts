import type { ExplainedValue } from '@/core/explained/ExplainedValue';

/** What the tabs' badges ask of the features' stores. All of it is observable. */
export interface CountedNews {
  readonly badgeCount: ExplainedValue<number>;
}

export interface LeaderboardNews {
  readonly tabBadgeCount: ExplainedValue<number>;
}

export interface StoreNews {
  /** How much is new there, or a word that says more. */
  readonly badging: ExplainedValue<number | string>;
}

declare module '@/core/container/Token' {
  interface Expected {
    tabBadges: {
      RewardedLeaderboardsUIStore: LeaderboardNews;
      RewardedLeaderboardsStore: { readonly isEnabled: boolean };
    };
  }
}
