import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import type { GuildModel } from '../models/GuildModel';

/** Stands for a name that is missing. */
const kNameless = 'N/A';
export const nameOf = ({ name }: GuildModel): string => name || kNameless;

/** "18 of 50 members", or "18/50" where there is little room. Observable. */
export function membersText(guild: GuildModel, isShort = false): string {
  const { isGuildFull, maxMemberCount } = DependencyContainer.get(DomainStoreTypes.Guilds);
  if (isShort) return `${guild.memberCount}/${maxMemberCount}`;
  const key = isGuildFull(guild) ? 'guilds_member_count_full' : 'guilds_member_count';
  return sprintf(loc(key), guild.memberCount, maxMemberCount);
}

/** "Tomás plays here", "3 friends play here"; beside their pictures "Tomás" or "3" will do. */
function friendsText(friends: readonly UserModel[], isShort = false): string {
  const isOne = friends.length === 1;
  const who = isOne ? shortName(friends[0]!) : friends.length;
  return isShort ? String(who) : sprintf(loc(isOne ? 'guilds_friend_plays_here' : 'guilds_num_friends'), who);
}

/** The best that there is to say about a club in a line: who of the player's friends is there, or how many play. Observable. */
export function clubLine(guild: GuildModel, isShort = false): string {
  const friends = guild.guildFriendMembers(DependencyContainer.get(DomainStoreTypes.User).friends);
  return friends.length > 0 ? friendsText(friends, isShort) : membersText(guild, isShort);
}

/** With its accents, skin and whatever it is joined to. Not every device's script engine can tell by itself. */
const wholeSign = /[\u{1F1E6}-\u{1F1FF}]{2}|\P{M}(?:\p{M}|[\u{1F3FB}-\u{1F3FF}]|\u200D\P{M})*/gu;

/** Cuts a text that is longer than `length`. */
export function cutAfter(length: number, text: string): string {
  const signs = text.match(wholeSign) ?? [];
  return signs.length > length ? `${signs.slice(0, length).join('')}...` : text;
}

const kLongestName = 10;
const shortName = ({ displayName, firstName }: UserModel): string => cutAfter(kLongestName, firstName || displayName);

/** Who of the player's friends is in a club. */
export function friendRowText(friends: readonly UserModel[]): string {
  const [first, second] = friends;
  if (!first) return '';
  if (!second) return sprintf(loc('guilds_preview_1_friend'), shortName(first));
  return friends.length === 2
    ? sprintf(loc('guilds_preview_2_friend'), shortName(first), shortName(second))
    : sprintf(loc('guilds_preview_multiple_friend'), shortName(first), friends.length - 1);
}
