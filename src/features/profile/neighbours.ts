/** What profiles ask of stores that other features bring. Each may be missing. */
import type { ExplainedValue } from '@/core/explained/ExplainedValue';

declare module '@/core/container/Token' {
  interface Expected {
    profile: {
      AchievementScreenStore: { readonly numberOfNewAchievementBadgesToShow: number };
      LevelMapScreenStore: {
        readonly viewListBadgeCount: ExplainedValue<number>;
        readonly viewMapBadgeCount: ExplainedValue<number>;
      };
    };
  }
}
