/** What clubs ask of stores that other features are still to bring. Each may be missing. */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

declare module '@/core/container/Token' {
  interface Expected {
    clubs: {
      GuildsLeaderboardStore: {
        readonly isEnabled: boolean;
        readonly currentGuildLeaderboardScore?: number;
        readonly currentMemberGuildLeaderboardScore?: number;
      };
    };
  }
}

/** Clubs play against each other: they show their trophies, and the frames of their leagues. Observable. */
export const hasLeagues = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard)?.isEnabled ?? false;
