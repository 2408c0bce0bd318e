/** What the puzzle asks of stores that may be missing. */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

/** The league's week has turned, and its results come first. */
export const isRolloverDue = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard)?.shouldPerformRollover ?? false;

/** Where the trophies of a found word take off, in the app's window, and how many they are. */
export const trophyFlight = (x: number, y: number, trophyInfo: number) => ({
  hudVerticalPosition: 'Top' as const,
  overrideTrophyX: x,
  overrideTrophyY: y,
  sourceType: 'TrophySourceDailyPuzzle' as const,
  trophyInfo,
});

declare module '@/core/container/Token' {
  interface Expected {
    dailyPuzzle: {
      GuildsTrophyUIStore: {
        showHUD(props: ReturnType<typeof trophyFlight>): { readonly whenDismissed: Promise<unknown> };
      };
    };
  }
}

/** Settles when they have landed in the club. */
export const flyTrophies = async (x: number, y: number, count: number): Promise<unknown> =>
  DependencyContainer.find(ScreenStoreTypes.GuildsTrophy)?.showHUD(trophyFlight(x, y, count)).whenDismissed;
