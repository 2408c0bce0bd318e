import type { ExplainedValue } from '@/core/explained/ExplainedValue';

/** What the tabs' badges ask of features that are still to come. All of it is observable. */
declare module '@/core/container/Token' {
  interface Expected {
    tabBadges: {
      RewardedLeaderboardsUIStore: { readonly tabBadgeCount: ExplainedValue<number> };
      RewardedLeaderboardsStore: { readonly isEnabled: boolean };
    };
  }
}
