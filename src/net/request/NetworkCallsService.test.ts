import { afterEach, expect, it, vi } from 'vitest';
import { AppInfoService } from '@/core/build/AppInfoService';
import { NetworkCallsService } from './NetworkCallsService';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('counts by service, verb, key and minute', () => {
  vi.useFakeTimers({ now: 0 });
  const networkCalls = new NetworkCallsService();
  const call = (verb: 'GET' | 'POST', minute: number) => {
    vi.setSystemTime(minute * 60_000 + 5000);
    networkCalls.registerServiceNetworkCall('', verb, `${verb} issuetoken`);
  };
  call('GET', 0);
  call('GET', 0);
  call('GET', 1);
  const details = networkCalls.getServiceDetails('')!;
  expect([details.countPerMin, details.countPerMinLedger]).toEqual([1.5, [2, 1]]);
  call('POST', 7);
  expect(details.totalCallCount).toBe(4);
  expect(Object.fromEntries(details.methodCallCounts)).toEqual({ GET: 3, POST: 1 });
  expect([...details.endPointCounts.keys()]).toEqual(['GET issuetoken', 'POST issuetoken']);
  expect(details.countPerMinLedger).toEqual([0, 0, 0, 0, 1]);
  expect(networkCalls.getServiceNames()).toEqual(['']);
});

it('counts nothing in a store build', () => {
  vi.spyOn(AppInfoService, 'buildType').mockReturnValue('release');
  const networkCalls = new NetworkCallsService();
  networkCalls.registerServiceNetworkCall('hubix', 'GET', 'GET hubix/games');
  expect(networkCalls.getServiceNames()).toEqual([]);
  expect(networkCalls.getServiceDetails('hubix')).toBeNull();
});
