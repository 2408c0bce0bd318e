// @vitest-environment jsdom
import type { ReactElement } from 'react';
import { runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone, requests } from '../../../../tools/test/player';
import { disturb, mend, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

const kLeo = 103;
const kStrangers = [501, 502, 503];
const kRoute = 'POST hubix/games';
const createType = GameCreateType.NuxStartGameDialog;

async function arriveAs(name: string) {
  const played = await playAs(name);
  const dialogUIStore = played.app.get(ScreenStoreTypes.Dialog);
  await dialogUIStore.dismissAll();
  const openGame = vi.spyOn(played.app.get(DomainStoreTypes.Game), 'openGame').mockReturnValue();
  return {
    ...played,
    dialogUIStore,
    opened: () => openGame.mock.calls.length,
    startGameDialogStore: played.app.get(ScreenStoreTypes.NuxStartGameDialog),
    selectorStore: played.app.get(ScreenStoreTypes.MultiOpponentSelector),
  };
}

const begun = () =>
  requests().flatMap(({ title, body }) => (title === kRoute ? [body as { opponent_id: number }] : []));

/** The texts of what is on screen; nothing is drawn here. */
const titlesOf = ({ dialogUIStore }: Awaited<ReturnType<typeof arriveAs>>) =>
  dialogUIStore.dialogsOnScreen.map(({ render }) => (render() as ReactElement<{ title?: string }>).props.title);

it('only a new player is led into the first games, and gets one with whoever has invited them', async () => {
  expect((await arriveAs('Maya')).startGameDialogStore.enabled).toBe(false);

  const { startGameDialogStore: store } = await arriveAs('Hana');
  expect([store.enabled, store.users.length, store.showFbConnect]).toEqual([true, 5, false]);
  void store.setInvitationData(kLeo, GameCreateType.InviteFriend);
  await pass(kSecondInMillis);
  expect([store.users.length, store.users[0]!.id]).toEqual([5, kLeo]);
  disturb(kRoute, 0);
  void store.playWithInviter();
  await pass(kSecondInMillis);
  expect(store.invitationData?.inviter.id).toBe(kLeo);
  mend();
  const unanswered = begun().length;
  for (const _ of [1, 2]) void store.playWithInviter();
  await pass(kSecondInMillis);
  expect(begun().slice(unanswered)).toMatchObject([{ opponent_id: kLeo, create_type: 'InviteFriend' }]);
  expect(store.enabled).toBe(false);

  // A link may come to who has a game with the inviter already.
  void store.setInvitationData(kLeo, GameCreateType.InviteFriend);
  void store.playWithInviter();
  await pass(kSecondInMillis);
  expect(begun()).toHaveLength(unanswered + 1);
});

it('nobody on offer moves when others become known', async () => {
  const { app, startGameDialogStore } = await arriveAs('Hana');
  const discoverStore = app.get(DomainStoreTypes.Discover);
  const offered = () => startGameDialogStore.users.map(({ id }) => id);
  void startGameDialogStore.shouldShow();
  await pass(2 * kSecondInMillis);
  const before = offered();
  runInAction(() => (discoverStore.discoverCandidateIds = discoverStore.discoverCandidateIds.toReversed()));
  expect(discoverStore.discoverUsers[0]!.id).not.toBe(before[0]);
  expect(offered()).toEqual(before);
});

it('a practice partner whose name comes late takes the last place, unless somebody there is chosen', async () => {
  phone.addFeatures('bots');
  const { app, startGameDialogStore: store } = await arriveAs('Hana');
  const partners = app.get(DomainStoreTypes.PracticePartners);
  const discoverStore = app.get(DomainStoreTypes.Discover);
  const people = discoverStore.discoverUsers.filter(user => !user.isPracticePartnerBot);
  vi.spyOn(discoverStore, 'discoverUsers', 'get').mockReturnValue([
    ...people,
    ...app.get(DomainStoreTypes.User).friends,
  ]);
  const nameless = vi.spyOn(partners, 'nextBotUser', 'get').mockReturnValue(undefined);
  void store.shouldShow();
  await pass(2 * kSecondInMillis);
  const before = store.users;
  expect([before.length, store.hasLatecomer]).toEqual([5, false]);
  nameless.mockRestore();
  const partner = partners.nextBotUser!;
  store.admitLatecomer(before);
  expect([store.users.includes(partner), store.hasLatecomer]).toEqual([false, true]);
  store.admitLatecomer(before.slice(0, 3));
  expect([store.users.indexOf(partner), store.hasLatecomer]).toEqual([4, false]);
});

it('several games begin one after another, and go on after a refusal', async () => {
  const { network, selectorStore } = await arriveAs('Hana');
  network.delay = 2000;
  turn('Games', 'Has no room', 'the next opponent');
  const onFailure = vi.fn();
  const games = selectorStore.startGames(kStrangers, createType, onFailure);
  await pass(3000);
  expect(begun().length).toBeLessThan(kStrangers.length);
  await pass(10_000);
  expect(await games).toHaveLength(2);
  expect(begun().map(({ opponent_id }) => opponent_id)).toEqual(kStrangers);
  expect(onFailure).toHaveBeenCalledOnce();
});

/** As the dialog does when it has closed. Answers what it hears. */
async function playStrangers() {
  vi.useRealTimers();
  const { playSelected } = await import('./playSelected');
  vi.useFakeTimers();
  const heard = { onBegun: vi.fn(), onNone: vi.fn(), onOpen: vi.fn() };
  void playSelected({ opponentIds: kStrangers, createType, getUserType: () => '', whenClosed: undefined, ...heard });
  await pass(10_000);
  return heard;
}

it('whoever was chosen is no longer suggested as somebody new', async () => {
  const { app } = await arriveAs('Hana');
  const suggested = () => app.get(DomainStoreTypes.Discover).discoverCandidateIds;
  expect(suggested()).toEqual(expect.arrayContaining(kStrangers));
  await playStrangers();
  expect(suggested().length).toBeGreaterThan(0);
  expect(suggested().filter(id => kStrangers.includes(id))).toEqual([]);
});

it.each([
  [412, 'Your table is full'],
  [0, 'No game yet'],
])(
  'when all are refused with the status %s, one dialog says so, and the player can choose again',
  async (status, title) => {
    const played = await arriveAs('Hana');
    disturb(kRoute, status);
    const { onBegun, onNone } = await playStrangers();
    expect([titlesOf(played), played.opened(), onNone.mock.calls.length]).toEqual([[title], 0, 0]);
    await played.dialogUIStore.dismissAll();
    await pass(kSecondInMillis);
    expect([onBegun.mock.calls.length, onNone.mock.calls.length]).toEqual([0, 1]);
  },
);
