import type { GuildModel } from './GuildModel';
import type { InviteStatus } from './guildNames';

export const GuildsCustomSearchFields = {
  MaxMemberCountKey: 'maxMemberCount',
  MinMemberCountKey: 'minMemberCount',
} as const;

/** What narrows a search for clubs. */
export interface GuildSearchFields {
  /** A country's code. */
  readonly region?: string;
  readonly inviteStatus?: InviteStatus;
  readonly minMemberCount?: number;
  readonly maxMemberCount?: number;
}

export interface FoundGuilds {
  readonly guilds: readonly GuildModel[];
  /** Names that are nearly the same count, too, as there were no others. */
  readonly isRelaxed: boolean;
}
