// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import type { ContentSurfacingController } from '../stack/ContentSurfacingController';
import { DialogHost } from '../stack/DialogHost';
import { DialogUIStore } from '../stack/DialogUIStore';
import { StandardDialog, type StandardDialogProps } from './StandardDialog';
import { StandardDialogWithBackgroundImage } from './StandardDialogWithBackgroundImage';

const closeButton = 'Close';
const report = vi.fn();
let store: DialogUIStore;

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const pressBack = () => act(() => void fireEvent.keyDown(document, { key: 'Escape' }));
const show = async (dialog: ReactElement): Promise<ContentSurfacingController> => {
  const controller = store.show(() => dialog);
  await pass(300);
  return controller;
};

beforeEach(() => {
  vi.useFakeTimers();
  report.mockClear();
  const reporter = { report, leaveBreadcrumb() {}, setUser() {} };
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService(reporter as never));
  store = new DialogUIStore();
  DependencyContainer.override(ScreenStoreTypes.Dialog, store);
  render(<DialogHost />);
  return () => vi.useRealTimers();
});

it('runs a button once for a double tap, does not wait for its handler, and closes', async () => {
  let finish = () => {};
  const onPress = vi.fn(() => new Promise<void>(resolve => (finish = resolve)));
  const controller = await show(<StandardDialog title="Again?" buttonText="Yes" onPress={onPress} />);
  fireEvent.click(screen.getByText('Yes'));
  fireEvent.click(screen.getByText('Yes'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(controller.isAnimatingOut).toBe(true);
  await pass(200);
  expect(controller.isDismissed).toBe(true);
  finish();
});

it('draws on a button what its owner wants there', async () => {
  const buttonProps = { disabled: true, drawFace: () => <div role="progressbar" /> };
  await show(<StandardDialog title="Save?" buttonText="Yes" buttonProps={buttonProps} />);
  expect(screen.getByRole('button', { name: /^$/ }).contains(screen.getByRole('progressbar'))).toBe(true);
  expect(screen.queryByText('Yes')).toBeNull();
});

it('stays open when a handler throws, and files the failure', async () => {
  const failure = new Error('no coins');
  const onPress = () => {
    throw failure;
  };
  const controller = await show(<StandardDialog title="Buy?" buttonText="Buy" onPress={onPress} />);
  fireEvent.click(screen.getByText('Buy'));
  expect(controller.isActive).toBe(true);
  expect(report).toHaveBeenCalledWith(expect.objectContaining({ message: 'Error: no coins' }));
});

it('keeps the result that a handler has set', async () => {
  let controller: ContentSurfacingController;
  const decline = () => controller.dismiss('declined');
  controller = await show(<StandardDialog title="Join?" onClosePress={decline} />);
  fireEvent.click(screen.getByLabelText(closeButton));
  expect(controller.result).toBe('declined');
});

it.each<[string, StandardDialogProps, string[]]>([
  ['a title alone', {}, [closeButton]],
  ['handlers without texts', { onPress() {}, onPressSecondary() {} }, ['OK', 'Cancel', closeButton]],
  ['an empty text', { buttonText: '' }, [closeButton]],
  ['only one way on', { buttonText: 'Go', forceFlow: true }, ['Go']],
])('shows the buttons that it was given: %s', async (_, props, expected) => {
  await show(<StandardDialog title="?" {...props} />);
  const names = screen.getAllByRole('button').map(button => button.textContent || button.getAttribute('aria-label'));
  expect(names).toEqual(expected);
});

it('lets the back button reach the top dialog only, and none that must be answered', async () => {
  const lower = await show(<StandardDialog title="lower" />);
  const closed = vi.fn();
  const upper = await show(<StandardDialog title="upper" onClosePress={closed} />);
  pressBack();
  pressBack();
  expect(closed).toHaveBeenCalledTimes(1);
  expect([lower.isActive, upper.isAnimatingOut]).toEqual([true, true]);
  await pass(200);
  const forced = await show(<StandardDialog title="forced" forceFlow />);
  pressBack();
  expect([lower.isActive, forced.isActive]).toEqual([true, true]);
});

it('is not closed before anybody can have seen it', async () => {
  const controller = store.show(() => <StandardDialog title="new" />);
  await pass(299);
  pressBack();
  expect(controller.isActive).toBe(true);
  await pass(1);
  pressBack();
  expect(controller.isAnimatingOut).toBe(true);
});

it('shows its content without a picture that never comes', async () => {
  await show(<StandardDialogWithBackgroundImage title="Welcome" backgroundImage={{ uri: 'https://never' }} />);
  expect(screen.queryByText('Welcome')).toBeNull();
  await pass(3000);
  expect(screen.getByText('Welcome')).toBeTruthy();
});
