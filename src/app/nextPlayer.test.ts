import { isComputed, isObservableMap, isObservableSet } from 'mobx';
import { afterAll, beforeEach, expect, it } from 'vitest';
import { ServiceTypes } from '@/core/container';
import { pass, playInMemory } from '../../tools/test/playInMemory';
import { phone } from '../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** May differ afterwards, as may all that belongs to the device. A store with any other field lacks a `forgetPlayer`. */
const allowed = [
  // What was counted at the launch waits for the first player.
  'AnalyticsStore.batchedTrackCalls',
  'AnalyticsStore.trackCallsList',
  // It counts who has gone, to tell late answers from new ones, and events that wait for the age gate.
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

it('finds every store as somebody does who has just installed the app', async () => {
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
  void game.signIn('Maya');
  await pass(60_000);
  expect(changed()).toContain('UserStore.currentUser');
  void game.loginStore.attemptLogout();
  await pass(60_000);
  expect(changed().filter(name => !allowed.includes(name))).toEqual([]);
});
