// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { FloatingButton, standInForPlus } from '../slots';
import { hasPlus, HomeFloatingButton } from './HomeFloatingButton';

const event = observable({ isShown: undefined as boolean | undefined });
const room = observable({ isHolding: true, held: 0 });
const menu = observable({ isMenuOpen: false });
DependencyContainer.override(DomainStoreTypes.Connectivity, { isOnline: true })
  .override(ScreenStoreTypes.Fab, menu)
  .override(kHeldRoomStore, { note: () => {}, heldHeight: () => (room.isHolding ? room.held : 0) } as never);

const Plus = () => <Text>Plus</Text>;
const EventButton = () => <Text>Event</Text>;
FloatingButton.register(async () => ({ default: Plus }));
standInForPlus.register({ isShown: () => event.isShown, Button: EventButton });

const change = (make: () => void) => act(async () => runInAction(make));
const shown = () => screen.queryByText(/Plus|Event/)?.textContent;

it('gives the place of the plus to an event, and back', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // It stood there at the last launch: the plus does not come first.
  room.held = 60;
  const { container } = await act(async () => render(<HomeFloatingButton />));
  const takesPresses = () => getComputedStyle(container.firstElementChild!.firstElementChild!).pointerEvents !== 'none';
  expect([shown(), hasPlus()]).toEqual([undefined, false]);
  await change(() => (event.isShown = true));
  expect([shown(), hasPlus()]).toEqual(['Event', false]);
  // The launch is not over yet, but the event is.
  await change(() => (event.isShown = false));
  expect([shown(), hasPlus()]).toEqual(['Plus', true]);
  // A menu that is open stays.
  await change(() => (menu.isMenuOpen = true));
  await change(() => (event.isShown = true));
  expect(shown()).toBe('Plus');
  await change(() => (menu.isMenuOpen = false));
  // A finger that was on its way to the plus does not open the event.
  expect([shown(), takesPresses()]).toEqual(['Event', false]);
  await act(async () => void vi.advanceTimersByTime(500));
  expect(takesPresses()).toBe(true);
});
