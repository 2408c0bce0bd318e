import { isComputed, isObservableMap, isObservableSet } from 'mobx';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { UserGroup } from '@/features/players';
import { pass, playInMemory } from '../../tools/test/playInMemory';
import { phone } from '../../tools/test/player';
import type { TestApp } from '../../tools/test/TestPhone';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** May differ afterwards, as may all that belongs to the device. A store with any other field lacks a `forgetPlayer`. */
const allowed = [
  // What was counted at the launch waits for the first player.
  'AnalyticsStore.batchedTrackCalls',
  'AnalyticsStore.trackCallsList',
  // It counts how often parts that have failed were drawn anew.
  'FailureStore.attempt',
  // It counts events that wait for the age gate.
  'InstallTrackerStore.events',
  // The device is tied to each player anew.
  'InstallTrackerStore.hasTrackedDeviceForAppsFlyer',
  // It starts with the first player whom the age gate lets in.
  'InstallTrackerStore.isAppsFlyerInitialized',
  'InstallTrackerStore.isAppsFlyerInitializedOrFailed',
  'LoginStore.loginStateTransition',
];

type Fields = Readonly<Record<string, unknown>>;

/** Own ones, and those with a getter and a setter, which stand on the prototype. */
function namesOf(owner: object): readonly string[] {
  const prototype = Object.getPrototypeOf(owner) as object | null;
  if (!prototype || prototype === Object.prototype) return Object.keys(owner);
  const accessors = Object.entries(Object.getOwnPropertyDescriptors(prototype)).filter(
    ([, { get, set }]) => get && set,
  );
  return [...new Set([...Object.keys(owner), ...accessors.map(([name]) => name), ...namesOf(prototype)])];
}

const isMap = (value: object): value is Map<unknown, unknown> => value instanceof Map || isObservableMap(value);
const isSet = (value: object): value is Set<unknown> => value instanceof Set || isObservableSet(value);
const isMachinery = (value: object) => value instanceof Promise || isComputed(value) || 'hasRef' in value;

/** A value as text. Other stores, timers and the like say nothing of a player; what lies deep is told by its owner. */
function tell(value: unknown, owners: readonly unknown[]): unknown {
  if (typeof value !== 'object' || value === null) return typeof value === 'function' ? undefined : value;
  if (owners.includes(value) || isMachinery(value)) return undefined;
  const inner = (each: unknown) => tell(each, [...owners, value]);
  // The order in which a map was filled says nothing.
  if (isMap(value)) return [...value].map(entry => JSON.stringify(inner(entry))).sort();
  if (isSet(value) || Array.isArray(value)) return [...value].map(inner);
  return Object.fromEntries(namesOf(value).map(name => [name, inner((value as Fields)[name])]));
}

/** The app before anybody has signed in, and what of a player is left in it since. */
async function meetNobody() {
  const game = await playInMemory();
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  const { fieldsOf } = await import('@/core/model/serialisable');
  const { tokens } = DependencyContainer;
  const everything = tokens.map(token => DependencyContainer.get(token));
  const services: readonly string[] = Object.values(ServiceTypes);

  /** By name, as text, all that may belong to a player. */
  const look = () =>
    tokens.flatMap((token, index) => {
      const store = everything[index] as Fields;
      if (services.includes(token)) return [];
      const ofDevice = fieldsOf(store.constructor).flatMap(({ name, deviceOwned }) => (deviceOwned ? name : []));
      const names = namesOf(store).filter(name => !ofDevice.includes(name));
      return names.map(name => [`${token}.${name}`, JSON.stringify(tell(store[name], everything))] as const);
    });

  await pass(60_000);
  const atFirst = new Map(look());
  const changed = () => look().flatMap(([name, value]) => (value === atFirst.get(name) ? [] : name));
  return { ...game, changed, left: () => changed().filter(name => !allowed.includes(name)) };
}

it('finds every store as somebody does who has just installed the app', async () => {
  const { changed, left, loginStore, signIn } = await meetNobody();
  void signIn('Maya');
  await pass(60_000);
  expect(changed()).toContain('UserStore.currentUser');
  void loginStore.attemptLogout();
  await pass(60_000);
  expect(left()).toEqual([]);
});

/** What players do, and what takes the app several steps. */
const deeds: readonly ((app: TestApp) => unknown)[] = [
  app => app.get(DomainStoreTypes.Conversation).sendNewMessageToGuild(701, 'See you!'),
  app => app.get(DomainStoreTypes.Conversation).muteConversation(9103),
  app => app.get(DomainStoreTypes.Conversation).learnNews(),
  app => app.get(DomainStoreTypes.Game).createStandardGame(115, GameCreateType.Memories),
  app => app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true }),
  app => app.get(DomainStoreTypes.Game).resyncGames([5010]),
  app => app.get(DomainStoreTypes.Guilds).searchGuilds('ink'),
  app => app.get(DomainStoreTypes.Guilds).fetchGuildFull(701),
  app => app.get(DomainStoreTypes.PlayerSafety).blockUser(104),
  app => app.get(DomainStoreTypes.User).fetchUsersAndProfilesByPlids([9120], UserGroup.RecentOpponents, true),
  app => app.get(DomainStoreTypes.User).fetchUserData({ force: true }),
  app => app.get(DomainStoreTypes.Stats).fetchUserStats([101, 102]),
  app => app.get(DomainStoreTypes.Economy).fetchPackages(),
  app => app.get(DomainStoreTypes.Economy).refreshInventory(),
  app => app.get(DomainStoreTypes.Challenges).fetchClassicChallenges({ force: true, shouldPrune: true }),
  app => app.get(DomainStoreTypes.Discover).fetchDiscoverCandidates(),
  app => app.get(DomainStoreTypes.RemoteStorage).syncBlob(),
];

/** Behind each moment of an arrival, and behind deeds, somebody leaves on a slow line. */
const departures = {
  'an arrival': { moments: [300, 700, 1100, 1500, 2000, 2600, 3300, 4200, 5200, 7000], deeds: [], arrival: 0 },
  deeds: { moments: [200, 600, 1000, 1500, 2200], deeds, arrival: 12_000 },
};

it.each(Object.entries(departures))('finds nothing of somebody who has left behind %s', async (_what, leaving) => {
  const { app, left, loginStore, network, signIn } = await meetNobody();
  network.delay = 400;
  const found: Record<string, readonly string[]> = {};
  for (const moment of leaving.moments) {
    signIn('Maya').catch(() => {});
    await pass(leaving.arrival);
    for (const act of leaving.deeds) void Promise.resolve(act(app)).catch(() => {});
    await pass(moment);
    void loginStore.attemptLogout();
    await pass(30_000);
    if (left().length > 0) found[moment] = left();
  }
  expect(found).toEqual({});
});
