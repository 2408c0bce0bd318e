/** What the club's chat asks of stores that other features are still to bring. Each may be missing. */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

declare module '@/core/container/Token' {
  interface Expected {
    clubHub: {
      /** Its introduction comes after the welcome. */
      GuildsDailyPuzzleUIStore: { setCanShowIntroDialog(canShow: boolean): void };
    };
  }
}

export const findLeagueResults = () => DependencyContainer.find(ScreenStoreTypes.GuildsLeaderboard);
export const findPuzzle = () => DependencyContainer.find(ScreenStoreTypes.GuildsDailyPuzzle);
