import { runInAction } from 'mobx';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kDayInMillis, kMinuteInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { controls } from '@simulator/server/control';
import { createGame } from '@simulator/server/games/createGame';
import { playerCalled } from '@simulator/server/players';
import { pass } from '../../../../tools/test/playInMemory';
import { launch, phone, signInAs } from '../../../../tools/test/player';
import { disturb, mend, play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());
afterEach(() => vi.useRealTimers());

/** The app with somebody signed in, and what the service is told. */
async function start(name = 'Maya', isEnabled = true) {
  const service = { changeUser: vi.fn(), setCustomUserAttribute: vi.fn(async () => true), logCustomEvent: vi.fn() };
  const stores = await launch(native => Object.assign(native.RNBraze!, service));
  const { app } = stores;
  const store = app.get(DomainStoreTypes.Braze);
  await store.whenInitialized;
  runInAction(() => (store.isLogInDevelopmentEnabled = isEnabled));
  await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  if (!stores.loginStore.isLoggedInToHubix) await signInAs(stores, name, AuthenticationMethod.Facebook);
  await stores.userStore.whenLoggedInUser;
  await vi.waitFor(() => expect(app.get(DomainStoreTypes.RemoteStorage).isFirstFetchComplete).toBe(true));
  await vi.waitFor(() => expect(app.get(ScreenStoreTypes.AgeGate).isClear).toBe(true));
  await new Promise(resolve => setTimeout(resolve, 5));
  const events = () => service.logCustomEvent.mock.calls.splice(0).map(([event]) => event as string);
  const attributes = () => service.setCustomUserAttribute.mock.calls.splice(0).map(call => (call as unknown[]).join());
  const move = (game_id: number) =>
    app
      .get(ServiceTypes.EventEmitter)
      .emitWithType<string>(PyxoEvent.PostHubixMoves, { move: { game_id, words: ['QUIZ'] } });
  return { ...stores, service, store, events, attributes, move };
}

it('knows who plays, and hears each thing once, also on the next launch', async () => {
  const { service, store, attributes } = await start();
  expect(service.changeUser.mock.calls).toEqual([['9101']]);
  expect(attributes()).toEqual(expect.arrayContaining(['featureFlags,braze', 'locale,en', 'firstName,Maya']));
  store.checkAndSetBrazeCustomUserAttribute('inClub', true);
  store.checkAndSetBrazeCustomUserAttribute('inClub', true);
  store.checkAndSetBrazeCustomUserAttribute('inClub', false);
  store.checkAndSetBrazeCustomUserAttribute('clubCreator', 'x'.repeat(256));
  expect(attributes()).toEqual(['inClub,true', 'inClub,false']);

  const next = await start();
  expect([next.service.changeUser.mock.calls, next.attributes()]).toEqual([[], []]);
});

describe('the first moves', () => {
  it('of a life and of each day are told, in games that the app knows', async () => {
    const { app, events, move } = await start();
    const gameStore = app.get(DomainStoreTypes.Game);
    await vi.waitFor(() => expect(gameStore.games.length).toBeGreaterThan(0));
    const [game] = gameStore.games;
    vi.spyOn(gameStore, 'numLifetimePvpMovesMadeByLocalPlayer', 'get').mockReturnValue(0);
    move(-77);
    expect(events()).toEqual([]);
    move(game!.id);
    move(game!.id);
    expect(events()).toEqual(['first_lifetime_move', 'first_move_of_the_day']);
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + kDayInMillis });
    vi.spyOn(gameStore, 'numLifetimePvpMovesMadeByLocalPlayer', 'get').mockReturnValue(2);
    move(game!.id);
    expect(events()).toEqual(['first_move_of_the_day']);
  });

  it('are nobody’s business while the service is off', async () => {
    const { app, events, move, service } = await start('Maya', false);
    const gameStore = app.get(DomainStoreTypes.Game);
    await vi.waitFor(() => expect(gameStore.games.length).toBeGreaterThan(0));
    move(gameStore.games[0]!.id);
    expect([events(), service.changeUser.mock.calls]).toEqual([[], []]);
  });
});

it('hears late of what happened before it might hear of the player', async () => {
  const { app, events, store } = await start();
  const isClear = vi.spyOn(app.get(ScreenStoreTypes.AgeGate), 'isClear', 'get');
  const change = (isNow: boolean) => {
    isClear.mockReturnValue(isNow);
    for (const isOn of [false, true]) runInAction(() => (store.isLogInDevelopmentEnabled = isOn));
  };
  change(false);
  store.trackJoinGuild({ guildId: '7', name: 'Quizzers' } as never);
  expect(events()).toEqual([]);
  change(true);
  expect(events()).toEqual(['joined_club']);
});

it('hears nothing before it knows who plays, however long the other devices stay unknown', async () => {
  disturb('GET storage/private_blobs/:name', 503);
  const { app } = await play();
  const { default: braze } = await import('@simulator/native/RNBraze');
  const calls = ['changeUser', 'setCustomUserAttribute', 'logCustomEvent'] as const;
  const told: unknown[] = [];
  for (const call of calls) vi.spyOn(braze, call).mockImplementation(async (what: string) => Boolean(told.push(what)));
  const store = app.get(DomainStoreTypes.Braze);
  runInAction(() => (store.isLogInDevelopmentEnabled = true));
  store.trackJoinGuild({ guildId: '7', name: 'Quizzers' } as never);
  store.checkAndSetBrazeCustomUserAttribute('inClub', true);
  expect([store.isEnabled, told]).toEqual([true, []]);
  mend();
  await pass(kMinuteInMillis);
  expect([told[0], told.includes('inClub'), told.at(-1)]).toEqual(['9101', true, 'joined_club']);
});

it('hears of a club that is looked at once in two weeks, with its creator’s name', async () => {
  const { events, service, store } = await start();
  const club = {
    guildId: 7,
    name: 'Quizzers',
    countryCode: 'IS',
    guildIcon: 'shield',
    memberCount: 3,
    inviteStatus: 'open',
    members: [],
    guildCreator: { playerId: '9102' },
    updateFromGuildFullData: () => {},
  };
  await store.trackGuildScreenViewed(club);
  expect(service.logCustomEvent.mock.calls[0]![1]).toMatchObject({ clubCreatorName: 'Greta', clubSize: 3 });
  await store.trackGuildScreenViewed(club);
  expect(events()).toHaveLength(1);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * kWeekInMillis });
  await store.trackGuildScreenViewed(club);
  expect(events()).toHaveLength(1);
});

it('hears of the first move that a newcomer makes against somebody', async () => {
  controls['POST reset']!({ body: { scenario: 'newcomer' } });
  const { app } = await play();
  const { default: braze } = await import('@simulator/native/RNBraze');
  const told = vi.spyOn(braze, 'logCustomEvent');
  runInAction(() => (app.get(DomainStoreTypes.Braze).isLogInDevelopmentEnabled = true));
  const game = { game_data: { game_version: 1, game_lang: 'en' } };
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const firsts = () => told.mock.calls.map(([name]) => name).filter(name => name === 'first_lifetime_move');
  // The first one is a bot.
  for (const [opponent_id, count] of [
    [18, 0],
    [102, 1],
  ] as const) {
    await createGame(playerCalled('Maya')!, { create_type: 'UsernameSearch', random_seed: 7, opponent_id, game });
    void app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
    await pass(5000);
    const { id } = app.get(DomainStoreTypes.Game).games.find(each => each.opponent?.id === opponent_id)!;
    for (const _ of [1, 2]) {
      gameboard.open(id);
      gameboard.pass();
      await pass(5000);
    }
    expect(firsts()).toHaveLength(count);
  }
});
