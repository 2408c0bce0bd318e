import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GuildModel } from '../models/GuildModel';
import { InviteStatus } from '../models/guildNames';
import { JoinCooldownType } from '../models/joinRequests';

/** What a club's button offers. Members of a closed one are asked first, unless they have invited the player. Observable. */
export function joinStateOf(guild: GuildModel): 'join' | 'pending' | 'rejected' | 'request' {
  const { cooldownType, hasBeenInvitedByGuild, isRequestingToJoinGuild } = DependencyContainer.get(
    DomainStoreTypes.Guilds,
  );
  if (cooldownType(guild) === JoinCooldownType.Rejected) return 'rejected';
  if (isRequestingToJoinGuild(guild)) return 'pending';
  const isClosed = guild.inviteStatus === InviteStatus.Closed && !hasBeenInvitedByGuild(guild.guildId);
  return isClosed ? 'request' : 'join';
}
