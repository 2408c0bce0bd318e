import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { launch, phone, quiet, requests } from '../../../tools/test/player';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

type Metric = { readonly reqUri: string };

const batches = () =>
  requests().flatMap(({ title, body }) =>
    title.endsWith('/metrics') ? [(body as { data: readonly Metric[] }).data] : [],
  );

async function launchQuietly(...how: Parameters<typeof launch>) {
  const { app } = await launch(...how);
  const performanceStore = app.get(DomainStoreTypes.Performance);
  await performanceStore.whenInitialized;
  const flush = () => app.get(ServiceTypes.EventEmitter).emit(AppLifeCycleEvent.Background);
  const ask = async (times: number) => {
    for (let count = 0; count < times; count++)
      await app.get(ServiceTypes.Pyxo).get({ service: 'hubix', method: 'jumps/config', params: { plaintext: 1 } });
  };
  await vi.waitFor(() => expect(app.get(DomainStoreTypes.Config).updatedFromServer).toBe(true));
  flush();
  await quiet();
  phone.server.world.entries.length = 0;
  return { app, performanceStore, ask, flush };
}

describe('the network’s times', () => {
  it('travel by tens, and with the app into the background', async () => {
    const { ask, flush } = await launchQuietly();
    await ask(13);
    await vi.waitFor(() => expect(batches()).toHaveLength(1));
    flush();
    flush();
    await vi.waitFor(() => expect(batches()).toHaveLength(2));
    expect(batches().map(metrics => metrics.length)).toEqual([10, 3]);
    expect(batches()[0]![0]).toEqual({
      appVersion: '5.12',
      connType: 'wifi',
      deviceModel: 'Phone16,1',
      metric: 'network_perf',
      reqHost: expect.stringMatching(/^127.0.0.1/),
      reqMethod: 'get',
      reqProtocol: 'https',
      reqSendTime: expect.stringMatching(/^\d+$/),
      reqUri: 'hubix/jumps/config',
      resStatus: 200,
    });
  });

  it('are forgotten with the player whose id they name', async () => {
    const { app, ask, flush } = await launchQuietly();
    await ask(2);
    await app.get(ServiceTypes.LocalStorage).switchPlayer(null);
    flush();
    await quiet();
    expect(batches()).toEqual([]);
  });

  it('are taken only while the player’s group is asked for them', async () => {
    const { app, ask, flush } = await launchQuietly();
    const { runInAction } = await import('mobx');
    const { optimization } = app.get(DomainStoreTypes.Performance);
    const setEnabled = (enabled: boolean) => runInAction(() => optimization.updateVariables({ enabled }));
    await ask(2);
    setEnabled(false);
    await ask(5);
    flush();
    await vi.waitFor(() => expect(batches()).toHaveLength(1));
    setEnabled(true);
    await ask(1);
    flush();
    await vi.waitFor(() => expect(batches()).toHaveLength(2));
    expect(batches().map(metrics => metrics.length)).toEqual([2, 1]);
  });
});

describe('the launch', () => {
  it('is timed once', async () => {
    const captureEndColdBootTime = vi.fn().mockResolvedValueOnce(1.5).mockResolvedValue(99);
    const { performanceStore } = await launchQuietly(native =>
      Object.assign(native, { RNPerformanceBridge: { captureEndColdBootTime } }),
    );
    await Promise.all([performanceStore.captureEndColdBootTime(), performanceStore.captureEndColdBootTime()]);
    expect(performanceStore.coldLaunchTimeInSeconds).toBe(1.5);
    expect(captureEndColdBootTime).toHaveBeenCalledOnce();
  });

  it('is timed by the script where the native part does not', async () => {
    const { performanceStore } = await launchQuietly(native => {
      delete native.RNPerformanceBridge;
      Object.assign(native, { RNCordaviDeviceInfo: { appStartTime: Date.now() - 3000 } });
    });
    await performanceStore.captureEndColdBootTime();
    expect(performanceStore.coldLaunchTimeInSeconds).toBeGreaterThanOrEqual(3);
    expect(performanceStore.coldLaunchTimeInSeconds).toBeLessThan(10);
  });

  it('goes untimed where the native part fails', async () => {
    const { performanceStore } = await launchQuietly(native =>
      Object.assign(native, { RNPerformanceBridge: { captureEndColdBootTime: () => Promise.reject(new Error('no')) } }),
    );
    await performanceStore.captureEndColdBootTime();
    expect(performanceStore.coldLaunchTimeInSeconds).toBeUndefined();
  });
});

describe('memory', () => {
  const measure = { getProcessMemoryUsage: async () => 210, getJavaHeapMemoryUsage: async () => 42 };
  const launchOn = (platform: string) =>
    launchQuietly(native => {
      Object.assign(native.RNBuildConfig!, { platform });
      Object.assign(native.RNAppBridge!, measure);
    });

  it('is followed while somebody watches, on Android the runtime’s heap too', async () => {
    const { performanceStore } = await launchOn('android');
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    try {
      const { processMemoryLedger, javaHeapMemoryLedger } = performanceStore;
      processMemoryLedger.setMemoryPollingEnabled(true);
      javaHeapMemoryLedger!.setMemoryPollingEnabled(true);
      await vi.advanceTimersByTimeAsync(2000);
      processMemoryLedger.setMemoryPollingEnabled(false);
      await vi.advanceTimersByTimeAsync(100_000);
      expect(processMemoryLedger.memoryUsageLedger).toEqual([{ memoryUsage: 210 }, { memoryUsage: 210 }]);
      expect(javaHeapMemoryLedger!.memoryUsageLedger).toEqual(Array(60).fill({ memoryUsage: 42 }));
    } finally {
      vi.useRealTimers();
    }
  });

  it('has no such heap elsewhere', async () => {
    const { performanceStore } = await launchOn('ios');
    const { getJavaHeapMemoryUsageMB } = await import('./memoryUsage');
    expect([performanceStore.javaHeapMemoryLedger, await getJavaHeapMemoryUsageMB()]).toEqual([undefined, 0]);
  });
});

it('reports a web view that has crashed, on Android', async () => {
  const { app } = await launchQuietly(native => Object.assign(native.RNBuildConfig!, { platform: 'android' }));
  const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
  const { sendEvent } = await import('@simulator/native/sendEvent');
  sendEvent('onRenderProcessGoneEvent', true);
  const message = 'WebView onRenderProcessGone, didCrash - true';
  expect(error).toHaveBeenCalledExactlyOnceWith('PerformanceMetricsStore', message);
});
