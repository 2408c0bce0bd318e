import { beforeEach, expect, it, vi } from 'vitest';
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { AfterTurnCellType } from '../models/AfterTurnCellType';
import { RecommendationsTrackingUIStore } from './RecommendationsTrackingUIStore';

const { Motd, PickMyMatch, PlaySomeoneNew, YourMove } = AfterTurnCellType;
const count = vi.fn<AnalyticsStore['count']>();

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 12) });
  // The device's clock is a day ahead.
  TimeUtils.serverDateReceived(new Date(2026, 2, 9, 12));
  count.mockReset();
});

const cells = (cellType: AfterTurnCellType, ...plids: readonly number[]) =>
  plids.map(plid => ({
    cellType,
    buttonText: '',
    title: '',
    user: { plid, hubixId: plid, isOnline: false, showStreaks: false },
  }));

it('counts once a day and place who was recommended again, and the match of the day', async () => {
  DependencyContainer.override(DomainStoreTypes.Analytics, { count });
  const store = new RecommendationsTrackingUIStore({
    hydrate: async () => true,
  } as unknown as LocalStorageService);
  store.trackAtuxSurfacing([...cells(PlaySomeoneNew, 1, 2, 3), ...cells(YourMove, 7), ...cells(PickMyMatch, 1)]);
  await store.whenInitialized;
  await Promise.resolve();
  expect(count).not.toHaveBeenCalled();
  store.trackAtuxSurfacing(cells(PlaySomeoneNew, 1));
  vi.advanceTimersByTime(kDayInMillis);
  store.trackAtuxSurfacing([...cells(PlaySomeoneNew, 2, 3, 4, 5), ...cells(Motd, 8), ...cells(PickMyMatch, 9)]);
  const common = { counter: 'session_stats', kingdom: 'recommendations' };
  expect(count.mock.calls).toEqual([
    [{ ...common, phylum: 'motd_atux', class: 'view', genus: '8' }],
    [{ ...common, phylum: 'discover_atux', class: 'duplicate_found', family: '4', genus: '2', value: 3 }],
  ]);
});
