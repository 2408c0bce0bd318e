// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '../stack/DialogHost';
import { DialogUIStore } from '../stack/DialogUIStore';
import { ErrorDialog, type ErrorDialogProps } from './ErrorDialog';

/**
 * These mocks and `props.onPress` live as long as the module, so their calls are cleared before
 * each test.
 */
const report = vi.fn();
const count = vi.fn();
/**
 * Read through a closure whenever the dialog asks for the switch, so each test sets it before
 * showing the dialog.
 */
let isDetailed: boolean;
let store: DialogUIStore;

/**
 * The status should reach the details page; the header stands for data that must reach neither the
 * page nor the log.
 */
const failure = Object.assign(new Error(), {
  response: { status: 409, headers: { Authorization: 'Bearer s3cret' } },
});
const props: ErrorDialogProps = {
  title: 'The club is closed',
  errorObject: failure,
  debugMessage: 'Error leaving current guild',
  loggingTag: 'GuildsUIStore leave',
  onPress: vi.fn(),
  taxonomyCount: { kingdom: 'guilds' },
};

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const text = () => document.body.textContent;

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  const reporter = { report, leaveBreadcrumb() {}, setUser() {} };
  store = new DialogUIStore();
  // The logging service is real and just its reporter is fake, so the test sees what would
  // actually be sent.
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService(reporter as never))
    .override(ScreenStoreTypes.Dialog, store)
    .override(DomainStoreTypes.Analytics, { count })
    .override(DomainStoreTypes.Config, { getBoolean: () => isDetailed })
    .override(DomainStoreTypes.Debug, { supportsDebugMenu: true });
  render(<DialogHost />);
  return () => vi.useRealTimers();
});

it('tells players only that something failed', async () => {
  isDetailed = false;
  const controller = store.show(() => <ErrorDialog {...props} />);
  await pass(200);
  expect(text()).toContain('Oops!');
  expect(text()).not.toContain('The club is closed');
  // The developer's words show here because the debug menu is supported, even though detailed mode
  // is off.
  expect(text()).toContain('Error leaving current guild');
  fireEvent.click(screen.getByText('OK'));
  // Outside detailed mode the caller's own dialog properties are dropped, its press handler among
  // them.
  expect(props.onPress).not.toHaveBeenCalled();
  expect(controller.isAnimatingOut).toBe(true);
  expect(report).not.toHaveBeenCalled();
  // The props gave the kingdom alone; the other two fields are added by the tracking.
  expect(count).toHaveBeenCalledWith({ kingdom: 'guilds', counter: 'flows', phylum: 'error_dialog' });
});

it('says so where there is no network, until there is one', async () => {
  isDetailed = false;
  // Observable, because the dialog must notice by itself that the network is back.
  const connectivity = observable({ isOnline: false });
  DependencyContainer.override(DomainStoreTypes.Connectivity, connectivity as never);
  const controller = store.show(() => <ErrorDialog {...props} />);
  await pass(200);
  expect(text()).toContain('You’re offline');
  await act(async () => runInAction(() => (connectivity.isOnline = true)));
  // The offline choice is made once at mount, so the text does not change to the general error
  // while the dialog leaves.
  expect(text()).not.toContain('Oops!');
  await pass(200);
  expect(controller.isDismissed).toBe(true);
});

it('gives developers the details, in the log and on a page that outlives the dialog, without credentials', async () => {
  isDetailed = true;
  const controller = store.show(() => <ErrorDialog {...props} />);
  await pass(200);
  expect(text()).toContain('The club is closed');
  fireEvent.click(screen.getByText('View More Details'));
  await pass(200);
  expect(controller.isDismissed).toBe(true);
  expect(text()).toContain('Status Code: 409');
  // The error's own `response` is not used here: this fact comes from the separate `response`
  // prop, which was not given.
  expect(text()).toContain('Response JSON: No response object available');

  expect(report).toHaveBeenCalledTimes(1);
  expect(report.mock.calls[0]![0]).toMatchObject({
    name: 'GuildsUIStore leave',
    message: expect.stringContaining('Debug message: Error leaving current guild'),
  });
  expect(text() + JSON.stringify(report.mock.calls)).not.toContain('s3cret');
  // `getByRole` fails on more than one match, so this also shows that the X is the one button
  // left.
  fireEvent.click(screen.getByRole('button'));
  await pass(200);
  expect(store.isShowingDialog).toBe(false);
});
