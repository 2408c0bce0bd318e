import { memory, now, type Answer } from '../service';
import { alive, clubOf, isAlive, isFull, kWeek, mayRefuse, seconds } from './clubs';
import type { Club, Member, Role } from './clubWords';
import { done, refusal } from './records';
import { chatOf, noteInChat, tellClub } from './tellClub';

/** On one day, by its calendar. */
const kMostRequests = 5;
const kMostJoins = 3;

/** How often somebody has asked clubs or joined one on a day, by account. */
const counts = memory(() => new Map<string, number>());
const keyOf = (account: number, deed: 'ask' | 'join') => `${account} ${deed} ${new Date(now()).toDateString()}`;
const countOf = (...deed: Parameters<typeof keyOf>) => counts.now.get(keyOf(...deed)) ?? 0;
const note = (...deed: Parameters<typeof keyOf>) => counts.now.set(keyOf(...deed), countOf(...deed) + 1);

/** Makes a player a member. Whether they may join has been decided before. */
export function enter(club: Club, playerId: number, roles: readonly Role[] = ['MEMBER']): void {
  const member: Member = { playerId, joinDate: seconds(), roles, version: 1 };
  club.members.set(playerId, member);
  club.requests.delete(playerId);
  club.invitations.delete(playerId);
  chatOf(club).members.add(playerId);
  tellClub(club, 'join', member);
  noteInChat(club, 'guildJoin', playerId);
}

const isResting = ({ turnedAway }: Club, account: number) => (turnedAway.get(account) ?? 0) + kWeek > seconds();

export function join(club: Club, account: number): Answer {
  const own = clubOf(account);
  if (own) return refusal(own === club ? 'PLAYER_ALREADY_MEMBER' : 'PLAYER_IN_ANOTHER_GUILD', 'The player has a club');
  if (club.isLocked) return refusal('GUILD_LOCKED', 'The club is locked');
  if (isResting(club, account)) return refusal('PLAYER_IN_COOLDOWN', 'The club has turned the player away');
  if (isFull(club)) return refusal('GUILD_IS_FULL', 'There is no room');
  const isInvited = isAlive(club.invitations, account);
  if (!isInvited && club.kind !== 'OPEN') return ask(club, account);
  if (countOf(account, 'join') >= kMostJoins) return refusal('PLAYER_HAS_REACHED_LIMIT', 'Enough for today');
  note(account, 'join');
  enter(club, account);
  return done(isInvited ? 'REQUEST_JOIN_INVITE_ACCEPT_SUCCEEDED' : 'REQUEST_JOIN_OPEN_GUILD_CREATED');
}

const kPatience = 4000;

function ask(club: Club, playerId: number): Answer {
  if (isAlive(club.requests, playerId)) return refusal('PLAYER_ALREADY_REQUESTED', 'The club knows');
  if (countOf(playerId, 'ask') >= kMostRequests) return refusal('PLAYER_HAS_REACHED_LIMIT', 'Enough for today');
  note(playerId, 'ask');
  club.requests.set(playerId, { playerId, createdTimestamp: seconds() });
  tellClub(club, 'request', { playerId });
  // It does not keep a server from closing.
  if (club.refusesAll) setTimeout(() => refuseRequest(club, playerId), kPatience).unref();
  return done('REQUEST_JOIN_CLOSED_GUILD_CREATED');
}

export function refuseRequest(club: Club, playerId: number): void {
  if (!club.requests.delete(playerId)) return;
  club.turnedAway.set(playerId, seconds());
  tellClub(club, 'refusal', { playerId });
}

/** Every member lets players in; only some refuse them. Invited players accept for themselves. */
export function answerRequest(club: Club, by: number, playerId: number, isAccepted: unknown): Answer {
  if (isAccepted && by === playerId && isAlive(club.invitations, by)) return join(club, by);
  const isAllowed = isAccepted ? club.members.has(by) : mayRefuse(club, by);
  if (!isAllowed) return refusal('NOT_ALLOWED', 'This is for others to decide');
  if (!isAlive(club.requests, playerId)) return refusal('PLAYER_WAS_NOT_REQUESTED', 'There is no such request');
  if (!isAccepted) {
    refuseRequest(club, playerId);
    return done('REQUEST_DECLINED');
  }
  if (clubOf(playerId)) {
    withdrawRequest(club, playerId);
    return refusal('PLAYER_IN_ANOTHER_GUILD', 'The player has found another club');
  }
  if (isFull(club)) return refusal('GUILD_IS_FULL', 'There is no room');
  enter(club, playerId);
  return done('REQUEST_ACCEPTED');
}

export function withdrawRequest(club: Club, playerId: number): void {
  if (club.requests.delete(playerId)) tellClub(club, 'request', { playerId });
}

export function invite(club: Club, inviterId: number, playerId: number): Answer {
  if (club.members.has(playerId)) return refusal('PLAYER_ALREADY_MEMBER', 'The player is in the club');
  if (isAlive(club.invitations, playerId)) return refusal('PLAYER_ALREADY_INVITED', 'The player knows');
  club.turnedAway.delete(playerId);
  club.invitations.set(playerId, { playerId, createdTimestamp: seconds(), inviterId });
  tellClub(club, 'invitation', { playerId });
  return done('PLAYER_INVITED');
}

/** Withdrawn, or declined. */
export function endInvitation(club: Club, playerId: number): void {
  if (club.invitations.delete(playerId)) tellClub(club, 'invitation', { playerId });
}

/** The requests or invitations of one player, each with its club. */
export const pendingOf = (
  clubs: readonly Club[],
  kind: 'requests' | 'invitations',
  account: number,
): readonly object[] =>
  clubs.flatMap(club =>
    alive(club[kind]).flatMap(({ createdTimestamp, inviterId, playerId }) =>
      playerId === account
        ? { guildId: String(club.id), createdTimestamp, ...(inviterId && { inviterId: String(inviterId) }) }
        : [],
    ),
  );
