/*
 * Runs the app's club stores against a simulated game server in memory, and compares what the app
 * believes with what the server holds. A test starts a player, acts through the stores or directly
 * on the server, lets simulated time pass, and then checks both sides. Lost answers, refusals and
 * time offline are staged by replacing service methods, by fault controls or by changing the
 * network. The server's state is shared by the tests, so it is set back before each one.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { blockedBy } from '@simulator/server/acquaintances';
import { clubById, clubOf } from '@simulator/server/clubs/clubs';
import { edit } from '@simulator/server/clubs/founding';
import { endInvitation, enter, invite } from '@simulator/server/clubs/joining';
import { removeMember } from '@simulator/server/clubs/membership';
import { kInkClub, kPaperBoats } from '@simulator/server/clubs/plannedClubs';
import { controls } from '@simulator/server/control';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { MemoryNetwork } from '../../../../tools/test/MemoryNetwork';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { GuildRole, InviteStatus } from '../models/guildNames';

afterAll(phone.server.close);
// Both halves are set back, the phone and then the simulated server, since clubs founded or left
// in one test would otherwise change the next.
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

phone.addFeatures('inbox', 'player-safety');
const [kMaya, kGreta, kLeo, kAmina, kJonas] = [9101, 9102, 9103, 9104, 9115] as const;
/** On the game server. */
const idOf = (account: number) => account - 9000;

/**
 * Ten seconds pass before the stores are handed out, so that the requests made at launch can be
 * answered first.
 */
async function start(name: string) {
  const played = await play(name);
  await pass(10 * kSecondInMillis);
  const clubs = played.app.get(DomainStoreTypes.Guilds);
  return { ...played, clubs, economy: played.app.get(DomainStoreTypes.Economy) };
}
/** Maya has left her club. */
function startWithout() {
  // The removal happens before the app starts, so its first answers already show no club.
  removeMember(clubById(kInkClub)!, kMaya, true);
  return start('Maya');
}
/**
 * Keeps the helpers below in step with whatever start returns.
 */
type Played = Awaited<ReturnType<typeof start>>;

/** Lets it come to an end, and answers what it has failed with. */
async function outcome(task: Promise<unknown>): Promise<unknown> {
  // Both handlers are attached before time moves on. A task that fails during the pass is
  // therefore already handled, and its error becomes a plain value.
  const settled = task.then(
    () => undefined,
    (error: unknown) => error,
  );
  // Awaiting the task alone could hang, as its timers and answers need simulated time to move on.
  // A result of undefined means success.
  await pass(30 * kSecondInMillis);
  return settled;
}

/**
 * Holds all details but the name constant, so tests differ in what they are about.
 */
const found = ({ clubs }: Played, name: string) => clubs.createGuild(name, '', InviteStatus.Open, 'tea', 'GH');

it('takes no answer without a club for one, and lets players ask again', async () => {
  // An empty data object replaces the server's answer about the full club, while other answers go
  // through unchanged.
  MemoryNetwork.between = (source, content) =>
    source === 'GET hubix/guild/full' ? { ...(content as object), data: {} } : content;
  const { clubs } = await start('Maya');
  // Undefined stands for not knowing, unlike the null that the store holds once a player is known
  // to have no club.
  expect([clubs.currentGuild, clubs.membership.told.isOverdue]).toEqual([undefined, true]);
  MemoryNetwork.between = (_source, content) => content;
  await outcome(clubs.setupCurrentUserGuild());
  expect([clubs.currentGuildId, clubs.membership.told.isOverdue]).toEqual([kInkClub, false]);
});

it('founds one club and takes its price once, however often the player presses and whatever gets lost', async () => {
  const maya = await startWithout();
  const { clubs, economy } = maya;
  const { coinBalance } = economy;
  // Both calls start before either is answered, as with a double press. One POST and a balance
  // lower by 100, not 200, show that they were joined.
  await outcome(Promise.all([found(maya, 'Maya’s Corner'), found(maya, 'Maya’s Corner')]));
  expect([countOf('POST hubix/guild'), clubOf(kMaya)?.name, clubs.isCurrentGuildLeader]).toEqual([
    1,
    'Maya’s Corner',
    true,
  ]);
  expect(economy.coinBalance).toBe(coinBalance - 100);
  await outcome(clubs.leaveCurrentGuild());
  expect([clubs.currentGuild, clubOf(kMaya)]).toEqual([null, undefined]);
});

// Covers the gap between founding and paying: the server has the club, but the app has seen a
// failure and so must not have paid yet.
it('pays for a club of which the answer was lost as soon as the app learns of it', async () => {
  const maya = await startWithout();
  const { coinBalance } = maya.economy;
  const service = maya.app.get(ServiceTypes.Guilds);
  const { createGuild, findGuildIdByPlid } = service;
  const lose = () => Promise.reject(new Error('The line is broken'));
  service.createGuild = (async (...details: Parameters<typeof createGuild>) => {
    // The real request runs to its end before the error is raised. The method was taken off its
    // object, so apply gives it back its this.
    await createGuild.apply(service, details);
    return lose();
  }) as never;
  // The lookup fails too. Otherwise the app could learn of the club right away, and the unpaid
  // state would not be seen.
  service.findGuildIdByPlid = lose as never;
  expect(await outcome(found(maya, 'Lost & Found'))).toBeInstanceOf(Error);
  expect([clubOf(kMaya)?.name, maya.economy.coinBalance]).toEqual(['Lost & Found', coinBalance]);
  Object.assign(service, { createGuild, findGuildIdByPlid });
  // With the line mended, the second attempt finds the club that exists. It keeps the name "Lost &
  // Found" rather than "Another name", and the 100 coins are taken once.
  expect(await outcome(found(maya, 'Another name'))).toBeUndefined();
  expect([maya.clubs.currentGuild?.name, maya.economy.coinBalance]).toEqual(['Lost & Found', coinBalance - 100]);
});

it('says at the field what the server has found there', async () => {
  const maya = await startWithout();
  // The app knows its refusals by their class: the form is to be of the same app.
  const { GuildForm } = await import('../own/form/GuildForm');
  const refusalOf = async (name: string, description = '') => {
    const form = new GuildForm();
    const error = await outcome(maya.clubs.createGuild(name, description, InviteStatus.Open, 'tea', 'GH'));
    return [form.takeRefusal(error), form.nameError, form.descriptionError];
  };
  // The triple holds whether the form took the refusal, then the error at the name, then the one
  // at the description.
  expect(await refusalOf('Night Owls')).toEqual([true, 'in_use', undefined]);
  expect(await refusalOf('Damn good')).toEqual([true, 'profanity', undefined]);
  expect(await refusalOf('Good', 'damn')).toEqual([true, undefined, 'profanity']);
  // A refusal that the form does not take leaves both fields without an error, and the false tells
  // the caller to deal with it.
  expect(await refusalOf('x'.repeat(30))).toEqual([false, undefined, undefined]);
  const form = new GuildForm();
  form.set('name', '  ab ');
  // The spaces are trimmed before the length is judged: "  ab " becomes "ab", which is too short.
  expect([form.checkName(), form.name, form.nameError]).toEqual([false, 'ab', 'short']);
});

it('shows members at once what their leader has changed', async () => {
  const { clubs } = await start('Maya');
  const details = { description: 'Pencils, too.', inviteStatus: 'OPEN', countryCode: 'PT', guildIcon: 'owls' } as const;
  const { GuildForm } = await import('../own/form/GuildForm');
  const form = new GuildForm(clubs.currentGuild!);
  // Chosen before the leader's edit arrives, so the form holds one change of its own on top of old
  // values.
  form.set('guildIcon', 'tea');
  edit(clubById(kInkClub)!, kGreta, details);
  await pass(kSecondInMillis);
  const { countryCode, description, guildIcon, inviteStatus } = clubs.currentGuild!;
  expect({ countryCode, description, guildIcon, inviteStatus }).toEqual(details);
  // A form that was open all the time changes only what stands in it anew.
  expect(form.changesOver(clubs.currentGuild!)).toEqual({ ...details, guildIcon: 'tea' });
});

it('changes roles as a whole, or not at all', async () => {
  const { app, clubs } = await start('Greta');
  const rolesOf = (account: number) => clubById(kInkClub)!.members.get(account)!.roles;
  // Roles are sorted because taking one away and giving it back may change their order, which does
  // not matter here.
  const before = [rolesOf(kGreta), rolesOf(kAmina)].map(roles => roles.toSorted());
  // One removal of a role is refused, so the promotion breaks off midway and what was already done
  // has to be undone.
  controls['PUT faults']!({ body: { route: 'DELETE hubix/guild/remove_role', status: 403, times: 1 } });
  expect(await outcome(clubs.promotePlayerToLeader(String(kMaya)))).toBeInstanceOf(Error);
  expect(clubs.isCurrentGuildLeader).toBe(true);
  expect([rolesOf(kGreta), rolesOf(kAmina)].map(roles => roles.toSorted())).toEqual(before);
  expect(rolesOf(kMaya)).toEqual(['MEMBER']);
  // Only the answer is lost.
  const service = app.get(ServiceTypes.Guilds);
  const { addRoleToPlayer } = service;
  // The server grants the role and the app gets an error. The call must still succeed, as the role
  // is there.
  service.addRoleToPlayer = (async (...all: Parameters<typeof addRoleToPlayer>) => {
    await addRoleToPlayer.apply(service, all);
    throw new Error('The line is broken');
  }) as never;
  expect(await outcome(clubs.addRoleToPlayer(String(kMaya), GuildRole.Officer))).toBeUndefined();
  expect(rolesOf(kMaya)).toContain('OFFICER');
  service.addRoleToPlayer = addRoleToPlayer;
  expect(await outcome(clubs.promotePlayerToLeader(String(kAmina)))).toBeUndefined();
  // MEMBER is left out of the comparison. Greta falls from leader to officer but stays the
  // creator.
  expect([rolesOf(kAmina), rolesOf(kGreta)].map(roles => roles.filter(role => role !== 'MEMBER'))).toEqual([
    ['LEADER'],
    ['OFFICER', 'CREATOR'],
  ]);
});

/** Closes the dialog that comes up next, as a player does who has chosen this. */
async function closeDialog({ app }: Played, choice?: unknown): Promise<void> {
  // The second gives the dialog time to open. The last one on screen is the topmost, and without a
  // choice it is dismissed with undefined.
  await pass(kSecondInMillis);
  await app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.at(-1)!.dismiss(choice);
}

const kPromotion = 'POST hubix/guild/add_role';
/**
 * Repeated nine times so that trying again does not get round the refusal.
 */
const refused = { route: kPromotion, status: 403, times: 9 };
/** The server does it, and nobody hears of that. */
const lost = (route: string) => ({ route, status: 0, times: 1, isDone: true });

it.each([
  { case: 'she has chosen Maya', heir: kMaya, leader: kMaya },
  { case: 'she closes that dialog: Amina has been an officer for longest', leader: kAmina },
  { case: 'she has chosen Maya, and the answer gets lost', heir: kMaya, fault: lost(kPromotion), leader: kMaya },
  { case: 'the answer to her leaving gets lost', fault: lost('DELETE hubix/guild/remove'), leader: kAmina },
  { case: 'Maya is refused, and Greta stays', heir: kMaya, fault: refused, leader: kGreta },
  { case: 'Amina is refused, and Greta stays', fault: refused, leader: kGreta },
])('lets a leader go when somebody else leads: $case', async ({ fault, heir, leader }) => {
  const greta = await start('Greta');
  const members = () => [...clubById(kInkClub)!.members.values()];
  // Taken before anything happens, to be compared at the end in the cases where she stays.
  const rolesBefore = members().map(({ roles }) => roles.toSorted());
  // Not awaited here: it waits for answers to the dialogs, which are closed further down.
  const leaving = greta.app.get(ScreenStoreTypes.Guilds).leaveCurrentGuild();
  await closeDialog(greta, true);
  // Set after the first dialog is confirmed and before an heir is chosen, so it meets the requests
  // that follow that choice.
  if (fault) controls['PUT faults']!({ body: fault });
  await pass(kSecondInMillis);
  // She chooses from all of them, but for one whose account is gone.
  expect(greta.clubs.getGuildMembers(greta.clubs.currentGuild)).toHaveLength(members().length - 1);
  await closeDialog(greta, heir);
  const failure = await outcome(leaving);
  const leaders = members().flatMap(({ playerId, roles }) => (roles.includes('LEADER') ? playerId : []));
  // The expected leader decides the rest: if it is still Greta, she must have kept her club on
  // both sides and received an error.
  const isThere = leader === kGreta;
  expect(leaders).toEqual([leader]);
  expect([clubOf(kGreta) !== undefined, greta.clubs.hasCurrentGuild, failure instanceof Error]).toEqual([
    isThere,
    isThere,
    isThere,
  ]);
  // A failed attempt must not leave a half-promoted heir behind.
  if (isThere) expect(members().map(({ roles }) => roles.toSorted())).toEqual(rolesBefore);
});

it.each([
  { case: 'ends a club with its last member', other: undefined },
  { case: 'leaves a club of two to the other one without a question', other: kMaya },
])('$case', async ({ other }) => {
  const club = clubById(kInkClub)!;
  // Members are removed while the keys are being walked through, which a Map's iterator allows.
  for (const account of club.members.keys()) {
    if (account !== kGreta && account !== other) removeMember(club, account, true);
  }
  const greta = await start('Greta');
  const leaving = greta.app.get(ScreenStoreTypes.Guilds).leaveCurrentGuild();
  // Just one dialog is closed. A second one asking for an heir would keep the task from settling
  // as expected.
  await closeDialog(greta, true);
  expect([await outcome(leaving), greta.clubs.currentGuild]).toEqual([undefined, null]);
  const left = clubById(kInkClub);
  // For the last member the club is gone, so left is undefined and matches other. For two, the
  // leader found must be Maya.
  expect(left && [...left.members.values()].find(({ roles }) => roles.includes('LEADER'))?.playerId).toBe(other);
});

it('invites players, and lets those be chosen again who have not heard of it', async () => {
  const { clubs } = await start('Maya');
  const { guildInvites } = clubs;
  const kNobody = 77;
  // The error names those who could not be invited, here 77 and not Leo, whose invitation stands.
  expect(await outcome(guildInvites.invitePlayersToGuild([kLeo, kNobody]))).toMatchObject({ plids: [kNobody] });
  expect([...clubs.currentPlayerInvitedPlids]).toEqual([kLeo]);
  expect(await outcome(guildInvites.invitePlayersToGuild([kLeo]))).toBeUndefined();
  // Ended on the server alone. The app has to hear of it and drop Leo from the set, or he could
  // not be chosen again.
  endInvitation(clubById(kInkClub)!, kLeo);
  await pass(3 * kSecondInMillis);
  expect([...clubs.currentPlayerInvitedPlids]).toEqual([]);
});

it('leaves a message for each invitation, tells of one, and takes back those that no longer hold', async () => {
  const boats = clubById(kPaperBoats)!;
  const maya = await startWithout();
  // Reads the inbox through maya at each call, so it follows her to the app that is started later.
  const messages = () => {
    const inbox = maya.app.get(ScreenStoreTypes.Inbox);
    return inbox.sortedMessages.filter(({ id }) => maya.clubs.invites.isGuildInvite(id)).length;
  };
  invite(boats, [...boats.members.keys()][0]!, kMaya);
  await pass(2 * kSecondInMillis);
  expect(messages()).toBe(1);
  const told: unknown[] = [];
  // Added after the first invitation, so told counts just the news from the later ones.
  maya.app.get(ServiceTypes.EventEmitter).addListener(AppEvents.GuildInviteReceived, news => told.push(news));
  endInvitation(boats, kMaya);
  await pass(2 * kSecondInMillis);
  expect([messages(), maya.clubs.hasBeenInvitedByGuild(String(kPaperBoats))]).toEqual([0, false]);
  await skip(kMinuteInMillis);
  // Both invitations arrive while she is offline. On her return there are two messages in the
  // inbox but a single piece of news.
  maya.setOnline(false);
  for (const id of [kInkClub, kPaperBoats]) invite(clubById(id)!, [...clubById(id)!.members.keys()][0]!, kMaya);
  maya.setOnline(true);
  await pass(10 * kSecondInMillis);
  expect([messages(), told.length]).toEqual([2, 1]);

  killApp();
  endInvitation(clubById(kInkClub)!, kMaya);
  // The new app takes the place of the old one in the same object, so messages() now counts in the
  // restarted app's inbox.
  Object.assign(maya, await start('Maya'));
  expect(messages()).toBe(1);
  // The remaining invitation is not ended by anybody; eight days are enough for its message to go.
  await skip(8 * kDayInMillis);
  await pass(2 * kMinuteInMillis);
  expect(messages()).toBe(0);
});

it('lets somebody come back whom a club has removed and then invited', async () => {
  const boats = clubById(kPaperBoats)!;
  const { app, clubs } = await startWithout();
  enter(boats, kMaya);
  await pass(3 * kSecondInMillis);
  // False here, where startWithout passes true: after this removal the club is in cooldown for
  // her.
  removeMember(boats, kMaya, false);
  await pass(3 * kSecondInMillis);
  const guild = clubs.getGuild(kPaperBoats)!;
  expect([clubs.currentGuildId, clubs.isInCooldown(guild)]).toEqual([null, true]);
  invite(boats, [...boats.members.keys()][0]!, kMaya);
  await pass(3 * kSecondInMillis);
  // The new invitation lifts the cooldown, without any need to wait it out.
  expect(clubs.isInCooldown(guild)).toBe(false);
  await outcome(app.get(ScreenStoreTypes.Guilds).onJoinPress(guild));
  expect(clubs.currentGuildId).toBe(kPaperBoats);
});

it('tells of no invitation from somebody whom the player has blocked, neither before nor after', async () => {
  const boats = clubById(kPaperBoats)!;
  const { app, clubs } = await startWithout();
  const [inviter] = boats.members.keys();
  const told = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(AppEvents.GuildInviteReceived, told);
  // Answers three things after each step: whether the store knows an invitation, whether the inbox
  // shows it, and how many times news was sent so far.
  const hears = async () => {
    await pass(3 * kSecondInMillis);
    const { sortedMessages } = app.get(ScreenStoreTypes.Inbox);
    const isInInbox = sortedMessages.some(({ id }) => clubs.invites.isGuildInvite(id));
    return [clubs.hasBeenInvitedByGuild(String(kPaperBoats)), isInInbox, told.mock.calls.length];
  };
  invite(boats, inviter!, kMaya);
  expect(await hears()).toEqual([true, true, 1]);
  const { id } = app.get(DomainStoreTypes.User).getUserByPlid(inviter!)!;
  void app.get(DomainStoreTypes.PlayerSafety).blockUser(id);
  // Blocking hides an invitation that was already shown. The count stays at 1, as news once sent
  // is not taken back.
  expect(await hears()).toEqual([false, false, 1]);
  endInvitation(boats, kMaya);
  await pass(3 * kSecondInMillis);
  // A fresh invitation from the same member, now blocked, must not raise the count to 2.
  invite(boats, inviter!, kMaya);
  expect(await hears()).toEqual([false, false, 1]);
});

it('hears nothing by way of clubs of those whom the player has blocked on another phone', async () => {
  const boats = clubById(kPaperBoats)!;
  const [inviter] = boats.members.keys();
  // Blocks are kept under game server ids, so 9115 is entered as 115. They are set before the
  // start, so this app has to learn them from the server.
  for (const account of [inviter!, kJonas]) blockedBy({ id: idOf(kMaya) }).add(idOf(account));
  const { app, clubs } = await start('Maya');
  const waiting = () => clubs.guildRequests.currentGuildRequestPlayerIds.map(({ playerId }) => Number(playerId));
  const [other] = waiting();
  // Somebody else must be waiting, or the next step would have nobody to block and prove nothing.
  expect([waiting().includes(kJonas), other !== undefined]).toEqual([false, true]);
  void app.get(DomainStoreTypes.PlayerSafety).blockUser(idOf(other!));
  await pass(3 * kSecondInMillis);
  expect(waiting()).not.toContain(other);

  removeMember(clubById(kInkClub)!, kMaya, true);
  invite(boats, inviter!, kMaya);
  await pass(3 * kSecondInMillis);
  expect(clubs.hasBeenInvitedByGuild(String(kPaperBoats))).toBe(false);
});

it('takes those in at once whom a club has invited after they had asked it', async () => {
  const boats = clubById(kPaperBoats)!;
  const { app, clubs } = await startWithout();
  // She is no member, so the club is fetched before getGuild is asked for it.
  expect(await outcome(clubs.fetchGuildFull(kPaperBoats))).toBeUndefined();
  const guild = clubs.getGuild(kPaperBoats)!;
  const { joinStateOf } = await import('../controls/joinStateOf');
  const press = async () => {
    // Read before the press, as pressing changes it. The other two values show what came of it.
    const offered = joinStateOf(guild);
    expect(await outcome(app.get(ScreenStoreTypes.Guilds).onJoinPress(guild))).toBeUndefined();
    return [offered, clubs.isRequestingToJoinGuild(guild), clubs.currentGuildId];
  };
  expect(await press()).toEqual(['request', true, null]);
  invite(boats, [...boats.members.keys()][0]!, kMaya);
  await pass(2 * kSecondInMillis);
  // The same button now joins instead of asking, and the open request is gone with it.
  expect(await press()).toEqual(['join', false, kPaperBoats]);
});

it('finds nobody of a name only once the server has said so', async () => {
  const { app } = await start('Maya');
  const { InviteSelection } = await import('../own/invite/InviteSelection');
  const selection = new InviteSelection();
  selection.begin();
  const look = (text: string) => {
    app.get(ScreenStoreTypes.Social).onChangeText(text);
    return pass(kSecondInMillis);
  };
  disturb('GET hubix/users', 503);
  await look('Nobody99');
  // A failed search must not look like an empty one: hasFoundNobody stays false until there is an
  // answer.
  expect([selection.nameSearch, selection.hasFoundNobody]).toEqual(['failed', false]);
  mend();
  // The text is not entered again, so the search has to be repeated by itself.
  await pass(3 * kSecondInMillis);
  expect([selection.nameSearch, selection.hasFoundNobody]).toEqual(['answered', true]);
  selection.end();
});
