import { autorun } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, InjectableBase, ServiceTypes } from '@/core/container';
import { fieldsOf } from '@/core/model/serialisable';
import { startStores } from './startStores';

/** Tokens whose stores have another name. */
const misnamed = () =>
  DependencyContainer.tokens.filter(token => {
    const store = DependencyContainer.get(token);
    return store instanceof InjectableBase && store.name !== token;
  });

it('starts every store in one of two waves, the second behind the first screen and before the launch ends', async () => {
  startStores();
  const first = new Set(DependencyContainer.tokens);
  expect(first.size).toBeGreaterThan(0);
  expect(misnamed()).toEqual([]);

  const { AppLifeCycle, Settings } = DomainStoreTypes;
  const appLifeCycleStore = DependencyContainer.get(AppLifeCycle);
  const seen: unknown[] = [];
  autorun(() => seen.push([DependencyContainer.find(Settings)?.name, appLifeCycleStore.isColdLaunching]));
  const warn = vi.spyOn(DependencyContainer.get(ServiceTypes.Logging), 'warn');
  await appLifeCycleStore.endColdLaunch();
  // It would tell of too many listeners.
  expect(warn.mock.calls.filter(([tag]) => tag === 'EventEmitterService')).toEqual([]);
  expect(seen).toEqual([
    [undefined, true],
    [Settings, true],
    [Settings, false],
  ]);
  expect(misnamed()).toEqual([]);
  const later = DependencyContainer.tokens.filter(token => !first.has(token));
  const secretive = later.filter(token => fieldsOf(DependencyContainer.classOf(token)).some(field => field.secret));
  // A sign-out before the second wave could not remove them.
  expect(secretive).toEqual([]);
});
