/** What profiles ask of stores that other features bring. Each may be missing. */
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import type { LocaleCode } from '@/core/text/LocaleCode';

declare module '@/core/container/Token' {
  interface Expected {
    profile: {
      AchievementScreenStore: { readonly numberOfNewAchievementBadgesToShow: number };
      /** The second version shows tiles among everything else that the player has. */
      InventoryUIStore: { readonly badgeCount: ExplainedValue<number>; readonly isV2Enabled: boolean };
      LevelMapScreenStore: {
        readonly viewListBadgeCount: ExplainedValue<number>;
        readonly viewMapBadgeCount: ExplainedValue<number>;
      };
      /** The languages in which practice partners play. */
      PracticePartnersStore: { readonly botEnabledLocales: readonly LocaleCode[] };
      ProfileFramesUIStore: { readonly isProfileFramesV2: boolean };
      SocialScreenStore: { readonly badgeCount: ExplainedValue<number> };
    };
  }
}
