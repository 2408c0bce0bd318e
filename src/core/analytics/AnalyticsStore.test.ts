import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { disturb, launch, phone, quiet, requests, signInWithPassword, type Stores } from '../../../tools/test/player';
import { HybridAppEvents } from '../bridge/HybridAppEvents';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { AnalyticsFilter } from './AnalyticsFilter';
import type { AnalyticsStore } from './AnalyticsStore';
import { isValidPlid } from './isValidPlid';
import type { RNAppLoadId } from './newAppLoadIds';
import { PyxoTaxonomyHelpers } from './PyxoTaxonomyHelpers';
import { TrackMethod } from './TrackMethod';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kMaya = 'maya@lorimo.test';
const kGreta = 'greta@lorimo.test';
const kTrack = 'POST track/logMulti';

type Batch = {
  readonly appLoadId: string;
  readonly overrideAppId: string;
  readonly plid: number;
  readonly data: readonly Readonly<Record<string, unknown>>[];
};

/** What the server has been sent, taken or not. */
const batches = () => requests().flatMap(({ title, body }) => (title === kTrack ? [body as Batch] : []));
const countersOf = ({ data }: Batch) => data.map(({ counter }) => counter);
/** How many batches the server has taken. */
const taken = () => phone.server.world.entries.filter(({ kind }) => kind === 'analytics').length;

/** Turns a switch of the device: the same that the panel turns. */
async function turn(change: { online?: boolean; foreground?: boolean }): Promise<void> {
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  simulatedDevice.change(change);
}

const analyticsOf = ({ app }: Stores): AnalyticsStore => app.get(DomainStoreTypes.Analytics);

async function signIn(stores: Stores, address: string): Promise<void> {
  await signInWithPassword(stores, address);
  await vi.waitFor(() => expect(analyticsOf(stores).playerId).toBeDefined());
}

/** Other stores count what players do; from here on nobody hears them. */
async function leaveCountingToTheTest(analytics: AnalyticsStore): Promise<void> {
  const { DependencyContainer } = await import('../container/DependencyContainer');
  const deaf = new Proxy(analytics, {
    get(target, name) {
      if (name in TrackMethod) return () => {};
      const member: unknown = Reflect.get(target, name, target);
      return typeof member === 'function' ? (member as () => void).bind(target) : member;
    },
  });
  DependencyContainer.override(DomainStoreTypes.Analytics, deaf);
}

/** Somebody who plays, and of whom nothing waits to be sent. */
async function launchAs(address: string, ...how: Parameters<typeof launch>) {
  const stores = await launch(...how);
  await signIn(stores, address);
  const analytics = analyticsOf(stores);
  await quiet();
  await leaveCountingToTheTest(analytics);
  await analytics.flush();
  phone.server.world.entries.length = 0;
  const count = (times: number, counter = 'test') => {
    for (let value = 0; value < times; value++) analytics.count({ counter, value });
  };
  return { stores, analytics, count };
}

/** Leaves the request layer no time between two attempts. */
async function skipPauses(): Promise<void> {
  const { TimeUtils } = await import('../time/TimeUtils');
  vi.spyOn(TimeUtils, 'sleep').mockResolvedValue();
}

describe('records', () => {
  it('travel in batches of fifteen, under the player’s account', async () => {
    const { analytics, count } = await launchAs(kMaya);
    const begun = Date.now() / 1000;
    count(14);
    await analytics.whenInitialized;
    expect(batches()).toEqual([]);
    analytics.count({ counter: 'test', value: 14 });
    await vi.waitFor(() => expect(taken()).toBe(1));
    const [batch] = batches();
    expect(batch).toMatchObject({
      plid: 9101,
      clientId: 2,
      overrideAppId: '2103',
      appLoadId: analytics.coldLaunchAppId,
    });
    expect(batch!.data.map(({ value }) => value)).toEqual(Array.from({ length: 15 }, (_, index) => index));
    expect(batch!.data[0]).toEqual({
      counter: 'test',
      value: 0,
      tallyoEvent: 'count',
      clientDeviceTs: expect.any(Number),
    });
    expect(Number(batch!.data[0]!.clientDeviceTs) - begun).toBeLessThan(2);
  });

  it('of rare kinds travel at once, and take along what waits', async () => {
    const { stores, analytics, count } = await launchAs(kMaya);
    count(2);
    analytics.messageClick({ clickType1: 'push' }, false);
    expect(batches()).toEqual([]);
    analytics.session({ class: 'ours', mood: 'good' });
    await vi.waitFor(() => expect(taken()).toBe(1));
    expect(batches()[0]!.data.map(({ tallyoEvent }) => tallyoEvent)).toEqual([
      'count',
      'count',
      'messageClick',
      'session',
    ]);
    expect(batches()[0]!.data.at(-1)).toMatchObject({ class: '5.12', phylum: 'simulated-a', mood: 'good' });

    const events = stores.app.get(ServiceTypes.EventEmitter);
    events.emit(HybridAppEvents.TrackCount, { counter: 'native' });
    for (const event of ['TrackCount', 'TrackAssociate', 'TrackMessageClick'] as const) {
      events.emit<string>(HybridAppEvents[event], null);
    }
    events.emit(HybridAppEvents.TrackAssociate, { playerId: 7 });
    await vi.waitFor(() => expect(taken()).toBe(2));
    expect(batches()[1]!.data).toMatchObject([{ counter: 'native' }, { playerId: 7, tallyoEvent: 'associate' }]);
  });

  it('leave when the app goes to the background', async () => {
    const { count } = await launchAs(kMaya);
    count(3);
    await turn({ foreground: false });
    await vi.waitFor(() => expect(taken()).toBe(1));
    expect(batches()[0]!.data).toHaveLength(3);
  });

  it('are dropped where the player’s group does not count them', async () => {
    const { analytics } = await launchAs(kMaya);
    analytics.setCounterSamplingList(['noise', 'flows:games_list']);
    analytics.setCounterSamplingList(7 as never);
    analytics.count({ counter: 'noise', kingdom: 'any' });
    analytics.count({ counter: 'flows', kingdom: 'games_list' });
    analytics.count({ counter: 'flows' });
    analytics.auth({ counter: 'noise' });
    await vi.waitFor(() => expect(taken()).toBe(1));
    expect(countersOf(batches()[0]!)).toEqual(['flows', 'noise']);
  });

  it('of developers are filed apart, but never in a release', async () => {
    const send = async (buildType: string) => {
      const { analytics, count } = await launchAs(kMaya, native => Object.assign(native.RNBuildConfig!, { buildType }));
      analytics.setDebugMode(true);
      count(1);
      await analytics.flush();
      return batches()[0]!.overrideAppId;
    };
    expect(await send('ent')).toBe('2199');
    expect(await send('release')).toBe('2103');
  });

  it('stand in a short ledger, the newest first', async () => {
    const { analytics, count } = await launchAs(kMaya);
    count(20);
    const values = () => analytics.trackCallsLedger.map(({ value }) => value);
    expect([values(), values()]).toEqual(Array(2).fill(Array.from({ length: 14 }, (_, index) => 19 - index)));
    // Apps of earlier tests still hear the device.
    await analytics.flush();
  });
});

describe('trouble on the way', () => {
  it('keeps records while the device is offline, as many as there is room for', async () => {
    const { count } = await launchAs(kMaya);
    await turn({ online: false });
    count(110);
    await turn({ online: true });
    await vi.waitFor(() => expect(taken()).toBe(1));
    expect(batches().map(({ data }) => data.length)).toEqual([101]);
  });

  it('keeps what a server out of order has not taken, and loses what is refused', async () => {
    const { analytics, count } = await launchAs(kMaya);
    await skipPauses();
    disturb({ route: kTrack, status: 503, times: 6 });
    count(2, 'old');
    const flushed = analytics.flush();
    count(1, 'new');
    await flushed;
    expect(taken()).toBe(0);
    await analytics.flush();
    expect(countersOf(batches().at(-1)!)).toEqual(['new', 'old', 'old']);

    disturb({ route: kTrack, status: 400 });
    count(1, 'refused');
    await analytics.flush();
    count(1, 'next');
    await analytics.flush();
    expect(batches().slice(-2).map(countersOf)).toEqual([['refused'], ['next']]);
  });

  it('never has more waiting than there is room for', async () => {
    const { analytics, count } = await launchAs(kMaya);
    await skipPauses();
    disturb({ route: kTrack, status: 503, times: 6 });
    await turn({ online: false });
    count(101, 'old');
    await turn({ online: true });
    count(60, 'new');
    await vi.waitFor(() => expect(taken()).toBe(1));
    expect(batches().at(-1)!.data).toHaveLength(101);
    expect(analytics.batchedTrackCalls).toEqual([]);
  });

  it('keeps nobody waiting: neither who counts nor who starts', async () => {
    disturb({ route: '*', delay: 60_000, times: undefined });
    const stores = await launch();
    const { DependencyContainer } = await import('../container/DependencyContainer');
    const { InjectableBase } = await import('../container/InjectableBase');
    for (const each of DependencyContainer.instances) if (each instanceof InjectableBase) await each.whenInitialized;
    const analytics = analyticsOf(stores);
    await analytics.setPlayerId(9101);
    analytics.session({});
    expect(analytics.sendBatchedCallsMutex).toBe(true);
    analytics.session({});
    expect(analytics.batchedTrackCalls).toHaveLength(1);
  });
});

describe('another player', () => {
  it('takes over what was counted while nobody was signed in, and nothing of the last player’s', async () => {
    const { stores, analytics, count } = await launchAs(kMaya);
    await turn({ online: false });
    count(1, 'maya');
    await stores.loginStore.attemptLogout();
    count(1, 'nobody');
    await turn({ online: true });
    await signIn(stores, kGreta);
    await analytics.flush();
    expect(new Set(batches().map(({ plid }) => plid))).toEqual(new Set([9102]));
    const counters = batches().flatMap(countersOf);
    expect(counters).toContain('nobody');
    expect(counters).not.toContain('maya');
  });

  it('is not the same player again, who finds everything', async () => {
    const { stores, analytics, count } = await launchAs(kMaya);
    await turn({ online: false });
    count(1, 'before');
    await stores.loginStore.attemptLogout();
    await turn({ online: true });
    await signIn(stores, kMaya);
    await analytics.flush();
    expect(batches().flatMap(countersOf)).toContain('before');
  });

  it('lets the last one’s records go first', async () => {
    const { analytics, count } = await launchAs(kMaya);
    count(1, 'maya');
    await analytics.setPlayerId(9102);
    expect(analytics.playerId).toBe(9102);
    expect(batches()).toMatchObject([{ plid: 9101, data: [{ counter: 'maya' }] }]);
  });

  it('does not get back what a server has not taken of the last one', async () => {
    const { analytics, count } = await launchAs(kMaya);
    await skipPauses();
    disturb({ route: kTrack, status: 503, times: 6 });
    count(1, 'maya');
    const sent = analytics.flush();
    await analytics.setPlayerId(9102);
    count(1, 'greta');
    await sent;
    expect(analytics.batchedTrackCalls).toMatchObject([{ counter: 'greta' }]);
  });
});

describe('each launch', () => {
  const factsOf = (batch: Batch | undefined) => Object.fromEntries(batch!.data.map(fact => [fact.counter, fact]));
  /** The latest one that holds this counter. */
  const batchWith = (counter: string) => batches().findLast(batch => counter in factsOf(batch));

  it('has an id that its records carry, and names the last one’s', async () => {
    const first = await launch(native => {
      const { generateAppLoadIds } = native.RNAppLoadId as RNAppLoadId;
      const generateSlowly = () => new Promise(resolve => setTimeout(() => resolve(generateAppLoadIds()), 200));
      Object.assign(native, { RNAppLoadId: { generateAppLoadIds: generateSlowly } });
    });
    await signIn(first, kMaya);
    expect(requests().filter(({ headers }) => !headers['vq-app-load-id'])).toEqual([]);
    await analyticsOf(first).flush();
    const { coldLaunchAppId } = analyticsOf(first);
    const facts = factsOf(batchWith('cold_app_load_id'));
    expect(facts.cold_app_load_id).toMatchObject({ value: coldLaunchAppId });
    expect(facts.client_make).toMatchObject({ kingdom: 'simulator' });
    expect(facts.locale).toMatchObject({ kingdom: 'en_US' });
    expect(facts.idfv).toMatchObject({ kingdom: 'simulated-a' });
    expect(requests().at(-1)!.headers['vq-app-load-id']).toBe(facts.server_app_load_id!.value);

    await turn({ foreground: false });
    await turn({ foreground: true });
    await vi.waitFor(() => expect(batchWith('warm_app_load_id')).toBeDefined());
    const warm = batchWith('warm_app_load_id')!;
    expect(factsOf(warm).warm_app_load_id).toMatchObject({ value: coldLaunchAppId });
    expect(warm.appLoadId).toBe(analyticsOf(first).warmLaunchAppId);
    // Others that were on their way may have come later.
    const ids = requests().map(({ headers }) => headers['vq-app-load-id']);
    expect(ids).toContain(factsOf(warm).server_app_load_id!.value);

    const second = analyticsOf(await launch());
    await second.whenInitialized;
    await second.flush();
    const next = batchWith('cold_app_load_id')!;
    expect(factsOf(next).cold_app_load_id).toMatchObject({ value: coldLaunchAppId });
    expect(next.appLoadId).toBe(second.coldLaunchAppId);
    expect(second.coldLaunchAppId).not.toBe(coldLaunchAppId);
  });

  it.each([
    ['knows none', (native: Record<string, object>) => delete native.RNAppLoadId],
    [
      'fails',
      (native: Record<string, object>) => (native.RNAppLoadId = { generateAppLoadIds: () => Promise.reject() }),
    ],
    [
      'is silent',
      (native: Record<string, object>) => (native.RNAppLoadId = { generateAppLoadIds: () => new Promise(() => {}) }),
    ],
  ])('has ids of its own where the native part %s', async (_how, prepare) => {
    const { analytics, count } = await launchAs(kMaya, prepare);
    count(15);
    await vi.waitFor(() => expect(taken()).toBe(1));
    expect(batches()[0]!.appLoadId).toBe(analytics.coldLaunchAppId);
  });
});

it('knows an account from none, and what a failed request says', () => {
  expect([0, -1, null, undefined, 1].filter(isValidPlid)).toEqual([1]);
  const { errorCodeFromResponseError, messageFromResponseError } = PyxoTaxonomyHelpers;
  const failure = (status: unknown) => ({ t0: { message: 'gone', response: { status } } }) as never;
  expect([failure('404'), failure(0), {}, undefined].map(errorCodeFromResponseError)).toEqual([
    404,
    undefined,
    undefined,
    undefined,
  ]);
  expect([failure(404), {}, undefined].map(messageFromResponseError)).toEqual(['gone', undefined, undefined]);
});

it.each([
  ['flows', [true, true, true, true]],
  ['flows:list', [false, true, true, false]],
  ['flows:list:viewed', [false, false, true, false]],
  ['flows:undefined', [false, false, false, false]],
])('filters by the words of %s', (entry, dropped) => {
  const filter = new AnalyticsFilter([entry]);
  const drops = (kingdom?: string, phylum?: string) => filter.has('flows', kingdom, phylum);
  expect([drops(), drops('list'), drops('list', 'viewed'), drops(undefined, 'viewed')]).toEqual(dropped);
});
