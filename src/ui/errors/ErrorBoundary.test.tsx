// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ErrorBoundary } from './ErrorBoundary';

const error = new Error('odd');
const Broken = (): never => {
  throw error;
};

const log = { error: vi.fn() };
DependencyContainer.override(ServiceTypes.Logging, log);
const withDebugMenu = (supportsDebugMenu: boolean) => {
  const store = { supportsDebugMenu, showDebugMenu: vi.fn(), sendBlobToStorageService() {} };
  DependencyContainer.override(DomainStoreTypes.Debug, store);
  return store;
};

afterEach(cleanup);

it('replaces the part that failed, for good, and leaves its neighbour', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { showDebugMenu } = withDebugMenu(true);
  const onError = vi.fn();
  const page = (first: React.ReactNode) => (
    <>
      <ErrorBoundary name="Games" onError={onError}>
        {first}
      </ErrorBoundary>
      <ErrorBoundary name="Friends">
        <Text>Ana</Text>
      </ErrorBoundary>
    </>
  );
  const { rerender } = render(page(<Text>Your turn</Text>));
  expect(screen.getByText('Your turn')).toBeTruthy();
  expect(log.error).not.toHaveBeenCalled();

  rerender(page(<Broken />));
  expect(log.error.mock.calls).toEqual([['Games.ErrorBoundary caught error', error]]);
  expect(onError.mock.calls).toEqual([[error]]);
  rerender(page(<Text>Your turn</Text>));
  expect(screen.queryByText('Your turn')).toBeNull();
  expect(screen.getByText('Ana')).toBeTruthy();

  fireEvent.click(screen.getByText('Error Occurred'));
  expect(showDebugMenu).toHaveBeenCalledOnce();
});

it('marks nothing for players', () => {
  withDebugMenu(false);
  render(
    <ErrorBoundary name="Games">
      <Broken />
    </ErrorBoundary>,
  );
  expect(screen.queryByText('Error Occurred')).toBeNull();
  expect(screen.getByText(loc('loading_page_default_message'))).toBeTruthy();
});
