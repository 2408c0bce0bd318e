/*
 * Offers switches that let chosen players act in clubs, as if they sat at a device of their own.
 * Two choices are shared by the switches: who acts, and which club is meant. Joining, asking and
 * being invited concern the chosen club, whereas writing, promotion and leaving happen in the club
 * the actor belongs to, which may be another one. Changes made here directly are followed by
 * tellClub where members or requests are concerned.
 */
import { addMessage } from '../chats/conversations';
import { playerByAccount, playerCalled, type Player } from '../players';
import { action, choiceOf, memory, toggle } from '../service';
import { clubFolk } from './clubFolk';
import { allClubs, clubOf, kMostMembers, seconds } from './clubs';
import type { Club, Member } from './clubWords';
import { endInvitation, enter, invite, refuseRequest } from './joining';
import { promote, removeMember } from './membership';
import { chatOf, tellClub } from './tellClub';

const actors = ['Leo', 'Jonas', 'Kofi', 'Maya', 'Greta', 'Amina', 'Tomás', 'Suki'] as const;
type Actor = (typeof actors)[number];

/**
 * The last number counts the lines written so far, by whichever actor.
 */
const chosen = memory(() => ({ actor: 'Leo' as Actor, club: 'The Ink Club', said: 0 }));
/**
 * Jonas is found under another name than the one on the panel. Each actor has to exist as a
 * player, since the result is not checked.
 */
const player = (): Player => playerCalled(chosen.now.actor === 'Jonas' ? 'JonasSpielt' : chosen.now.actor)!;
/**
 * If no club has the chosen name any more, the first one takes its place.
 */
const club = (): Club => allClubs().find(({ name }) => name === chosen.now.club) ?? allClubs()[0]!;

/** Runs in the chosen player's own club, if there is one. */
const asMember = (act: (own: Club, member: Member) => unknown) =>
  action(() => {
    // Looked up at each press, so a change of actor or club counts at once. An actor without a
    // club does nothing.
    const own = clubOf(player().plid);
    if (own) act(own, own.members.get(player().plid)!);
  });

const lines = ['Good morning, everybody!', 'Who has an E to spare?', 'What a week.', 'I’m one point behind Greta!'];

/** Strangers fill the club up to its last place, and leave again. */
function fill(full: Club, isOn: boolean): void {
  // Guests have ids of their own, 9000 above those of the club folk: 3400, the last, becomes 12400
  // and comes first.
  const guests = clubFolk.toReversed().map(({ id }) => 9000 + id);
  if (!isOn) {
    // Deleting tells whether the guest was a member, so no departure is announced for somebody who
    // was not there.
    for (const guest of guests.slice(0, kMostMembers))
      if (full.members.delete(guest)) tellClub(full, 'leave', { playerId: guest });
    return;
  }
  // The list is complete before the loop adds anybody. With three places free it holds at most
  // three guests, with none free it is empty, and guests who are in a club already are passed
  // over.
  for (const playerId of guests.filter(guest => !clubOf(guest)).slice(0, kMostMembers - full.members.size)) {
    const member: Member = { playerId, joinDate: seconds(), roles: ['MEMBER'], version: 1 };
    full.members.set(playerId, member);
    tellClub(full, 'join', member);
  }
}

/** What others do in clubs. */
export const clubSwitches = {
  Club: {
    kind: 'choice' as const,
    // A getter, so that the options follow the clubs that exist at the moment of asking.
    get options() {
      return allClubs().map(({ name }) => name);
    },
    read: () => club().name,
    write: (name: string) => (chosen.now.club = name),
  },
  'It is full': toggle(
    () => club().members.size >= kMostMembers,
    isOn => fill(club(), isOn),
  ),
  'It is locked': toggle(
    () => club().isLocked,
    isLocked => {
      club().isLocked = isLocked;
    },
  ),
  Who: choiceOf(actors, chosen, 'actor'),
  'Asks to join it': action(() => {
    const [playerId, wanted] = [player().plid, club()];
    // Members cannot ask again. Requests are kept by player, so a second one replaces the first
    // and renews its time.
    if (wanted.members.has(playerId)) return;
    wanted.requests.set(playerId, { playerId, createdTimestamp: seconds() });
    tellClub(wanted, 'request', { playerId });
  }),
  'Is let in': action(() => {
    // Nobody enters while in a club, be it this one or another: the actor has to leave first.
    if (!clubOf(player().plid)) enter(club(), player().plid);
  }),
  'Is refused': action(() => refuseRequest(club(), player().plid)),
  'Is invited': action(() => invite(club(), [...club().members.keys()][0]!, player().plid)),
  'Is invited no more': action(() => endInvitation(club(), player().plid)),
  'Writes in the own club': asMember((own, { playerId }) =>
    addMessage(chatOf(own), playerId, lines[chosen.now.said++ % lines.length]!, { type: 'plaintext' }),
  ),
  'Asks there for a game': asMember((own, { playerId }) =>
    addMessage(chatOf(own), playerId, playerByAccount(playerId)!.firstName, { type: 'guildStartGameRequest' }),
  ),
  'Becomes an officer': asMember((own, member) => promote(own, member, 'OFFICER')),
  'Becomes the leader': asMember((own, member) => promote(own, member, 'LEADER')),
  Leaves: asMember((own, { playerId }) => removeMember(own, playerId, true)),
  'Is removed': asMember((own, { playerId }) => removeMember(own, playerId, false)),
};
