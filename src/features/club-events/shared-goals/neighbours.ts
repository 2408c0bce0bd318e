/** What the club's goal asks of trophies, which are still to come. They may be missing. */
import type { Point } from '@/ui/rewards/flightPath';

/** Where the trophies of a milestone take off, and how many they are. */
export const trophyFlight = ({ x, y }: Point, trophyInfo: number) => ({
  hudVerticalPosition: 'Top' as const,
  overrideTrophyX: x,
  overrideTrophyY: y,
  sourceType: 'TrophySourceSharedGoals' as const,
  trophyInfo,
});

declare module '@/core/container/Token' {
  interface Expected {
    sharedGoals: {
      GuildsTrophyUIStore: {
        showHUD(props: ReturnType<typeof trophyFlight>): { readonly whenDismissed: Promise<unknown> };
      };
    };
  }
}
