// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { observer } from 'mobx-react-lite';
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer } from '@/core/container';
import type { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { HeldRoomStore, kHeldRoomStore, useHeldRoom } from './HeldRoomStore';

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

it('draws again only what has waited in vain', async () => {
  vi.useFakeTimers();
  const lifeCycle = { whenColdLaunched: Promise.resolve() } as AppLifeCycleStore;
  const store = new HeldRoomStore({ hydrate: async () => true } as unknown as LocalStorageService, lifeCycle);
  DependencyContainer.override(kHeldRoomStore, store);
  store.note('drawer', 34);
  await store.whenInitialized;
  const drawn: string[] = [];
  const Place = observer(({ name, height }: { name: string; height: number }) => {
    drawn.push(`${name} ${useHeldRoom(name, height)}`);
    return null;
  });
  for (const [name, height] of Object.entries({ banner: 55, drawer: 0, card: 0 }))
    render(createElement(Place, { name, height }));
  expect(drawn.splice(0)).toEqual(['banner 55', 'drawer 34', 'card 0']);

  await act(() => vi.runAllTimersAsync());
  expect(drawn).toEqual(['drawer 0']);
  expect([...store.heights]).toEqual([['banner', 55]]);
});
