// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { ErrorBoundary } from './ErrorBoundary';
import { PageBoundary } from './PageBoundary';

const error = new Error('odd');
/**
 * Read at each draw. Setting it to false mends the part, but shows nothing until something draws
 * it anew.
 */
let isBroken = true;
const Fragile = () => {
  if (isBroken) throw error;
  return <Text>Your turn</Text>;
};

const log = { error: vi.fn() };
/**
 * beforeEach does not clear these two. The counts of one in the second test hold because the first
 * test draws no BrokenPage, whose mount effect calls both.
 */
const endColdLaunch = vi.fn();
const setHomeReady = vi.fn();
DependencyContainer.override(ServiceTypes.Logging, log)
  .override(DomainStoreTypes.AppLifeCycle, { endColdLaunch })
  .override(ServiceTypes.Navigation, { setHomeReady });
/**
 * ErrorMark looks the store up when it draws, so this has to run before render.
 */
const withDebugMenu = (supportsDebugMenu: boolean) => {
  const store = { supportsDebugMenu, showDebugMenu: vi.fn(), sendBlobToStorageService() {} };
  DependencyContainer.override(DomainStoreTypes.Debug, store);
  return store;
};

beforeEach(() => {
  isBroken = true;
  log.error.mockClear();
  // React also writes caught errors to the console.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  withDebugMenu(false);
});
afterEach(cleanup);

it('leaves out what failed, for good, and tells developers alone', () => {
  const { showDebugMenu } = withDebugMenu(true);
  const onError = vi.fn();
  const page = () => (
    <>
      <ErrorBoundary name="Games" onError={onError}>
        <Fragile />
      </ErrorBoundary>
      <Text>Ana</Text>
    </>
  );
  const { rerender } = render(page());
  expect(log.error.mock.calls).toEqual([['Games.ErrorBoundary caught error', error]]);
  expect(onError.mock.calls).toEqual([[error]]);

  isBroken = false;
  // New props leave hasError as it was; only tryAgain clears it, so the mended part stays out.
  rerender(page());
  expect(screen.queryByText('Your turn')).toBeNull();
  expect(screen.getByText('Ana')).toBeTruthy();
  fireEvent.click(screen.getByText('Error Occurred'));
  expect(showDebugMenu).toHaveBeenCalledOnce();
});

it('says what has happened to a page, and draws it anew where the player wants it', async () => {
  render(
    <PageBoundary name="Games">
      <Fragile />
    </PageBoundary>,
  );
  // BrokenPage comes through a dynamic import, so its button has to be awaited.
  const again = await screen.findByRole('button', { name: 'Try again' });
  expect(screen.getByText('Something slipped off the board')).toBeTruthy();
  // Else the launch would last for ever, behind the native part's picture.
  expect([endColdLaunch, setHomeReady].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(screen.queryByText('Error Occurred')).toBeNull();

  isBroken = false;
  // The press runs tryAgain, which mounts Fragile anew. Were isBroken still true, it would throw
  // again and bring BrokenPage back.
  fireEvent.click(again);
  expect(await screen.findByText('Your turn')).toBeTruthy();
});
