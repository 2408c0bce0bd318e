/** What goals' rows ask of stores that other features bring. Each may be missing. */
import type { SeasonThemeConfig } from '@/features/season-pass';

declare module '@/core/container/Token' {
  interface Expected {
    goalCells: {
      SeasonPassStore: {
        readonly isEnabled: boolean;
        readonly hasActiveChallenge: boolean;
        readonly hasVIPForCurrentSeason: boolean;
        optimisticallyAddToProgress(points: number): void;
      };
      SeasonPassUIStore: {
        readonly currentSeasonThemeConfig: SeasonThemeConfig | undefined;
        readonly isShowingVIPPurchaseFlow: boolean;
        /** Answers false when there is no pass to buy, and has told the player so. */
        showVIPUnlockDialog(origin: string): Promise<boolean>;
        markNuxGoalsItemDialogShown(isShown: boolean): void;
      };
      GuildsUIStore: {
        /** The player has just joined a club. */
        readonly shouldShowPGLUnlockAnimation: boolean;
        seenPGLUnlockAnimation(): void;
      };
    };
  }
}
