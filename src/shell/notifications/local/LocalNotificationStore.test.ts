import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod as By } from '@/net/login/AuthenticationMethod';
import { launch, phone, signInAs, type Stores } from '../../../../tools/test/player';
import { bindAtStart, settled } from '../../../../tools/test/popups';
import type { LocalNotificationIdentifier } from './LocalNotificationIdentifier';
import { kRescheduleLocalNotificationsEvent } from './LocalNotificationStore';
import type { LocalNotificationConfig } from './LocalNotificationProvider';

const open = vi.fn();
let whenInitialized = Promise.resolve();
const configs: Record<string, LocalNotificationConfig> = {
  TodaysWord: { info: () => ({ title: 'Word of the day', message: 'A word' }), action: open },
  Quiet: { showOnlyInlineNotif: true },
  NothingToSay: { info: () => null },
};

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  // The feature whose notifications these are is played here.
  phone.features = 'foundations';
});
afterEach(() => open.mockClear());

const word = (contentIdentifier = '0', type = 'TodaysWord'): LocalNotificationIdentifier => ({
  feature: 'WOTD',
  type,
  contentIdentifier,
});
/** At noon. */
const tomorrow = () => new Date(new Date().setHours(36, 0, 0, 0));

/** The app with Maya signed in, and what the device knows. */
async function start() {
  bindAtStart(ScreenStoreTypes.WOTD, {
    whenInitialized,
    getLocalNotificationConfig: ({ type }: LocalNotificationIdentifier) => configs[type],
  } as never);
  const stores = await launch();
  await stores.app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  if (!stores.loginStore.isLoggedInToHubix) await signInAs(stores, 'Maya', By.Facebook);
  await stores.userStore.whenLoggedInUser;
  const store = stores.app.get(DomainStoreTypes.LocalNotification);
  await vi.waitFor(() => expect(store.version).toBeGreaterThan(0));
  const counted = vi.spyOn(stores.app.get(DomainStoreTypes.Analytics), 'messageClick').mockReturnValue();
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  return {
    ...stores,
    store,
    scheduled: () => deviceNotifications.now.scheduled,
    counted: () => counted.mock.calls.map(([{ clickType1, overrideKey3 }]) => `${clickType1} ${overrideKey3}`),
    schedule: (identifier = word(), text?: object) =>
      store.scheduleLocalNotification({ date: tomorrow(), identifier, text }),
    /** The player touches it while the app is in the background. */
    tap: async (id: unknown) => {
      const { HybridAppEvents } = await import('@/core/bridge/HybridAppEvents');
      stores.app.get(ServiceTypes.EventEmitter).emit<string>(HybridAppEvents.HandleRNLocalNotificationAction, { id });
      await settled();
    },
  };
}

describe('a notification', () => {
  it('says what its feature says, where the caller says nothing else', async () => {
    const { schedule, scheduled } = await start();
    schedule(word('0'));
    schedule(word('1'), { message: 'QUARTZ', title: undefined });
    schedule(word('2', 'Quiet'));
    schedule(word('3', 'unknown'));
    schedule({ ...word('4'), feature: 'SeasonPass' });
    expect(scheduled()).toMatchObject([
      { title: 'Word of the day', message: 'A word', channelId: 'default-lorimo-channel-id' },
      { title: 'Word of the day', message: 'QUARTZ' },
      { title: '', message: '', tag: 'inline_only' },
    ]);
    expect(scheduled()[0]!.tag).toBe(String(scheduled()[0]!.id));
  });

  it('takes the place and the number of the one before it, even if that was cancelled a moment ago', async () => {
    const { store, schedule, scheduled, counted } = await start();
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    schedule();
    const [{ id } = { id: 0 }] = scheduled();
    schedule();
    store.cancelLocalNotification(word());
    store.cancelLocalNotification(word());
    expect(scheduled()).toEqual([]);
    schedule();
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
    expect(scheduled()).toMatchObject([{ id }]);
    expect(store.getLocalNotificationIdentifier(id)).toEqual(word());
    expect(counted().join()).toBe('scheduled 0,cancelled 0,scheduled 0,cancelled 0,scheduled 0');
  });

  it('comes once, also where the app has crashed before it could write down its number', async () => {
    const first = await start();
    await phone.plainTexts();
    first.schedule();
    phone.killApp();
    const next = await start();
    expect(next.scheduled()).toHaveLength(1);
    next.schedule();
    expect(next.scheduled()).toHaveLength(1);
    next.store.cancelLocalNotification(word());
    expect(next.scheduled()).toEqual([]);
  });

  it('is forgotten some time after it was cancelled', async () => {
    const { store, schedule, scheduled } = await start();
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    for (const identifier of [word('0'), word('1'), word('2', 'Quiet')]) schedule(identifier);
    const ids = scheduled().map(({ id }) => id);
    store.cancelLocalNotificationsByType('WOTD', 'Quiet');
    expect(scheduled()).toHaveLength(2);
    store.cancelLocalNotificationsByType('WOTD');
    expect(scheduled()).toEqual([]);
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
    expect(ids.map(id => store.getLocalNotificationIdentifier(id))).toEqual([undefined, undefined, undefined]);
  });

  it('is not scheduled without a time or a text, nor while there is a reason against it', async () => {
    const { store, schedule, scheduled, counted } = await start();
    store.scheduleLocalNotification({ date: new Date('soon'), identifier: word() });
    schedule(word('0', 'NothingToSay'));
    store.addBlockingReasons('Lrm2Sunset');
    schedule();
    expect([scheduled(), counted()]).toEqual([[], []]);
  });

  it('goes when a reason against it comes, and its feature hears when the last one has gone', async () => {
    const { app, store, schedule, scheduled } = await start();
    app.get(ServiceTypes.EventEmitter).addListener(kRescheduleLocalNotificationsEvent, () => schedule());
    schedule();
    for (const reason of ['Lrm2Sunset', 'AgeGate'] as const) store.addBlockingReasons(reason);
    expect(scheduled()).toEqual([]);
    store.removeBlockingReasons('Lrm2Sunset');
    expect(scheduled()).toEqual([]);
    store.removeBlockingReasons('AgeGate');
    expect(scheduled()).toHaveLength(1);
  });

  it.each([
    ['signs in', (stores: Stores) => signInAs(stores, 'Maya', By.Facebook)],
    ['starts the app again', () => (phone.killApp(), start())],
  ])('goes with a session that the servers end, and comes back when its player %s', async (_way, comeBack) => {
    const stores = await start();
    stores.schedule();
    const before = stores.scheduled();
    await stores.loginStore.endRefusedSession();
    expect([before.length, stores.scheduled()]).toEqual([1, []]);
    await comeBack(stores);
    const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
    expect(deviceNotifications.now.scheduled).toEqual(before);
  });
});

describe('a tap', () => {
  it.each([Number, String])('leads to its feature after a relaunch, with the id as a %o', async kind => {
    const first = await start();
    first.schedule(word('0'));
    first.schedule(word('1'));
    const { id } = first.scheduled()[1]!;
    await vi.waitFor(async () => expect(await phone.plainTexts()).toContain(String(id)));
    const { tap, counted, scheduled } = await start();
    expect(scheduled()).toHaveLength(2);
    await tap(kind(id));
    expect(open).toHaveBeenCalledExactlyOnceWith(word('1'));
    expect(counted()).toEqual(['clicked 1']);
  });

  it('waits until its feature knows what it needs', async () => {
    const { promise, resolve } = Promise.withResolvers<void>();
    whenInitialized = promise;
    const { schedule, scheduled, tap } = await start();
    schedule();
    await tap(scheduled()[0]!.id);
    expect(open).not.toHaveBeenCalled();
    resolve();
    await settled();
    expect(open).toHaveBeenCalledOnce();
  });

  it('leads on though its feature makes its notifications anew while the app starts', async () => {
    const { app, schedule, scheduled, store, tap } = await start();
    schedule();
    const { promise, resolve } = Promise.withResolvers<void>();
    vi.spyOn(app.get(DomainStoreTypes.AppLifeCycle), 'whenColdLaunched', 'get').mockReturnValue(promise);
    await tap(scheduled()[0]!.id);
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    store.cancelLocalNotificationsByType('WOTD');
    vi.runOnlyPendingTimers();
    vi.useRealTimers();
    resolve();
    await settled();
    expect(open).toHaveBeenCalledExactlyOnceWith(word());
  });

  it('leads nowhere without a number that the player’s table knows', async () => {
    const { tap, counted } = await start();
    for (const id of [undefined, null, 7, 'x']) await tap(id);
    expect([open.mock.calls, counted()]).toEqual([[], []]);
  });

  it('that comes before the sign-in waits for it, and leads no other player anywhere', async () => {
    const maya = await start();
    maya.schedule();
    const { id } = maya.scheduled()[0]!;
    await maya.loginStore.attemptLogout();
    expect(maya.scheduled()).toEqual([]);
    await maya.tap(id);
    await signInAs(maya, 'Greta', By.Facebook);
    await maya.userStore.whenLoggedInUser;
    maya.schedule();
    await settled();
    expect(open).not.toHaveBeenCalled();
  });
});

it('lets features schedule anew once after an update that asks for it', async () => {
  const { store, schedule, scheduled, app } = await start();
  schedule();
  const reschedule = vi.fn(() => schedule(word('1')));
  app.get(ServiceTypes.EventEmitter).addListener(kRescheduleLocalNotificationsEvent, reschedule);
  store.cancelAllLocalNotificationsAndReschedule();
  expect(reschedule).toHaveBeenCalledOnce();
  const [{ id } = { id: 0 }] = scheduled();
  await vi.waitFor(async () => expect(await phone.plainTexts()).toContain(String(id)));
  const later = await start();
  expect(later.scheduled()).toMatchObject([{ id }]);
  expect(later.store.getLocalNotificationIdentifier(id)).toEqual(word('1'));
});
