import { afterAll, beforeEach, expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { conversations, muted, unreadOf } from '@simulator/server/chats/conversations';
import { publish } from '@simulator/server/realtime';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { disturb, phone, requests } from '../../../../tools/test/player';
import { countOf, mend, play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [kMaya, kGreta, kAmina, kInes] = [9101, 9102, 9104, 9106];
const kSend = 'POST conversations/send';

/** The app with the player's conversations; who was signed in at the last launch still is. */
async function play(name = 'Maya') {
  const stores = await playGame(name);
  const store = stores.app.get(DomainStoreTypes.Conversation);
  const say = (partner: number, text: string) => {
    const user = stores.userStore.getUserByPlid(partner)!;
    return void store.sendNewMessage(5001, user, text);
  };
  const talkWith = (partner: number) => {
    const talk = store.getConversationForPartner(partner);
    return {
      all: talk?.conversationMessages.toReversed().map(({ text }) => text),
      waiting: talk?.unsentMessages.map(({ text }) => text),
    };
  };
  return { ...stores, store, say, talkWith };
}

const stored = (one: number, other: number) =>
  [...(conversations.now.get(`${one}:${other}`)?.messages.values() ?? [])].map(({ originalText }) => originalText);
const sent = () => countOf(kSend);

/** What takes time on the network. */
const done = async (work: Promise<unknown>) => {
  await pass(kSecondInMillis);
  await work;
};

const writes = async (from: string, times = 1) => {
  await turn('Conversations', 'Who', from);
  for (let count = 0; count < times; count += 1) await turn('Conversations', 'Writes', null);
  await pass(kSecondInMillis);
};

it('shows a message at once, and the answer of somebody who has read and typed', async () => {
  const { say, store, talkWith } = await play();
  say(kAmina, 'Hi Amina!');
  await pass(0);
  expect(talkWith(kAmina)).toMatchObject({ all: expect.arrayContaining(['Hi Amina!']), waiting: ['Hi Amina!'] });
  await pass(1.5 * kSecondInMillis);
  expect(talkWith(kAmina).waiting).toEqual([]);
  const talk = store.getConversationForPartner(kAmina)!;
  expect(talk.typingIndicator.get(kAmina)).toBe(true);
  await pass(2 * kSecondInMillis);
  expect(talk.typingIndicator.get(kAmina) ?? false).toBe(false);
  expect(talk.conversationMessages[0]!.plid).toBe(kAmina);
});

it('brings what waits to the server in its order and each once, whatever gets lost, also after a restart', async () => {
  const before = await play();
  before.say(kInes, 'first');
  await pass(kSecondInMillis);
  // The server has the message, and only its answer is lost.
  disturb({ route: kSend, status: 0, isDone: true });
  before.say(kInes, 'ok');
  before.say(kInes, 'ok');
  await pass(kSecondInMillis);
  // Its live message has confirmed the first.
  expect(before.talkWith(kInes)).toEqual({ all: ['first', 'ok', 'ok'], waiting: ['ok'] });
  before.setOnline(false);
  before.say(kInes, 'bye');
  await pass(kSecondInMillis);
  killApp();

  const { setOnline, talkWith } = await play();
  setOnline(true);
  await pass(kMinuteInMillis);
  expect([talkWith(kInes).all?.length, talkWith(kInes).waiting]).toEqual([4, []]);
  expect(stored(kMaya, kInes)).toEqual(['first', 'ok', 'ok', 'bye']);
});

it('looks whether the server has a message before it goes out again', async () => {
  const { network, say, talkWith } = await play();
  disturb({ route: kSend, status: 0, isDone: true });
  say(kInes, 'ok');
  // Nor does the line tell of it.
  for (let time = 0; time < 4 * kSecondInMillis; time += 50) {
    for (const socket of network.sockets) socket.cut();
    await pass(50);
  }
  expect([stored(kMaya, kInes), talkWith(kInes).waiting]).toEqual([['ok'], []]);
});

it('tries again with growing pauses, and joins once more for each message whose conversation has ended', async () => {
  const { say, talkWith } = await play();
  disturb({ route: kSend, status: 500, times: 3 });
  say(kInes, 'one');
  await pass(kSecondInMillis);
  expect(sent()).toBe(1);
  await pass(14 * kSecondInMillis);
  expect([sent(), talkWith(kInes).waiting]).toEqual([4, []]);
  for (const text of ['two', 'three']) {
    conversations.now.delete(`${kMaya}:${kInes}`);
    say(kInes, text);
    await pass(kSecondInMillis);
    expect([talkWith(kInes).waiting, stored(kMaya, kInes)]).toEqual([[], [text]]);
  }
});

it('lets later messages go where the server refuses one for good, and keeps that one in its place', async () => {
  const { say, store, talkWith } = await play();
  disturb({ route: kSend, status: 400, times: 2 });
  say(kInes, 'refused');
  await pass(1.5 * kSecondInMillis);
  say(kInes, 'taken');
  await pass(3 * kSecondInMillis);
  expect([stored(kMaya, kInes), sent(), store.hasUnsentMessages]).toEqual([['taken'], 3, false]);
  expect(talkWith(kInes).all).toEqual(['refused', 'taken']);
  killApp();
  const next = await play();
  await pass(kMinuteInMillis);
  expect([next.talkWith(kInes).waiting, stored(kMaya, kInes)]).toEqual([['refused'], ['taken']]);
});

it('counts what is new once, fetches what it has missed, and forgets the count on every device', async () => {
  const { store } = await play();
  const unread = () => store.getUnreadChatCountForUser(kGreta);
  expect([unread(), store.getUnreadChatCountForUser(kAmina)]).toEqual([0, 1]);
  await done(store.fetchLatestMessages(store.getConversationId(kGreta)));
  const talk = store.getConversationForPartner(kGreta)!;
  const known = talk.messages.size;

  await turn('Conversations', 'Messages come twice', true);
  await writes('Greta', 2);
  expect([unread(), talk.messages.size]).toEqual([2, known + 2]);
  await turn('Conversations', 'Message ids skip', true);
  await writes('Greta');
  expect([unread(), talk.messages.size]).toEqual([3, known + 3]);

  const reading = store.markConversationRead(talk.convId);
  expect(unread()).toBe(0);
  await done(reading);
  await done(store.fetchSubscribedConversations());
  expect(unread()).toBe(0);

  await writes('Greta');
  const newest = talk.highestMessageID;
  const readElsewhere = (messageID: number) =>
    publish(kMaya, 'conversation', { type: 'mark_read', conversationID: talk.convId, messageID });
  readElsewhere(newest - 1);
  await pass(kSecondInMillis);
  expect(unread()).toBe(1);
  readElsewhere(newest);
  await pass(kSecondInMillis);
  expect(unread()).toBe(0);
});

it('keeps read what the player has read, whatever the server counted before and though it hears of it late', async () => {
  const before = await play();
  const unread = ({ store }: typeof before) => store.getUnreadChatCountForUser(kAmina);
  const id = before.store.getConversationId(kAmina);
  await done(before.store.fetchLatestMessages(id));
  expect(unread(before)).toBe(1);
  before.network.delay = 3 * kSecondInMillis;
  const counts = before.store.fetchSubscribedConversations();
  await pass(kSecondInMillis);
  before.network.delay = 0;
  disturb({ route: 'POST conversations/mark_read', status: 503, times: 99 });
  void before.store.markConversationRead(id);
  await pass(5 * kSecondInMillis);
  await counts;
  await done(before.store.fetchSubscribedConversations());
  expect(unread(before)).toBe(0);
  killApp();

  const again = await play();
  expect([unread(again), unreadOf(conversations.now.get(id)!, kMaya)]).toEqual([0, 1]);
  mend();
  await pass(5 * kMinuteInMillis);
  expect(unreadOf(conversations.now.get(id)!, kMaya)).toBe(0);
  await writes('Amina');
  await done(again.store.fetchSubscribedConversations());
  expect(unread(again)).toBe(1);
});

it('no longer tells how far the player has read in a conversation that they have left', async () => {
  const { store } = await play();
  const id = store.getConversationId(kAmina);
  const tries = () => countOf('POST conversations/mark_read');
  await done(store.fetchLatestMessages(id));
  disturb({ route: 'POST conversations/mark_read', status: 403, times: 99 });
  await done(store.markConversationRead(id));
  expect(tries()).toBe(1);
  store.forgetConversation(id);
  await pass(10 * kMinuteInMillis);
  expect(tries()).toBe(1);
});

it('misses nothing that is written while the first messages are still on their way', async () => {
  const { network, store } = await play();
  const id = store.getConversationId(kGreta);
  network.delay = 3 * kSecondInMillis;
  const fetching = store.fetchLatestMessages(id);
  await pass(kSecondInMillis);
  network.delay = 0;
  await writes('Greta', 2);
  await pass(5 * kSecondInMillis);
  await fetching;
  const written = Math.max(...conversations.now.get(id)!.messages.keys());
  expect(store.getConversationForPartner(kGreta)!.highestMessageID).toBe(written);
});

it('brings to an open chat what was written while there was no network', async () => {
  const { app, setOnline, store, talkWith, userStore } = await play();
  const { ChatSession } = await import('./ChatSession');
  const [game] = app.get(DomainStoreTypes.Game).games;
  const session = new ChatSession(userStore.getUserByPlid(kGreta)!, game!);
  session.begin();
  store.optIntoConversation(store.getConversationId(kGreta));
  await pass(kSecondInMillis);
  const before = talkWith(kGreta).all!;
  setOnline(false);
  await writes('Greta', 2);
  expect(talkWith(kGreta).all).toEqual(before);
  setOnline(true);
  await pass(5 * kSecondInMillis);
  expect(talkWith(kGreta).all).toHaveLength(before.length + 2);
  expect(store.getUnreadChatCountForUser(kGreta)).toBe(0);
  session.end();
});

it('brings the messages of an open chat as soon as the server answers again', async () => {
  const { app, store, talkWith, userStore } = await play();
  const { ChatSession } = await import('./ChatSession');
  store.forgetConversation(store.getConversationId(kGreta));
  disturb({ route: 'POST conversations/get', status: 503, times: 99 });
  const session = new ChatSession(userStore.getUserByPlid(kGreta)!, app.get(DomainStoreTypes.Game).games[0]!);
  session.begin();
  await pass(kMinuteInMillis);
  const written = stored(kMaya, kGreta).length;
  expect(talkWith(kGreta).all?.length ?? 0).toBeLessThan(written);
  mend();
  await pass(kMinuteInMillis);
  expect(talkWith(kGreta).all).toHaveLength(written);
  session.end();
});

it('loses no message when the app ends at once', async () => {
  const { say, setOnline } = await play();
  setOnline(false);
  say(kInes, 'Bye!');
  await pass(50);
  killApp();
  const { setOnline: connect, talkWith } = await play();
  connect(true);
  await pass(kSecondInMillis);
  expect([talkWith(kInes).all, stored(kMaya, kInes)]).toEqual([['Bye!'], ['Bye!']]);
});

it('hides the messages and the count of a muted player, and brings them back', async () => {
  const { store } = await play();
  await done(store.muteConversation(kAmina));
  await writes('Amina');
  expect(store.getUnreadChatCountForUser(kAmina)).toBe(0);
  await done(store.fetchMutedUsers());
  expect(store.getConversationForPartner(kAmina)).toMatchObject({ isMuted: true, isOptedIn: true });
  await done(store.unMuteConversation(kAmina));
  await done(store.fetchMutedUsers());
  expect(store.getUnreadChatCountForUser(kAmina)).toBe(2);
});

it('keeps somebody muted whom the server has refused to mute for some seconds, and tells it by itself', async () => {
  const { store } = await play();
  const talk = store.getConversationForPartner(kAmina)!;
  disturb({ route: 'POST conversations/ignore', status: 404, times: 3 });
  void store.muteConversation(kAmina);
  await pass(kMinuteInMillis);
  expect([talk.isMuted, muted.now.get(kMaya)?.has(kAmina)]).toEqual([true, true]);
});

it('tells after a restart whom the player has muted, and nothing of it for the next player', async () => {
  const kIgnore = 'POST conversations/ignore';
  const muteInVain = async ({ store }: Awaited<ReturnType<typeof play>>, partner: number) => {
    disturb({ route: kIgnore, status: 503, times: 99 });
    void store.muteConversation(partner);
    await pass(kSecondInMillis);
  };
  await muteInVain(await play(), kAmina);
  killApp();
  mend();
  const again = await play();
  expect(again.store.getConversationForPartner(kAmina)!.isMuted).toBe(true);
  expect([...(muted.now.get(kMaya) ?? [])]).toContain(kAmina);

  await muteInVain(again, kInes);
  void again.loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  mend();
  void again.signIn('Greta');
  await pass(5 * kMinuteInMillis);
  expect(again.userStore.loggedInUser?.vantrel_account_id).toBe(kGreta);
  expect([...(muted.now.get(kGreta) ?? [])]).not.toContain(kInes);
});

it('hears whom another device has muted, also while the server refuses a choice of this one', async () => {
  const { store } = await play();
  await done(store.muteConversation(kAmina));
  disturb({ route: 'POST conversations/acknowledge', status: 404, times: 9 });
  await done(store.unMuteConversation(kAmina));
  muted.now.get(kMaya)!.add(kGreta);
  await done(store.fetchMutedUsers());
  expect([kAmina, kGreta].map(id => store.getConversationForPartner(id)!.isMuted)).toEqual([false, true]);
});

it('stops hearing whoever was muted on another device once they write, and trusts no answer from before a choice', async () => {
  const { network, store } = await play();
  const isMuted = (id: number) => store.getConversationForPartner(id)!.isMuted;
  muted.now.set(kMaya, new Set([kGreta]));
  await pass(2 * kMinuteInMillis);
  await writes('Greta');
  expect(isMuted(kGreta)).toBe(true);

  network.delay = 5 * kSecondInMillis;
  void store.fetchMutedUsers();
  await pass(kSecondInMillis);
  network.delay = 0;
  await done(store.muteConversation(kAmina));
  await pass(5 * kSecondInMillis);
  expect(isMuted(kAmina)).toBe(true);
});

it('reaches back through thousands of messages page by page, and keeps only the newest on the device', async () => {
  const leo = 9103;
  const { store } = await play();
  const id = store.getConversationId(leo);
  await done(store.fetchLatestMessages(id));
  const talk = store.getConversationForPartner(leo)!;
  for (let pages = 0; talk.lowestMessageID > 1 && pages < 50; pages += 1) await done(store.fetchOldMessages(id));
  expect([talk.messages.size, talk.lowestMessageID]).toEqual([2000, 1]);
  const before = requests().length;
  await done(store.fetchOldMessages(id));
  expect(requests().length).toBe(before);
  await pass(kSecondInMillis);
  killApp();
  const again = await play();
  const kept = again.store.getConversationForPartner(leo)!;
  expect([kept.messages.size, kept.highestMessageID]).toEqual([50, 2000]);
});
