import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import type { GuildModel } from '../models/GuildModel';
import { useBoard } from './useBoard';

/** A club's members: by their trophies, and without any by their level. `rowOf` has their place in the club's league. */
export function useRankedMembers(guild: GuildModel) {
  const board = useBoard(guild, 'fetchGuildMemberLeaderboard');
  const members = DependencyContainer.get(ScreenStoreTypes.Guilds).getGuildMembersSortedByTrophyCount(guild, board);
  return { board, members, rowOf: ({ vantrel_account_id: accountId }: UserModel) => board?.findUser(accountId) };
}

/** The first one who is not the player. */
export const indexToPointAt = (members: readonly UserModel[]): number => (members[0]?.isCurrentUser ? 1 : 0);
