import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { clubById, clubOf } from '@simulator/server/clubs/clubs';
import { answerRequest, enter, join, refuseRequest, withdrawRequest } from '@simulator/server/clubs/joining';
import { promote, removeMember } from '@simulator/server/clubs/membership';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { chatOf } from '@simulator/server/clubs/tellClub';
import { addMessage } from '@simulator/server/chats/conversations';
import { controls } from '@simulator/server/control';
import { changeBlob } from '@simulator/server/services/storage';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { ConversationUtils, MessageType } from '@/features/chat';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../../tools/test/player';
import { disturb, mend, play, refuseOnce } from '../../../../tools/test/players';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { JoinRequestType } from '../models/joinRequests';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

const [kMaya, kGreta, kLeo, kJonas] = [9101, 9102, 9103, 9115] as const;
const kNightOwls = 702;
const kRequests = 'GET guilds/v3/app/:app/guild/:guild/request/full';

async function start(name = 'Maya') {
  const played = await play(name);
  await pass(10 * kSecondInMillis);
  return { ...played, ...storesOf(played) };
}
const storesOf = ({ app }: Awaited<ReturnType<typeof play>>) => {
  const clubs = app.get(DomainStoreTypes.Guilds);
  const talk = () => app.get(DomainStoreTypes.Conversation).getConversationForGuild(clubs.currentGuildId ?? 0);
  return { clubs, economy: app.get(DomainStoreTypes.Economy), screens: app.get(ScreenStoreTypes.Guilds), talk };
};
const inkClub = () => clubById(kInkClub)!;
/** Until the devices have heard of it. */
const heard = () => pass(kSecondInMillis);
async function write(from: number, text: string, type = MessageType.plaintext): Promise<void> {
  addMessage(chatOf(inkClub()), from, text, { type });
  await heard();
}

it('shows every member who waits, until somebody has answered on any device', async () => {
  const { clubs, screens } = await start();
  const { guildRequests } = clubs;
  const waiting = () => guildRequests.currentGuildRequestPlayerIds.map(({ playerId }) => Number(playerId));
  expect(waiting()).toContain(kJonas);
  expect(screens.counts.chatTabBadgeCount).toBe(waiting().length + 1);
  answerRequest(inkClub(), kGreta, kJonas, true);
  await heard();
  expect(waiting()).not.toContain(kJonas);
  const [other] = waiting();
  withdrawRequest(inkClub(), other!);
  const failure = screens.acceptJoinRequest(String(other)).catch((error: unknown) => error);
  await pass(4 * kSecondInMillis);
  expect(await failure).toMatchObject({ code: 'PLAYER_WAS_NOT_REQUESTED' });
  expect(waiting()).toHaveLength(1);

  const [last] = waiting();
  disturb('POST hubix/guild/request_action', 503);
  void screens.acceptJoinRequest(String(last));
  await pass(kSecondInMillis);
  expect(waiting()).toEqual([last]);
  mend();
  void screens.acceptJoinRequest(String(last));
  await pass(kSecondInMillis);
  expect([waiting(), clubOf(last!)?.id]).toEqual([[], kInkClub]);
});

it('hears of a new request also where the server does not answer at once', async () => {
  const { clubs } = await start();
  const waiting = () => clubs.guildRequests.currentGuildRequestPlayerIds.length;
  const before = waiting();
  refuseOnce(kRequests, 503);
  join(inkClub(), kLeo);
  await pass(10 * kSecondInMillis);
  expect(waiting()).toBe(before + 1);
});

it('pays for the first club once', async () => {
  removeMember(inkClub(), kGreta, true);
  const { clubs, economy, screens } = await start('Greta');
  expect(screens.joinCoinReward).toBe(50);
  const [guild] = await Promise.all([clubs.fetchGuildFull(kNightOwls), pass(kSecondInMillis)]);
  const { coinBalance } = economy;
  void clubs.requestToJoinGuild(guild!);
  await pass(2 * kSecondInMillis);
  expect([clubs.currentGuildId, screens.isDue('hasSeenJoinWelcomeOverlay')]).toEqual([kNightOwls, true]);
  disturb('POST hubix/packages/grant', 404);
  const grant = async () => (await Promise.all([screens.grantJoinReward(), pass(kMinuteInMillis)]))[0];
  expect([await grant(), screens.shouldGrantJoinReward]).toEqual([false, true]);
  mend();
  expect([await grant(), await grant(), economy.coinBalance]).toEqual([true, false, coinBalance + 50]);
});

it('welcomes who joins their first club with the coins for it, however late the members come', async () => {
  removeMember(inkClub(), kGreta, true);
  const { app, clubs, screens } = await start('Greta');
  const [[guild]] = await Promise.all([screens.searchGuilds('Night Owls'), pass(kSecondInMillis)]);
  const { ClubChatSession } = await import('../hub/ClubChatSession');
  disturb('GET hubix/guild/full', 503);
  void clubs.requestToJoinGuild(guild!);
  await pass(2 * kSecondInMillis);
  const session = new ClubChatSession(clubs.currentGuild!);
  session.begin();
  await pass(kSecondInMillis);
  mend();
  await pass(kMinuteInMillis);
  const shown = app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.map(({ render }) => (render() as ReactElement).props);
  expect([screens.marks.has('hasSeenJoinWelcomeOverlay'), shown]).toEqual([true, [{ coins: 50 }]]);
  session.end();
});

it('promises nobody coins that another device may have had, and names those that come while the player looks elsewhere', async () => {
  removeMember(inkClub(), kGreta, true);
  const { app, clubs, network, screens } = await start('Greta');
  const owls = clubById(kNightOwls)!;
  enter(owls, kGreta);
  await heard();
  removeMember(owls, kGreta, true);
  await heard();
  expect([clubs.currentGuild, screens.joinCoinReward]).toEqual([null, 0]);
  enter(owls, kGreta);
  await pass(5 * kSecondInMillis);
  expect(screens.joinCoinReward).toBe(50);

  const { ClubChatSession } = await import('../hub/ClubChatSession');
  const look = async () => {
    const session = new ClubChatSession(clubs.currentGuild!);
    session.begin();
    await pass(kSecondInMillis / 2);
    return () => session.end();
  };
  network.delay = 2 * kSecondInMillis;
  (await look())();
  await pass(10 * kSecondInMillis);
  expect([screens.shouldGrantJoinReward, screens.shouldShowEOWOnChatScreen]).toEqual([false, false]);
  const end = await look();
  await pass(5 * kSecondInMillis);
  const [shown] = app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.slice(-1);
  expect((shown!.render() as ReactElement).props).toEqual({ coins: 50 });
  end();
});

it('waits for the answer of a club that was open a moment ago, and says so', async () => {
  removeMember(inkClub(), kMaya, true);
  const { app, clubs, screens } = await start();
  const guild = screens.firstOpenRecommendation!;
  clubById(guild.guildIdNumber)!.kind = 'CLOSED';
  const { dialogsOnScreen } = app.get(ScreenStoreTypes.Dialog);
  const [hasJoined] = await Promise.all([screens.joinAtOnce(guild), pass(2 * kSecondInMillis)]);
  expect([hasJoined, clubs.isRequestingToJoinGuild(guild)]).toEqual([false, true]);
  expect(app.get(ScreenStoreTypes.Dialog).dialogsOnScreen).toHaveLength(dialogsOnScreen.length + 1);
  expect([undefined, guild.guildId]).not.toContain(screens.firstOpenRecommendation?.guildId);
});

it('asks once whether to leave for another club, however often the player presses on a slow line', async () => {
  const { app, network, screens } = await start();
  const [[guild]] = await Promise.all([screens.searchGuilds('Night Owls'), pass(kSecondInMillis)]);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const before = dialogs.dialogsOnScreen.length;
  network.delay = 3 * kSecondInMillis;
  for (let press = 0; press < 2; press += 1) {
    const answers = [screens.onJoinPress(guild!)];
    await pass(kSecondInMillis);
    answers.push(screens.onJoinPress(guild!));
    await pass(10 * kSecondInMillis);
    expect([dialogs.dialogsOnScreen.length, screens.joining.isUnderWay(guild!)]).toEqual([before + 1, true]);
    void dialogs.dialogsOnScreen.at(-1)!.dismiss();
    await pass(kSecondInMillis);
    expect([await Promise.all(answers), screens.joining.isUnderWay(guild!)]).toEqual([[false, false], false]);
  }
});

it('leads on to another club also where the last one has let the player go without a word', async () => {
  const { app, clubs, screens } = await start();
  const [[guild]] = await Promise.all([screens.searchGuilds('Night Owls'), pass(kSecondInMillis)]);
  inkClub().members.delete(kMaya);
  const joining = screens.onJoinPress(guild!);
  await pass(2 * kSecondInMillis);
  const question = app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.at(-1)!;
  question.setResult(true);
  void question.dismiss();
  await pass(5 * kSecondInMillis);
  expect([await joining, clubs.currentGuildId]).toEqual([true, kNightOwls]);
});

it('celebrates a new role, and none that a member had before', async () => {
  const { clubs, screens } = await start();
  const due = () => [screens.isDue('hasSeenOfficerPromotion'), screens.isDue('hasSeenPromotionCelebration')];
  expect(due()).toEqual([false, false]);
  promote(inkClub(), inkClub().members.get(kMaya)!, 'LEADER');
  await heard();
  expect([clubs.isCurrentGuildLeader, ...due()]).toEqual([true, false, true]);
  screens.see('hasSeenPromotionCelebration');
  screens.noteRole();
  expect(due()).toEqual([false, false]);
});

it('counts what others have written since the player last looked, also on the other device', async () => {
  const { screens, talk } = await start();
  const unread = () => [screens.counts.numUnreadChatMessages, screens.counts.numUnreadGameRequest];
  // The clock was wrong at the look before this one.
  vi.setSystemTime(Date.now() + kHourInMillis);
  screens.updateLastSeenMessageTimestamp();
  vi.setSystemTime(Date.now() - kHourInMillis);
  screens.updateLastSeenMessageTimestamp();
  await skip(kMinuteInMillis);
  await write(kGreta, 'Hello');
  await write(kMaya, 'From my other phone');
  // Nobody hears of who was removed.
  await write(kGreta, 'Leo', MessageType.guildKick);
  await write(kGreta, 'Greta', MessageType.guildStartGameRequest);
  expect([unread(), talk()!.highestMessageID]).toEqual([[1, 1], chatOf(inkClub()).lastId]);
  await skip(2 * kHourInMillis);
  expect(unread()).toEqual([1, 0]);
  screens.updateLastSeenMessageTimestamp();
  expect(unread()).toEqual([0, 0]);
});

it('counts what was written while the player was away also where the server does not answer at once', async () => {
  disturb('POST conversations/get', 503);
  const { screens } = await start();
  mend();
  await pass(kMinuteInMillis);
  expect(screens.counts.numUnreadGameRequest).toBe(1);
});

it('counts as read only what has come while the player looked at the chat', async () => {
  const before = await start();
  before.screens.updateLastSeenMessageTimestamp();
  await pass(5 * kSecondInMillis);
  killApp();
  await skip(kMinuteInMillis);
  addMessage(chatOf(inkClub()), kGreta, 'Hello');
  disturb('POST conversations/get', 503);
  const { clubs, screens } = await start();
  const { ClubChatSession } = await import('../hub/ClubChatSession');
  const session = new ClubChatSession(clubs.currentGuild!);
  const look = async () => {
    session.begin();
    await heard();
    session.end();
    mend();
    await pass(kMinuteInMillis);
    return screens.counts.numUnreadChatMessages;
  };
  expect([await look(), await look()]).toEqual([1, 0]);
});

it('counts what was written while the app was away, though the player comes back at the chat and goes on at once', async () => {
  const { clubs, screens, setForeground } = await start();
  const { ClubChatSession } = await import('../hub/ClubChatSession');
  const session = new ClubChatSession(clubs.currentGuild!);
  session.begin();
  await heard();
  setForeground(false);
  await skip(kHourInMillis);
  addMessage(chatOf(inkClub()), kGreta, 'Hello');
  await skip(kHourInMillis);
  disturb('POST conversations/get', 503);
  setForeground(true);
  await heard();
  session.end();
  mend();
  await pass(kMinuteInMillis);
  expect(screens.counts.numUnreadChatMessages).toBe(1);
});

it('shows in its own words what the club tells with none', async () => {
  const { clubs, screens } = await start();
  const { ClubChatSession } = await import('../hub/ClubChatSession');
  const unread = screens.counts.numUnreadChatMessages;
  answerRequest(inkClub(), kGreta, kJonas, true);
  await heard();
  const [newest] = new ClubChatSession(clubs.currentGuild!).rows;
  expect(newest?.message).toMatchObject({ text: '', meta: { type: MessageType.guildJoin, plid: String(kJonas) } });
  expect(screens.counts.numUnreadChatMessages).toBe(unread + 1);
});

it('has seen who asks to join once the player leaves the app from the chat, but nobody of whom the server has not told', async () => {
  disturb(kRequests, 503);
  const { clubs, screens, setForeground } = await start();
  const { ClubChatSession } = await import('../hub/ClubChatSession');
  const session = new ClubChatSession(clubs.currentGuild!);
  const look = async () => {
    session.begin();
    await heard();
    setForeground(false);
    await heard();
    setForeground(true);
    session.end();
    mend();
    await pass(kMinuteInMillis);
    return screens.counts.unreadRequestBadgeValue;
  };
  expect(await look()).toBeGreaterThan(0);
  expect(await look()).toBe(0);
});

it('asks for a game once an hour, and remembers which ones the player has taken up', async () => {
  const { clubs, setOnline, talk } = await start();
  setOnline(false);
  expect(clubs.gameRequests.canRequestGame).toBe(false);
  clubs.gameRequests.requestGame();
  setOnline(true);
  clubs.gameRequests.requestGame();
  clubs.gameRequests.requestGame();
  await pass(2 * kSecondInMillis);
  const asked = () => [...chatOf(inkClub()).messages.values()].filter(({ plid }) => plid === kMaya).slice(-2);
  expect(asked().map(({ meta }) => meta.type)).toEqual(['plaintext', 'guildStartGameRequest']);
  await write(kGreta, 'Greta', MessageType.guildStartGameRequest);
  const [message] = talk()!.conversationMessages;
  clubs.gameRequests.acceptedRequestGame(message!);
  await heard();
  killApp();
  const again = storesOf(await play());
  expect(again.clubs.gameRequests.hasAcceptedGameRequest(message!)).toBe(true);
  removeMember(inkClub(), kGreta, true);
  await heard();
  expect(again.clubs.gameRequests.isRequestGameMessageExpired(message!)).toBe(true);
});

it('may ask for a game again at once where the server has refused to pass it on', async () => {
  const { clubs, talk } = await start();
  disturb('POST conversations/send', 400);
  clubs.gameRequests.requestGame();
  await pass(5 * kSecondInMillis);
  mend();
  expect([talk()!.conversationMessages[0]?.isRefused, clubs.gameRequests.canRequestGame]).toEqual([true, true]);
  clubs.gameRequests.requestGame();
  await pass(5 * kSecondInMillis);
  expect(clubs.gameRequests.canRequestGame).toBe(false);
});

it('forgets the chat, the requests and the tips of a club that the player no longer belongs to', async () => {
  const { app, clubs, screens, talk } = await start();
  screens.see('hasSeenJoinWelcomeOverlay');
  screens.selectTab('store');
  expect(talk()).toBeDefined();
  removeMember(inkClub(), kMaya, false);
  await pass(kSecondInMillis);
  const id = ConversationUtils.getGuildConversationId(kInkClub);
  expect(app.get(DomainStoreTypes.Conversation).conversations.has(id)).toBe(false);
  expect([clubs.guildRequests.currentGuildRequestPlayerIds, screens.counts.chatTabBadgeCount]).toEqual([[], 0]);
  expect([screens.marks.has('hasSeenJoinWelcomeOverlay'), screens.selectedTab]).toEqual([false, 'chat']);
});

it('opens another club, which the player has joined on the other device, at its chat', async () => {
  const { clubs, screens, setOnline } = await start();
  screens.selectTab('store');
  setOnline(false);
  removeMember(inkClub(), kMaya, true);
  enter(clubById(kNightOwls)!, kMaya);
  setOnline(true);
  await pass(6 * kSecondInMillis);
  expect([clubs.currentGuildId, screens.selectedTab]).toEqual([kNightOwls, 'chat']);
});

it('tells of a lost club until the player has found another one on another device', async () => {
  const { app, clubs } = await start();
  const { dialogsOnScreen } = app.get(ScreenStoreTypes.Dialog);
  const dialogs = () => app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length - dialogsOnScreen.length;
  // Who has left on the other device knows it.
  removeMember(inkClub(), kMaya, true);
  await pass(5 * kSecondInMillis);
  expect([clubs.currentGuild, dialogs()]).toEqual([null, 0]);
  enter(inkClub(), kMaya);
  await pass(5 * kSecondInMillis);
  removeMember(inkClub(), kMaya, false);
  await pass(5 * kSecondInMillis);
  expect([clubs.currentGuild, dialogs()]).toEqual([null, 1]);
  enter(clubById(kNightOwls)!, kMaya);
  await pass(5 * kSecondInMillis);
  expect([clubs.currentGuildId, dialogs()]).toEqual([kNightOwls, 0]);
});

it('is out of a club that the player has left on a line that broke, and is not told of it as news', async () => {
  const { clubs, network, setOnline } = await start();
  network.delay = kSecondInMillis;
  const leaving = clubs.leaveCurrentGuild().catch((error: unknown) => error);
  await pass(kSecondInMillis / 2);
  setOnline(false);
  await pass(kMinuteInMillis);
  expect([await leaving, clubOf(kMaya)]).toEqual([expect.any(Error), undefined]);
  network.delay = 0;
  setOnline(true);
  await pass(6 * kSecondInMillis);
  expect([clubs.currentGuild, clubs.removedFromGuildName]).toEqual([null, null]);
});

it.each(['opened a game', 'signed out'])(
  'leads nobody into a club whose answer comes after they have %s',
  async what => {
    removeMember(inkClub(), kMaya, true);
    const { app, loginStore, network, screens, signIn } = await start();
    const [[club]] = await Promise.all([screens.searchGuilds('Night Owls'), pass(kSecondInMillis)]);
    const navigation = app.get(ServiceTypes.Navigation);
    const navigate = vi.spyOn(navigation, 'navigate');
    network.delay = 20 * kSecondInMillis;
    const joining = screens.joinAtOnce(club!);
    await pass(kSecondInMillis);
    if (what === 'signed out') void loginStore.attemptLogout();
    else navigation.setCurrentNavigationRoute(NavigationRouteName.Gameboard);
    network.delay = 0;
    await pass(kSecondInMillis);
    if (what === 'signed out') signIn('Greta').catch(() => {});
    await pass(kMinuteInMillis);
    expect([await joining, navigate.mock.calls]).toEqual([what === 'opened a game', []]);
  },
);

it.each([
  { fate: 'withdrawn on the other device', rest: undefined },
  { fate: 'refused', rest: 'rejected' },
])('knows a request that was $fate while nobody heard of it', async ({ rest }) => {
  removeMember(inkClub(), kMaya, true);
  const { clubs, screens, setOnline } = await start();
  const [[club]] = await Promise.all([screens.searchGuilds('Sea of Letters'), pass(kSecondInMillis)]);
  await Promise.all([screens.onJoinPress(club!), pass(10 * kSecondInMillis)]);
  expect(clubs.isRequestingToJoinGuild(club!)).toBe(true);
  setOnline(false);
  await pass(kMinuteInMillis);
  const asked = clubById(club!.guildIdNumber)!;
  if (rest) refuseRequest(asked, kMaya);
  else {
    withdrawRequest(asked, kMaya);
    const userRequests = clubs.userRequests.map(request => ({ ...request, type: JoinRequestType.CancelledRequest }));
    changeBlob({ plid: kMaya }, DomainStoreTypes.Guilds, { userRequests });
  }
  setOnline(true);
  await pass(6 * kSecondInMillis);
  expect([clubs.isRequestingToJoinGuild(club!), clubs.cooldownType(club!)]).toEqual([false, rest]);
});
