import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { disturb, launch, phone, quiet, requests, signInWithPassword } from '../../../tools/test/player';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { LogSource } from './LogSource';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const { AppHistory, MinigameMoves } = LogSource;
const configure = (name: string, Value: unknown) => phone.turn('Configuration', 'Key', { name, fields: { Value } });

type LogRecord = Readonly<Record<string, unknown>>;

/** What the server has taken. */
const batches = () =>
  phone.server.world.entries.flatMap(({ kind, records }) =>
    kind === 'log' ? [records!.map(({ details }) => details as LogRecord)] : [],
  );

/** Maya's account id ends in 01. */
async function launchAsMaya() {
  const stores = await launch();
  await signInWithPassword(stores, 'maya@lorimo.test');
  const logStore = stores.app.get(DomainStoreTypes.Log);
  await Promise.all([logStore.whenInitialized, stores.app.get(DomainStoreTypes.Config).fetch()]);
  return { stores, logStore };
}

async function turn(change: { online?: boolean; foreground?: boolean }): Promise<void> {
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  simulatedDevice.change(change);
}

describe('who is written', () => {
  it.each([
    ['inside the sample', { LogServiceSampleRates: { AppHistory: 2 } }, true],
    ['outside it', { LogServiceSampleRates: { AppHistory: 1, MinigameMoves: 100 } }, false],
    ['by name', { LogServiceAllowListedPlids: [9101], LogServiceSampleRates: { AppHistory: 0 } }, true],
    ['for others only', { LogServiceAllowListedPlids: [9102, 91011], LogServiceSampleRates: {} }, false],
  ])('is decided by the configuration: %s', async (_who, configuration, isAllowed) => {
    for (const [key, value] of Object.entries(configuration)) await configure(key, value);
    const { logStore } = await launchAsMaya();
    const payload = vi.fn(() => 'built');
    logStore.logInfo(AppHistory, payload, true);
    expect(logStore.isLogAllowed(AppHistory)).toBe(isAllowed);
    expect(payload).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
  });

  it('can be decided by a developer, but nobody is written who is not signed in', async () => {
    await configure('LogServiceSampleRates', {});
    const { stores, logStore } = await launchAsMaya();
    const isAllowed = () => logStore.isLogAllowed(AppHistory);
    logStore.setDebugEnabled(AppHistory, true);
    logStore.setDebugEnabled(AppHistory, true);
    expect(isAllowed()).toBe(true);
    await stores.loginStore.attemptLogout();
    expect(isAllowed()).toBe(false);
    await signInWithPassword(stores, 'greta@lorimo.test');
    expect(isAllowed()).toBe(true);
    logStore.setDebugEnabled(AppHistory, false);
    expect(isAllowed()).toBe(false);
  });
});

describe('records', () => {
  beforeEach(() => configure('LogServiceSampleRates', { AppHistory: 100, MinigameMoves: 100 }));

  it('travel by fives, with their payload and where they come from', async () => {
    const { stores, logStore } = await launchAsMaya();
    logStore.logInfo(AppHistory, 'text');
    logStore.logDebug(MinigameMoves, { count: 3, level: 'error', model: 'mine' });
    logStore.logWarning(AppHistory, [1, 2]);
    logStore.logError(AppHistory, () => null);
    expect(batches()).toEqual([]);
    logStore.logInfo(AppHistory, 7);
    await vi.waitFor(() => expect(batches()).toHaveLength(1));
    const { coldLaunchAppId: appLoadId } = stores.app.get(DomainStoreTypes.Analytics);
    const origin = { appLoadId, appVersion: '5.12', model: 'Phone16,1' };
    const body = requests().findLast(({ title }) => title === 'POST log/v1/app/2103/levels')!.body;
    expect(body).toEqual({
      data: [
        { level: 'info', source: AppHistory, data: 'text', ...origin },
        { level: 'error', source: MinigameMoves, count: 3, ...origin },
        { level: 'warning', source: AppHistory, data: [1, 2], ...origin },
        { level: 'error', source: AppHistory, ...origin },
        { level: 'info', source: AppHistory, data: 7, ...origin },
      ],
    });
  });

  it('wait while the device is offline, then leave together; the background takes the rest', async () => {
    const { logStore } = await launchAsMaya();
    await turn({ online: false });
    for (let count = 0; count < 7; count++) logStore.logInfo(AppHistory, count, true);
    await turn({ online: true });
    await vi.waitFor(() => expect(batches()).toHaveLength(1));
    expect(batches()[0]).toHaveLength(7);
    logStore.logInfo(AppHistory, 'last');
    await turn({ foreground: false });
    await vi.waitFor(() => expect(batches()).toHaveLength(2));
  });

  it('of the last player never travel with the next one', async () => {
    const { stores, logStore } = await launchAsMaya();
    logStore.logInfo(AppHistory, 'maya');
    await stores.loginStore.attemptLogout();
    await signInWithPassword(stores, 'greta@lorimo.test');
    logStore.logInfo(AppHistory, 'greta', true);
    await vi.waitFor(() => expect(batches()).toMatchObject([[{ data: 'greta' }]]));
  });

  it('fail neither who writes nor who sends', async () => {
    const { stores, logStore } = await launchAsMaya();
    const error = vi.spyOn(stores.app.get(ServiceTypes.Logging), 'error').mockReturnValue();
    const fault = new Error('no payload');
    logStore.logInfo(AppHistory, () => {
      throw fault;
    });
    expect(error).toHaveBeenCalledExactlyOnceWith('LogStore log', fault);
    disturb({ route: 'POST log/v1/app/:appId/levels', status: 503 });
    const hasLost = (body: unknown) => JSON.stringify(body).includes('lost');
    logStore.logInfo(AppHistory, 'lost', true);
    await vi.waitFor(() => expect(error).toHaveBeenLastCalledWith('LogService log', expect.anything()));
    await quiet();
    expect(batches()).toEqual([]);
    const tries = requests().filter(({ title, body }) => title.startsWith('POST log/') && hasLost(body));
    expect(tries).toHaveLength(1);
  });
});

it('tells the server of its own errors, once, without a player and without secrets', async () => {
  const { app } = await launch();
  await quiet();
  disturb({ route: 'GET hubix/jumps/config', status: 500, times: 1 });
  const pyxoService = app.get(ServiceTypes.Pyxo);
  await pyxoService.get({ service: 'hubix', method: 'jumps/config', params: { plaintext: 1 } }).catch(() => {});
  await vi.waitFor(() => expect(batches()).toHaveLength(1));
  expect(batches()[0]).toMatchObject([
    { message: 'PyxoService GET hubix/jumps/config 500', error: { status: 500, path: 'hubix/jumps/config' } },
  ]);
});
