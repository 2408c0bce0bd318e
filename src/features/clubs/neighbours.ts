/** What clubs ask of stores that other features are still to bring. Each may be missing. */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { LeaderboardModel } from '@/features/leaderboards';
import type { GuildModel } from './models/GuildModel';

type Board = LeaderboardModel | null | undefined;

declare module '@/core/container/Token' {
  interface Expected {
    clubs: {
      GuildsLeaderboardStore: {
        readonly isEnabled: boolean;
        readonly currentGuildLeaderboardScore?: number;
        readonly currentMemberGuildLeaderboardScore?: number;
        /** By language and league, its name. */
        readonly guildLeaderboardConfigModel?: {
          readonly locStrings?: Readonly<Record<string, Readonly<Record<string, string>>>>;
        } | null;
        /** Never fail: the league's board with the club on it, and that of the club's members. */
        fetchGuildLeaderboard(guild: GuildModel, force: boolean): Promise<Board>;
        fetchGuildMemberLeaderboard(guild: GuildModel): Promise<Board>;
      };
    };
  }
}

export const findLeagues = () => DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard);

/** Clubs play against each other: they show their trophies, and the frames of their leagues. Observable. */
export const hasLeagues = (): boolean => findLeagues()?.isEnabled ?? false;
