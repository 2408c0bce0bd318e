// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuList } from '../menu/DebugMenuList';
import { DebugMenuSectionStorage } from './DebugMenuSectionStorage';

DependencyContainer.override(ServiceTypes.Logging, new LoggingService()).override(
  ServiceTypes.EventEmitter,
  new EventEmitterService(),
);
const navigate = vi.fn();

/** The section over a storage that holds these texts. */
async function open(texts: Record<string, string | null>) {
  const stores = {
    debugStore: {},
    localStorageService: { getTexts: async () => texts },
    navigationService: { navigate },
    remoteStorageStore: { clientData: { cas: null } },
    userStore: { loggedInUser: null },
  };
  const section = DebugMenuSectionStorage.createSection(stores as unknown as DebugMenuStores);
  await Promise.resolve();
  render(<DebugMenuList data={[section]} />);
  fireEvent.click(screen.getByText('STORAGE'));
  fireEvent.click(screen.getByText('TOTAL STORAGE'));
}

it('writes lengths with a unit', () => {
  const lengths = [0, 1023, 1024, 1048575, 1048576];
  expect(lengths.map(length => DebugMenuSectionStorage.getDisplayLength(length))).toEqual([
    '',
    '1023 B',
    '1.00 KB',
    '1024.00 KB',
    '1.00 MB',
  ]);
});

it('shows the largest blob first, without secrets and whatever is in it', async () => {
  const LoginStore = JSON.stringify({ authToken: 's3cret', userId: 7, more: 'x'.repeat(5000) });
  await open({ Broken: '{"half', Empty: null, LoginStore });
  const headers = screen.getAllByRole('button', { expanded: false }).map(({ textContent }) => textContent);
  expect(headers).toEqual(['LOGINSTORE4.92 KB', 'BROKEN6 B', 'EMPTY']);
  for (const name of ['LOGINSTORE', 'BROKEN', 'EMPTY']) fireEvent.click(screen.getByText(name));
  const text = document.body.textContent;
  for (const shown of ['"userId": 7', '{"half', 'null']) expect(text).toContain(shown);
  expect(text).not.toContain('s3cret');
});

it('shows of the keychain only what is in it', async () => {
  const value = JSON.stringify({ pin: 4711, words: ['s3cret'], isFresh: true });
  Object.assign(NativeModules.RNAppBridge as object, {
    getAllKeychainData: async () => [
      JSON.stringify({ key: 'LoginStore', value }),
      JSON.stringify({ key: 'Id', value: 's3cret' }),
    ],
  });
  await open({});
  fireEvent.click(screen.getByText('iOS Keychain'));
  await vi.waitFor(() => expect(navigate).toHaveBeenCalled());
  const { params } = navigate.mock.calls[0]![0] as { params: { displayString: string } };
  expect(params.displayString).toMatch(/LoginStore\n[^]*pin[^]*words[^]*"isFresh": true[^]*\n\nId\n/);
  expect(params.displayString).not.toMatch(/4711|s3cret/);
});
