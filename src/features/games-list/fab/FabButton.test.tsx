// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { FabButton } from './FabButton';

// jsdom does no layout and would report 0 for both. They are writable so that turnSideways can
// assign new values.
Object.defineProperties(document.documentElement, {
  clientWidth: { value: 800, writable: true },
  clientHeight: { value: 1000, writable: true },
});
const tablet = observable({ isPortrait: true });
/**
 * The window's size and the tablet's orientation change within one act, so that both have been
 * drawn before a test measures again.
 */
const turnSideways = () =>
  act(async () => {
    Object.assign(document.documentElement, { clientWidth: 1000, clientHeight: 800 });
    window.dispatchEvent(new Event('resize'));
    runInAction(() => (tablet.isPortrait = false));
  });

/**
 * A plain object, not an observable: changing it draws nothing again, so the limit has to be read
 * at the moment the event arrives.
 */
const game = { isAtMaxGames: false };
const count = vi.fn();
const bus = new EventEmitterService({ info: () => {} } as never);
DependencyContainer.override(ScreenStoreTypes.Tablet, tablet)
  .override(DomainStoreTypes.Game, game)
  .override(DomainStoreTypes.Analytics, { count })
  .override(ServiceTypes.EventEmitter, bus);

/**
 * The pressable fills the pill, and it is the box around it that carries the width.
 */
const width = () => getComputedStyle(screen.getByRole('button', { name: 'Play' }).parentElement!).width;

// Upright, 800 less a margin of 40 gives 760. Turned, 1000 - 40 = 960, and the column's 375 leaves
// 585.
it('fits beside the column of a tablet that is turned', async () => {
  vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(true);
  render(<FabButton isOpen buttonText="Play" />);
  expect(width()).toBe('760px');
  await turnSideways();
  expect(width()).toBe('585px');
});

// The count stands for the replay: the first call comes at the limit and adds nothing, the second
// comes below it and adds one.
it('calls for attention only as long as the player may begin another game', () => {
  render(<FabButton buttonText="Play" replayEvent="Call" />);
  game.isAtMaxGames = true;
  bus.emit('Call');
  expect(count).not.toHaveBeenCalled();
  game.isAtMaxGames = false;
  bus.emit('Call');
  expect(count).toHaveBeenCalledOnce();
});
