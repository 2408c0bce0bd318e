// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { UserModel } from '@/features/players';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { CreateGameDialog } from './CreateGameDialog';

const callback = vi.fn();
const count = vi.fn();
const player = new UserModel();
let dialogUIStore: DialogUIStore;

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  player.enabledLocales = ['en', 'it'];
  dialogUIStore = new DialogUIStore();
  const experiment = { getVariable: (name: string) => name === 'new_dialog' };
  DependencyContainer.override(ServiceTypes.Logging, { leaveBreadcrumb() {} } as never)
    .override(ServiceTypes.Navigation, {
      dismissAllSecondaryScreensAndDialogs: () => dialogUIStore.dismissAll(),
    } as never)
    .override(ScreenStoreTypes.Dialog, dialogUIStore)
    .override(DomainStoreTypes.Analytics, { count } as never)
    .override(DomainStoreTypes.Config, { getString: () => '', getBoolean: () => false } as never)
    .override(DomainStoreTypes.Optimization, { getOptimization: () => experiment } as never)
    .override(DomainStoreTypes.Presence, { isOnline: () => false } as never)
    .override(DomainStoreTypes.User, { loggedInUser: player } as never);
  render(<DialogHost />);
  return () => vi.useRealTimers();
});

async function open(locales: readonly LocaleCode[]): Promise<void> {
  const props = { locales, callback, createType: GameCreateType.CreateGameSmartMatchButton };
  dialogUIStore.show(() => <CreateGameDialog {...props} defaultLocale="en" />);
  await pass(1000);
}

async function press(name: string): Promise<void> {
  fireEvent.click(screen.getByText(name));
  await pass(100);
}

it('answers once with the language of the chosen kind of game, and each kind keeps its own', async () => {
  await open(['it', 'en']);
  await press('Italian');
  await press('Fast');
  expect(screen.queryByText('Italian')).toBeNull();
  await press('Classic');
  expect(screen.getByRole('radio', { name: /Italian/ }).getAttribute('aria-checked')).toBe('true');
  await press('Start game');
  await pass(1000);
  expect(callback.mock.calls).toEqual([[{ gameType: 'Classic', locale: 'it' }]]);
});

it('answers with nothing when the player closes it or is led elsewhere', async () => {
  await open(['en']);
  void dialogUIStore.dismissAll();
  await pass(1000);
  expect(callback.mock.calls).toEqual([[null]]);
  await open(['en']);
  fireEvent.click(screen.getByLabelText('Close'));
  await pass(1000);
  expect(callback.mock.calls).toEqual([[null], [null]]);
  expect(count).toHaveBeenLastCalledWith(expect.objectContaining({ family: 'false', attribute: 'undefined' }));
});

it('answers with the choice on tablets, where it goes with all other dialogs', async () => {
  vi.spyOn(DeviceInfoService, 'usesTabletUI').mockReturnValue(true);
  await open(['en']);
  await press('Start game');
  await pass(1000);
  expect(callback.mock.calls).toEqual([[{ gameType: 'Classic', locale: 'en' }]]);
});

it('offers fast games only to who plays in English', async () => {
  player.enabledLocales = ['it'];
  await open(['it', 'en']);
  expect(screen.queryByText('Fast')).toBeNull();
});
