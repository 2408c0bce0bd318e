import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { conversations, muted } from '@simulator/server/chats/conversations';
import { gameById } from '@simulator/server/games/games';
import { outcasts } from '@simulator/server/outcasts';
import { pass, playInMemory, turn } from '../../tools/test/playInMemory';
import { disturb, phone } from '../../tools/test/player';
import { countOf, mend } from '../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [kMaya, kLeo, kInes] = [9101, 9103, 9106];
const kGame = 5001;
const kSession = 'POST hubix/sessions/create';

/** What a player does while the server takes nothing. */
const deeds = {
  async 'a message'({ app, userStore }: Awaited<ReturnType<typeof playInMemory>>) {
    disturb({ route: 'POST conversations/send', status: 503, times: 999 });
    void app.get(DomainStoreTypes.Conversation).sendNewMessage(kGame, userStore.getUserByPlid(kInes)!, 'Hello!');
    return () => conversations.now.get(`${kMaya}:${kInes}`)?.messages.size ?? 0;
  },
  async 'a move'() {
    disturb({ route: 'POST hubix/moves', status: 503, times: 999 });
    const before = gameById(kGame)!.moves.length;
    const { gameboard } = await import('@simulator/native/gameboard/theBoard');
    gameboard.open(kGame);
    gameboard.pass();
    return () => gameById(kGame)!.moves.length - before;
  },
};

it.each(Object.entries(deeds))('a sign-out brings %s to the server first, or asks', async (_, act) => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  const arrived = await act(stores);
  // Its next try is minutes away.
  await pass(2 * kMinuteInMillis);
  const dialogUIStore = stores.app.get(ScreenStoreTypes.Dialog);
  const signOut = async () => {
    void stores.app.get(ScreenStoreTypes.Login).signOut();
    await pass(10 * kSecondInMillis);
  };

  await signOut();
  const question = dialogUIStore.dialogsOnScreen.at(-1)!;
  const { title } = (question.render() as ReactElement<{ title: string }>).props;
  expect([arrived(), title]).toEqual([0, 'Something is still on its way']);
  void question.dismiss();
  await pass(kSecondInMillis);
  expect(stores.loginStore.isLoggedInToHubix).toBe(true);

  mend();
  await signOut();
  expect([arrived(), stores.loginStore.isLoggedInToHubix]).toEqual([1, false]);
});

/** The last ones get their answers only after the session's end. */
const lastDeeds = {
  ...deeds,
  async 'a mute'({ app }: Awaited<ReturnType<typeof playInMemory>>) {
    disturb({ route: 'POST conversations/ignore', status: 503, delay: kMinuteInMillis });
    void app.get(DomainStoreTypes.Conversation).muteConversation(kLeo);
    return () => Number(muted.now.get(kMaya)?.has(kLeo) ?? false);
  },
  /** Its failure has a word for the player some seconds later. */
  async 'a reward'({ app }: Awaited<ReturnType<typeof playInMemory>>) {
    turn('Goals', 'Maya’s progress', 'season');
    await pass(kSecondInMillis);
    disturb({ route: 'POST hubix/inventory_items/claim', status: 503, delay: kMinuteInMillis });
    void app.get(ScreenStoreTypes.SeasonPass).claimAllUnlockedRewards();
    return () => Number(app.get(DomainStoreTypes.SeasonPass).currentSeasonRewardClaimables.length > 0);
  },
};

it.each(Object.entries(lastDeeds))('a session that the servers have ended costs no one %s', async (_, act) => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  const arrived = await act(stores);
  await pass(kSecondInMillis);
  disturb({ route: '*', status: 403, times: 999 });
  await pass(2 * kMinuteInMillis);
  const { dialogsOnScreen } = stores.app.get(ScreenStoreTypes.Dialog);
  expect([stores.loginStore.isLoggedInToHubix, dialogsOnScreen.length, countOf(kSession)]).toEqual([false, 1, 3]);

  // The next attempt fails, too, and nothing goes with it.
  stores.signIn('Maya').catch(() => {});
  await pass(10 * kSecondInMillis);
  mend();
  void stores.signIn('Maya');
  // What failed several times takes its pauses.
  await pass(3 * kMinuteInMillis);
  expect([arrived(), stores.loginStore.isLoggedInToHubix]).toEqual([1, true]);
});

it('somebody else who signs in after such an end is asked first, and then finds nothing of the last player', async () => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  const arrived = await deeds['a message'](stores);
  disturb({ route: '*', status: 403, times: 999 });
  await pass(kMinuteInMillis);
  expect(stores.loginStore.isLoggedInToHubix).toBe(false);
  mend();
  const dialogUIStore = stores.app.get(ScreenStoreTypes.Dialog);
  for (const doesWait of [true, false]) {
    void dialogUIStore.dismissAll();
    await pass(kSecondInMillis);
    void stores.signIn('Greta');
    await pass(5 * kSecondInMillis);
    const question = dialogUIStore.dialogsOnScreen.at(-1)!;
    const { title } = (question.render() as ReactElement<{ title: string }>).props;
    expect([title, stores.loginStore.isLoggedInToHubix]).toEqual(['Something is still on its way', false]);
    void question.dismiss(!doesWait);
  }
  await pass(3 * kMinuteInMillis);
  expect([arrived(), stores.loginStore.isLoggedInToHubix]).toEqual([0, true]);
  expect(await phone.plainTexts()).not.toContain('Hello!');
});

it('nobody is asked about what the last player has left behind', async () => {
  const { app, loginStore, signIn } = await playInMemory();
  void signIn('Maya');
  await pass(5 * kSecondInMillis);
  disturb({ route: 'POST hubix/coin_transactions', status: 503, delay: kMinuteInMillis });
  const economyStore = app.get(DomainStoreTypes.Economy);
  void economyStore.purchasePackage(economyStore.getPackageModel('lrm3_word_finder_1')!);
  await pass(kSecondInMillis);
  void loginStore.attemptLogout();
  await pass(10 * kSecondInMillis);
  void signIn('Greta');
  await pass(5 * kSecondInMillis);
  expect(loginStore.isLoggedInToHubix).toBe(true);
});

it.each([
  ['one thing alone is refused', { route: 'GET hubix/games', status: 403 }],
  ['everything is refused for a moment', { route: kSession, status: 403, times: 1 }],
  ['nobody answers', { route: '*', status: 0 }],
])('a player stays where %s', async (_, fault) => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  disturb({ route: 'GET hubix/games', status: 403 });
  disturb({ times: 999, ...fault });
  void stores.app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
  await pass(kMinuteInMillis);
  expect(stores.loginStore.isLoggedInToHubix).toBe(true);
  expect(countOf(kSession)).toBeLessThanOrEqual(3);
});

it.each(['suspended', 'banned'] as const)('a player who is %s has to leave at once', async standing => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  outcasts.now.set(101, standing);
  disturb({ route: 'GET hubix/games', status: 403 });
  void stores.app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
  await pass(2 * kSecondInMillis);
  expect(stores.loginStore.isLoggedInToHubix).toBe(false);
});

it('a slow sign-out holds the player until it is over', async () => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  const dialogUIStore = stores.app.get(ScreenStoreTypes.Dialog);
  const state = () => [dialogUIStore.dialogsOnScreen.length, stores.loginStore.isLoggedInToHubix];

  disturb({ route: '*', delay: 2 * kSecondInMillis });
  void stores.app.get(ScreenStoreTypes.Login).signOut();
  await pass(kSecondInMillis);
  expect(state()).toEqual([1, true]);
  await pass(10 * kSecondInMillis);
  expect(state()).toEqual([0, false]);
});

it('what waits for a player ends with them, also while the sign-out takes its time', async () => {
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(5 * kSecondInMillis);
  const notices = stores.app.get(ScreenStoreTypes.InlineNotification);
  const notice = { kind: 'answer', uniqueIdentifier: 'coins', renderContent: () => null } as const;
  const isSamePlayer = stores.app.get(ServiceTypes.LocalStorage).samePlayer();
  notices.showInlineNotification(notice);
  expect(notices.currentNotification).toBe(notice);
  disturb({ route: '*', delay: 2 * kSecondInMillis });
  void stores.loginStore.attemptLogout();
  await vi.waitFor(() => pass(100).then(() => expect(stores.loginStore.isLoggedInToHubix).toBe(false)));
  notices.showInlineNotification({ ...notice, uniqueIdentifier: 'late' });
  expect([notices.currentNotification, isSamePlayer()]).toEqual([undefined, false]);

  mend();
  await pass(20 * kSecondInMillis);
  void stores.signIn('Greta');
  await pass(5 * kSecondInMillis);
  expect([stores.loginStore.isLoggedInToHubix, notices.notifications]).toEqual([true, []]);
});

/** Two popups, one after the other; answers which of them have come up. */
function queueRewards({ app }: Awaited<ReturnType<typeof playInMemory>>): readonly string[] {
  const shown: string[] = [];
  for (const uniqueKey of ['first', 'second']) {
    app.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey,
      force: true,
      endsWithShow: true,
      show: async () => {
        shown.push(uniqueKey);
        await app.get(ScreenStoreTypes.Dialog).show(() => null).whenDismissed;
      },
    });
  }
  return shown;
}

it('a reward that waits behind another popup does not come up while its player leaves', async () => {
  const stores = await playInMemory();
  const { app, loginStore, network, signIn } = stores;
  void signIn('Maya');
  await pass(5 * kSecondInMillis);
  const shown = queueRewards(stores);
  await pass(kSecondInMillis);
  network.delay = 2 * kSecondInMillis;
  void loginStore.attemptLogout();
  await pass(kSecondInMillis);
  void app.get(ScreenStoreTypes.Dialog).dismissAll();
  await pass(20 * kSecondInMillis);
  expect([shown, loginStore.isLoggedInToHubix]).toEqual([['first'], false]);
});

it('nor after the servers have ended the session, until the player is back', async () => {
  const stores = await playInMemory();
  const { app, loginStore, signIn } = stores;
  void signIn('Maya');
  await pass(5 * kSecondInMillis);
  const shown = queueRewards(stores);
  disturb({ route: '*', status: 403, times: 999 });
  void app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
  await pass(kMinuteInMillis);
  expect([shown, loginStore.isLoggedInToHubix]).toEqual([['first'], false]);
  mend();
  void app.get(ScreenStoreTypes.Dialog).dismissAll();
  void signIn('Maya');
  await pass(5 * kSecondInMillis);
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  await pass(5 * kSecondInMillis);
  expect([shown, loginStore.isLoggedInToHubix]).toEqual([['first', 'second'], true]);
});
