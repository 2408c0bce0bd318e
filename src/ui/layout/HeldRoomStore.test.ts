import { expect, it, vi } from 'vitest';
import type { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { HeldRoomStore } from './HeldRoomStore';

it('holds the room of what stood there until the launch is long over, and then forgets what has not come', async () => {
  vi.useFakeTimers();
  const storage = {
    hydrate: async (_: string, store: HeldRoomStore) => {
      store.note('banner', 55);
      store.note('drawer', 34);
      return true;
    },
  } as unknown as LocalStorageService;
  const lifeCycle = { whenColdLaunched: Promise.resolve() } as AppLifeCycleStore;
  const store = new HeldRoomStore(storage, lifeCycle);
  await store.whenInitialized;

  // Neither has come yet, and the banner is a little higher today.
  store.note('banner', 0);
  store.note('drawer', 0);
  expect([store.heldHeight('banner'), store.heldHeight('drawer'), store.heldHeight('card')]).toEqual([55, 34, 0]);
  store.note('banner', 60);

  await vi.runAllTimersAsync();
  expect([store.isHolding, store.heldHeight('drawer')]).toEqual([false, 0]);
  store.note('drawer', 0);
  expect([...store.heights]).toEqual([['banner', 60]]);
});
