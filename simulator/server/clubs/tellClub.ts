import { addMessage, begin, conversations } from '../chats/conversations';
import { playerByAccount } from '../players';
import { publish } from '../realtime';
import type { Club, Member } from './clubWords';
import { kClubWriter } from './kClubWriter';
import { memberRecord, signOf } from './records';

/** What happens to a player in a club. Members hear of a request also when it is withdrawn. */
type News = 'join' | 'leave' | 'kick' | 'role' | 'request' | 'refusal' | 'invitation';

const lines = {
  guildJoin: 'has joined the club',
  guildLeave: 'has left the club',
  guildKick: 'was removed from the club',
  guildPromote: 'leads the club now',
  guildPromoteOfficer: 'is an officer now',
  guildBoostPurchase: 'has bought a boost',
} as const;

export const chatOf = ({ id, members }: Club) =>
  conversations.now.get(`guild:${id}`) ?? begin(`guild:${id}`, [...members.keys()]);

/** Tells all devices of the members, and of the player whom it is about. */
export function tellClub(club: Club, action: News, about: Member | Pick<Member, 'playerId'>): void {
  const memberData = 'roles' in about ? memberRecord(about) : { playerId: String(about.playerId) };
  for (const account of new Set([...club.members.keys(), about.playerId]))
    publish(account, 'guilds', { action, guildId: String(club.id), memberData });
}

/** Writes into the club's chat what has become of a member. Only of those who have left it says more than their account. */
export function noteInChat(club: Club, type: keyof typeof lines, account: number, more: object = {}): void {
  const { firstName = 'Somebody', name } = playerByAccount(account) ?? {};
  const systemText = club.members.has(account) ? '' : `${firstName || name} ${lines[type]}`;
  addMessage(chatOf(club), kClubWriter, systemText, { type, plid: String(account), systemText, ...more });
}

/** What the club shows of itself has changed. */
export function tellMeta(club: Club): void {
  for (const account of club.members.keys())
    publish(account, 'hubix|guilds|updateGuildsMeta', { guildId: String(club.id), ...signOf(club) });
}
