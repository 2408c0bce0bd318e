import { DependencyContainer } from '@/core/container/DependencyContainer';
import type { Resolved } from '@/core/container/Token';
import type { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { UserGroup } from '@/features/players';
import type { EventProperties } from '../services/RNBraze';

type Users = Resolved<typeof DomainStoreTypes.User>;

/** What is read of a club. */
export interface MarketedClub {
  readonly guildId: number | string;
  readonly name: string;
  readonly countryCode: string;
  readonly guildIcon: unknown;
  readonly memberCount: number;
  readonly inviteStatus: unknown;
  /** Nothing before the whole club has been fetched. */
  readonly members?: readonly unknown[] | undefined;
  /** `playerId` is an account id. */
  readonly guildCreator?: { readonly playerId: string } | null;
  updateFromGuildFullData(data: unknown): void;
}

/** A club as the marketing service hears of it. */
export async function buildGuildData(club: MarketedClub, userStore: Users): Promise<EventProperties> {
  if (!club.members) {
    const answer = await DependencyContainer.find(ServiceTypes.Guilds)?.getGuildFull(club.guildId);
    if (answer?.data) club.updateFromGuildFullData(answer.data);
  }
  return {
    clubCreatorName: await nameOf(Number(club.guildCreator?.playerId), userStore),
    clubId: club.guildId,
    clubName: club.name,
    clubRegion: club.countryCode,
    clubShield: club.guildIcon,
    clubSize: club.memberCount,
    inviteStatus: club.inviteStatus,
  };
}

async function nameOf(accountId: number | undefined, userStore: Users): Promise<string | undefined> {
  if (!accountId) return undefined;
  const find = () => userStore.getUserByPlid(accountId)?.displayName;
  if (!find()) await userStore.fetchUsersAndProfilesByPlids([accountId], UserGroup.Miscellaneous);
  return find();
}
