import { autorun } from 'mobx';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { MemoryNetwork } from '../../../tools/test/MemoryNetwork';
import { pass, turn } from '../../../tools/test/playInMemory';
import { disturb, launch, phone, requests, signInWithPassword, type Stores } from '../../../tools/test/player';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import type { CrashReporter } from '../logging/CrashReporter';
import { LoggingService } from '../logging/LoggingService';
import { kMinuteInMillis } from '../time/TimeConstants';
import { CustomAttributes } from './CustomAttributes';
import { OptimizationModel } from './OptimizationModel';
import {
  AllGamesOptimizations,
  ColdLaunchOptimizations,
  UrgentOptimizations,
  WarmLaunchOptimizations,
} from './optimizationNames';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  vi.useFakeTimers({ shouldAdvanceTime: true });
  new MemoryNetwork();
});
afterEach(() => void vi.useRealTimers());

/** Time for everything that is under way. */
const quiet = () => pass(5000);

const kMaya = 'maya@lorimo.test';
const kGreta = 'greta@lorimo.test';
const kAssignments = 'POST optimize/assignments';

/** Puts everybody into another group. */
const assign = (name: string, Variables: object, Variant = 'b') =>
  turn('Experiments', 'Name', { name, fields: { Variant, Variables } });
const configure = (name: string, Value: unknown) => turn('Configuration', 'Key', { name, fields: { Value } });

const experimentsOf = ({ app }: Stores) => app.get(DomainStoreTypes.Optimization);
const returnTo = ({ app }: Stores) => app.get(ServiceTypes.EventEmitter).emit(AppLifeCycleEvent.WarmLaunch);

/** Which experiments were asked for, and for whom. */
const askedInAll = () =>
  requests().flatMap(({ title, body }) =>
    title === kAssignments ? [body as { accountId: number; names: string[]; attributes: Record<string, unknown> }] : [],
  );
const isUrgent = ({ names }: { names: readonly string[] }) => names.join() === UrgentOptimizations.join();
/** The same without those that go ahead. */
const asked = () => askedInAll().filter(request => !isUrgent(request));
/** Disturbs the urgent request, too. */
const disturbBoth = (fault: object) => disturb({ route: kAssignments, times: 2, ...fault });

async function launchAs(address: string) {
  const stores = await launch();
  await signInWithPassword(stores, address);
  const experiments = experimentsOf(stores);
  await experiments.whenAvailableFromNetwork;
  return { stores, experiments };
}

describe('the player’s experiments', () => {
  const { PerformanceTracking } = ColdLaunchOptimizations;

  it('come with the network, as the configuration does, when the app was started without one', async () => {
    await launchAs(kMaya);
    const stores = await launch(native => (native.RNConnectivity = { isOnline: async () => false }));
    const experiments = experimentsOf(stores);
    await experiments.whenInitialized;
    await quiet();
    expect(experiments.isAvailableFromNetwork).toBe(false);
    const { sendEvent } = await import('@simulator/native/sendEvent');
    sendEvent('ConnectivityChanged', true);
    await experiments.whenAvailableFromNetwork;
    await vi.waitFor(() => expect(stores.app.get(DomainStoreTypes.Config).updatedFromServer).toBe(true));
  });

  it('begin as compiled in, follow the servers, and are kept over a restart', async () => {
    await assign(PerformanceTracking, { enabled: false, rate: 5 });
    const stores = await launch();
    const experiments = experimentsOf(stores);
    await experiments.whenInitializedFromDisk;
    expect(experiments.getOptimization(PerformanceTracking)).toMatchObject({ variant: undefined });
    expect(experiments.getOptimization(PerformanceTracking).getVariable('enabled')).toBe(true);

    await signInWithPassword(stores, kMaya);
    await experiments.whenAvailableFromNetwork;
    const assigned = { experiment: PerformanceTracking, variant: 'b', variables: { enabled: false, rate: 5 } };
    expect(experiments.getOptimization(PerformanceTracking).toJSON()).toEqual(assigned);

    phone.server.world.faults = [{ route: '*', status: 400 }];
    const kept = experimentsOf(await launch());
    await kept.whenInitialized;
    await quiet();
    expect(kept.getOptimization(PerformanceTracking).toJSON()).toEqual(assigned);
    expect(kept.isAvailableFromNetwork).toBe(false);
  });

  it('are not the next player’s, who gets all of them anew', async () => {
    await assign(PerformanceTracking, { enabled: false });
    const { stores, experiments } = await launchAs(kMaya);
    const isTracked = () => experiments.getOptimization(PerformanceTracking).getVariable('enabled');
    expect(isTracked()).toBe(false);
    await stores.loginStore.attemptLogout();
    expect([isTracked(), experiments.isAvailableFromNetwork]).toEqual([true, false]);

    // After a failure they are asked for again.
    disturbBoth({ status: 400 });
    await signInWithPassword(stores, kGreta);
    await vi.waitFor(() => expect(asked()).toHaveLength(2));
    expect([isTracked(), experiments.isAvailableFromNetwork]).toEqual([true, false]);
    await experiments.whenAvailableFromNetwork;
    expect(isTracked()).toBe(false);
    expect(asked().map(({ accountId }) => accountId)).toEqual([9101, 9102, 9102]);
    for (const { names } of asked()) expect(names).toContain(PerformanceTracking);
  });

  it('are not asked for any further when the player has left', async () => {
    await assign(PerformanceTracking, { enabled: false });
    disturbBoth({ delay: 200 });
    disturbBoth({ status: 400, times: 99 });
    const stores = await launch();
    await signInWithPassword(stores, kMaya);
    await stores.userStore.whenLoggedInUser;
    await stores.loginStore.attemptLogout();
    await signInWithPassword(stores, kGreta);
    await vi.waitFor(() => expect(asked().length).toBeGreaterThan(1));
    await quiet();
    const experiments = experimentsOf(stores);
    expect(experiments.getOptimization(PerformanceTracking).getVariable('enabled')).toBe(true);
    expect(experiments.isAvailableFromNetwork).toBe(false);
    expect(requests().map(({ title }) => title)).not.toContain('POST hubix/assignments');
  });

  it('that may change at any time are asked for on return, unless the last answer is fresh', async () => {
    await configure('OptimizationWarmLaunchFreshnessIntervalInSec', 60);
    const { stores, experiments } = await launchAs(kMaya);
    await assign(WarmLaunchOptimizations.Offers, { price: 3 });
    await assign(PerformanceTracking, { enabled: false });
    returnTo(stores);
    await vi.waitFor(() => expect(experiments.optimizationsMap.get('Offers')?.getVariable('price')).toBe(3));
    expect(experiments.getOptimization(PerformanceTracking).getVariable('enabled')).toBe(true);
    await quiet();
    returnTo(stores);
    await quiet();
    expect(asked()).toHaveLength(2);
  });

  it('gain what a newer app reads, and lose what a new group does not have', async () => {
    const old = { experiment: 'NetworkingRoutes', variant: 'b', variables: { pbr_route: 'https://old.example/' } };
    const { app } = await launch();
    await app.get(ServiceTypes.LocalStorage).set(DomainStoreTypes.Optimization, { optimizationsMap: [old] });
    const stores = await launch();
    const experiments = experimentsOf(stores);
    // Whoever looks on sees no moment without them.
    const seen: unknown[] = [];
    autorun(() => seen.push(experiments.optimizationsMap.get(PerformanceTracking)?.getVariable('enabled')));
    await experiments.whenInitialized;
    expect(new Set(seen)).toEqual(new Set([true]));
    const record = experiments.getOptimization('NetworkingRoutes');
    expect(record.toJSON()).toEqual({ ...old, variables: { enabled: false, ...old.variables } });
    await assign('NetworkingRoutes', {}, 'c');
    await signInWithPassword(stores, kMaya);
    await experiments.whenAvailableFromNetwork;
    expect(record.toJSON()).toMatchObject({ variant: 'c', variables: { enabled: false, pbr_route: '' } });
  });
});

describe('what the experiments decide', () => {
  it.each([
    ['https://other.example/', true, true],
    ['https://other.example/', false, false],
    ['http://other.example/', true, false],
  ])('the way to the servers: %s, enabled %s', async (pbr_route, enabled, isTaken) => {
    await assign('NetworkingRoutes', { enabled, pbr_route });
    const { stores } = await launchAs(kMaya);
    const address = ({ app }: Stores) => app.get(ServiceTypes.Pyxo).getBaseURL();
    expect(address(stores)).toBe(phone.server.url);
    const next = await launch();
    await experimentsOf(next).whenInitialized;
    expect(address(next)).toBe(isTaken ? pbr_route : phone.server.url);
  });

  it('which counters stay on the device, from the next launch on', async () => {
    await assign('TaxonomySampling', { counters: ['flows'] });
    const isDropped = ({ app }: Stores) => app.get(DomainStoreTypes.Analytics).countSamplingFilter.has('flows');
    const { stores } = await launchAs(kMaya);
    expect(isDropped(stores)).toBe(false);
    const next = await launch();
    await experimentsOf(next).whenInitialized;
    expect(isDropped(next)).toBe(true);
  });

  it('who meets a rule', async () => {
    await assign('PerformanceTracking', { enabled: true, rate: '25' });
    const { stores } = await launchAs(kMaya);
    const check = (experiments: object) => stores.app.get(ServiceTypes.Rules).validate({ experiments });
    expect(check({ PerformanceTracking: { enabled: true, rate: '25' } })).toMatchObject({ value: true });
    expect(check({ PerformanceTracking: { enabled: true, rate: 25 } })).toEqual({
      value: false,
      explanation: 'experiments: PerformanceTracking.rate failed',
    });
    expect(check({ Unheard: {} })).toEqual({ value: false, explanation: 'experiments: Unheard unrecognized' });
  });

  it('what crash reports are filed under', async () => {
    await configure('BugsnagExperiments', ['PerformanceTracking', 'Unheard']);
    await assign('PerformanceTracking', {});
    const addFeatureFlag = vi.fn<CrashReporter['addFeatureFlag']>();
    const stores = await launch(native => Object.assign(native.RNCrashReporter!, { addFeatureFlag }));
    await quiet();
    await signInWithPassword(stores, kMaya);
    await experimentsOf(stores).whenAvailableFromNetwork;
    expect(addFeatureFlag.mock.calls).toContainEqual(['PerformanceTracking', 'b']);
    expect(addFeatureFlag.mock.calls.flat()).not.toContain('Unheard');
  });

  it('which document is fetched', async () => {
    await turn('Documents', 'By name', { rates: { coins: 5 }, list: [1] });
    const address = (name: string) => `${phone.server.url}documents/${name}`;
    const unsafe = 'http://other.example/rates';
    await assign('Offers', { rates: address('rates'), list: address('list'), none: address('none'), unsafe });
    const { stores, experiments } = await launchAs(kMaya);
    const error = vi.spyOn(stores.app.get(ServiceTypes.Logging), 'error').mockReturnValue();
    const offers = experiments.getOptimization('Offers' as string)!;
    expect(await experiments.fetchRemoteConfig(offers, 'rates')).toEqual({ coins: 5 });
    expect(error).not.toHaveBeenCalled();
    for (const name of ['list', 'none', 'unsafe', 'missing']) {
      expect(await experiments.fetchRemoteConfig(offers, name)).toBeNull();
    }
    const reasons = error.mock.calls.filter(([tag]) => tag === 'OptimizationStore fetchRemoteConfig');
    expect(reasons.map(([, reason]) => (reason as Error).message)).toEqual([
      `${address('list')} malformed JSON`,
      'There is no document none',
      `Config URL not https:// (${unsafe})`,
      'Config URL not https:// (undefined)',
    ]);
  });
});

it('leaves nobody waiting for a document when the player goes', async () => {
  const { stores, experiments } = await launchAs(kMaya);
  const inNoGroup = new OptimizationModel();
  const document = experiments.fetchRemoteConfig(inNoGroup, 'rates' as never);
  await stores.loginStore.attemptLogout();
  expect(await document).toBeNull();
});

describe('a request', () => {
  const provider = (name: string, attributes: Record<string, unknown> | null) => ({
    provideAttributes: async () => attributes,
    getDebugName: () => name,
  });
  const broken = { ...provider('Broken', null), provideAttributes: () => Promise.reject(new Error('broken')) };

  it('tells the servers about the device and what stores know of the player', async () => {
    const stores = await launch();
    const warn = vi.spyOn(stores.app.get(ServiceTypes.Logging), 'warn');
    const experiments = experimentsOf(stores);
    const gone = provider('Gone', { gone: true });
    experiments.registerCustomAttributesProvider(gone);
    experiments.unregisterCustomAttributesProvider(gone);
    experiments.registerCustomAttributesProvider(provider('Club', { 'request.custom.guild_id': 7 }));
    experiments.registerCustomAttributesProvider(provider('Quiet', null));
    experiments.registerCustomAttributesProvider(broken);
    experiments.registerCustomAttributesProvider(provider('Loud', { 'request.custom.replay': 'loud' }));
    await signInWithPassword(stores, kMaya);
    await experiments.whenAvailableFromNetwork;
    expect(asked()[0]?.attributes).toMatchObject({
      'request.custom.ci_name': 'lrm3',
      'request.custom.fb_connect': false,
      'request.custom.guild_id': 7,
      'request.custom.replay': 'loud',
      'request.custom.version': 5.12,
    });
    expect(asked()[0]?.attributes).not.toHaveProperty('gone');
    expect(warn).toHaveBeenCalledWith(
      'OptimizationStore customAttributesProviders',
      'request.custom.replay already exists in attributes and its value will get overriden by Loud',
    );
  });

  it('is sent at once for what decides whether somebody new here may play, and once on a device', async () => {
    const stores = await launch();
    const experiments = experimentsOf(stores);
    experiments.registerCustomAttributesProvider({ ...broken, provideAttributes: () => new Promise(() => {}) });
    await signInWithPassword(stores, kMaya);
    await vi.waitFor(() => expect(experiments.areUrgentOnesSettled).toBe(true));
    expect([askedInAll().map(isUrgent), experiments.isAvailableFromNetwork]).toEqual([[true], false]);

    const next = experimentsOf(await launch());
    await next.whenAvailableFromNetwork;
    expect(next.areUrgentOnesSettled).toBe(true);
    expect(askedInAll().filter(isUrgent)).toHaveLength(1);
  });

  it('waits a minute at most for a store', async () => {
    const attributes = new CustomAttributes(new LoggingService());
    attributes.providers.add({ ...broken, provideAttributes: () => new Promise(() => {}) });
    const collected = attributes.collect(true);
    await pass(kMinuteInMillis);
    expect(await collected).toMatchObject({ 'request.custom.fb_connect': true });
  });

  it('can be for some experiments, those of the game server among them, or for one of all games', async () => {
    const { stores, experiments } = await launchAs(kMaya);
    await assign('GuildsSharedGoals', { goal: 9 });
    await assign(AllGamesOptimizations.Polling, { conversion_value: 4 });
    experiments.fetchSpecificOptimizations(0, ['GuildsSharedGoals']);
    await vi.waitFor(() => expect(experiments.optimizationsMap.get('GuildsSharedGoals')?.getVariable('goal')).toBe(9));

    const raw = () => experiments.fetchRawOptimizationResponse(AllGamesOptimizations.Polling, '2102');
    expect(await raw()).toEqual({
      experiment: 'Polling',
      variant: 'b',
      variables: { enabled: false, conversion_value: 4 },
    });
    expect(experiments.optimizationsMap.has('Polling')).toBe(false);
    expect(requests().at(-1)?.body).toMatchObject({ appId: '2102', userId: 101, accountId: 9101, networkId: 22 });
    disturb({ route: kAssignments, status: 400 });
    await expect(raw()).rejects.toMatchObject({ response: { status: 400 } });
    expect(stores.app.get(DomainStoreTypes.Optimization).isAvailableFromNetwork).toBe(true);
  });
});
