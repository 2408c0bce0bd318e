import { conversations } from '../chats/conversations';
import type { Answer } from '../service';
import { endClub, leads, mayRefuse, seconds } from './clubs';
import type { Club, Member, Role } from './clubWords';
import { done, refusal } from './records';
import { chatOf, noteInChat, tellClub } from './tellClub';

const byJoinDate = (one: Member, other: Member) => one.joinDate - other.joinDate;

function changeRoles(club: Club, member: Member, roles: readonly Role[]): void {
  member.roles = roles;
  member.version += 1;
  tellClub(club, 'role', member);
}

/** Promotes a member, and tells the club. */
export function promote(club: Club, member: Member, role: Role): void {
  if (member.roles.includes(role)) return;
  const isNews = role === 'LEADER' || !member.roles.includes('LEADER');
  changeRoles(club, member, [role, ...member.roles]);
  if (isNews) noteInChat(club, role === 'LEADER' ? 'guildPromote' : 'guildPromoteOfficer', member.playerId);
}

/** Nobody leads any more: the officer who has been there for longest does from now on, or else the member. */
function findLeader(club: Club): void {
  const members = [...club.members.values()].toSorted(byJoinDate);
  if (members.some(({ roles }) => roles.includes('LEADER'))) return;
  const next = members.find(({ roles }) => roles.includes('OFFICER')) ?? members[0]!;
  next.roles = next.roles.filter(role => role !== 'OFFICER');
  promote(club, next, 'LEADER');
}

/** The last one to leave ends the club. */
export function removeMember(club: Club, account: number, isLeaving: boolean): void {
  const member = club.members.get(account);
  if (!member) return;
  club.members.delete(account);
  chatOf(club).members.delete(account);
  tellClub(club, isLeaving ? 'leave' : 'kick', member);
  if (!isLeaving) club.turnedAway.set(account, seconds());
  if (club.members.size === 0) return end(club);
  noteInChat(club, isLeaving ? 'guildLeave' : 'guildKick', account);
  findLeader(club);
}

export function end(club: Club): void {
  endClub(club);
  conversations.now.delete(`guild:${club.id}`);
  for (const member of club.members.values()) tellClub(club, 'kick', member);
}

/** Everybody leaves when they like. The leader removes others, and officers remove plain members. */
export function remove(club: Club, by: number, account: number): Answer {
  if (!club.members.has(account)) return refusal('PLAYER_NOT_FOUND', 'The player is not in the club');
  const isAllowed = by === account || leads(club, by) || (mayRefuse(club, by) && !mayRefuse(club, account));
  if (!isAllowed) return refusal('NOT_ALLOWED', 'This is for others to decide');
  removeMember(club, account, by === account);
  return done('PLAYER_REMOVED');
}

const given: readonly unknown[] = ['LEADER', 'OFFICER'];

/** The leader alone gives roles and takes them. Somebody leads at all times. */
export function changeRole(club: Club, by: number, account: number, role: Role, isGiven: boolean): Answer {
  const member = club.members.get(account);
  if (!leads(club, by)) return refusal('NOT_ALLOWED', 'This is for the leader to decide');
  if (!member) return refusal('PLAYER_NOT_FOUND', 'The player is not in the club');
  if (!given.includes(role)) return refusal('INVALID_PARAMETERS', 'There is no such role to give');
  if (isGiven) promote(club, member, role);
  else {
    const leaders = [...club.members.values()].filter(({ roles }) => roles.includes('LEADER'));
    if (role === 'LEADER' && leaders.length < 2) return refusal('GUILD_NEEDS_LEADER', 'Somebody has to lead');
    if (member.roles.includes(role))
      changeRoles(
        club,
        member,
        member.roles.filter(other => other !== role),
      );
  }
  return done('UPDATE_SUCCESS');
}
