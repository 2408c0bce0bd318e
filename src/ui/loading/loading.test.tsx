// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ContentSurfacingController, SurfacingStatus } from '../dialog/stack/ContentSurfacingController';
import { DialogContext } from '../dialog/stack/DialogContext';
import { QaAutomationLabels } from '../dialog/standard/QaAutomationLabels';
import { hasLeft } from './hasLeft';
import { LoadingPage } from './LoadingPage';
import { LoadingPageDialog } from './LoadingPageDialog';
import { ScreenWithLoadingSpinner, type ScreenWithLoadingSpinnerProps } from './ScreenWithLoadingSpinner';

const network = observable({ isOnline: true });
const updateConnectivity = vi.fn();
const connectivityStore = {
  get isOnline() {
    return network.isOnline;
  },
  updateConnectivity,
};
DependencyContainer.override(DomainStoreTypes.Connectivity, connectivityStore);

const go = (isOnline: boolean) => act(() => runInAction(() => void (network.isOnline = isOnline)));
const wait = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));
const page = (props: ScreenWithLoadingSpinnerProps) => (
  <ScreenWithLoadingSpinner {...props}>
    <Text>The games</Text>
  </ScreenWithLoadingSpinner>
);
/** What stands on the screen, of the content, the loading page and the offline screen. */
const shown = () =>
  ['The games', 'Shuffling the tiles…', 'You’re offline'].filter(text => screen.queryByText(text) !== null);

beforeEach(() => {
  vi.useFakeTimers();
  updateConnectivity.mockClear();
  go(true);
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('waits, then shows the content and says that the loading page has gone', () => {
  const onDismiss = vi.fn();
  const { rerender } = render(page({ isLoading: true, onDismiss }));
  expect(shown()).toEqual(['Shuffling the tiles…']);
  expect(onDismiss).not.toHaveBeenCalled();
  rerender(page({ onDismiss }));
  expect(shown()).toEqual(['The games']);
  expect(onDismiss).toHaveBeenCalledOnce();
});

it('never shows a loading page for work that ends within its delay, and reports its end all the same', () => {
  const onDismiss = vi.fn();
  const { rerender } = render(page({ isLoading: true, delay: 500, onDismiss, renderContentWhileLoading: true }));
  wait(499);
  rerender(page({ onDismiss }));
  wait(1000);
  expect(shown()).toEqual(['The games']);
  expect(onDismiss).toHaveBeenCalledOnce();
});

it('stands in for the content offline, once loading is over, and asks for the network until it is back', () => {
  go(false);
  const { rerender } = render(page({ isLoading: true }));
  expect(shown()).toEqual(['Shuffling the tiles…']);
  rerender(page({}));
  expect(shown()).toEqual(['You’re offline']);
  wait(10_000);
  expect(updateConnectivity).toHaveBeenCalledTimes(3);
  go(true);
  expect(shown()).toEqual(['The games']);
  wait(10_000);
  expect(updateConnectivity).toHaveBeenCalledTimes(3);
  go(false);
  rerender(page({ showOfflineOverlay: false }));
  expect(shown()).toEqual(['The games']);
});

it('refuses to be a dialog over a blurred screen', () => {
  vi.spyOn(console, 'error').mockReturnValue(undefined);
  expect(() => render(<LoadingPage isDialog blurBackground />)).toThrow(
    'Loading page incompatible props isDialog and blurBackground',
  );
});

it('holds nobody for longer than ten seconds', () => {
  const controller = new ContentSurfacingController(() => null);
  controller.changeStatus(SurfacingStatus.Active);
  render(
    <DialogContext value={{ dialogController: controller }}>
      <LoadingPageDialog />
    </DialogContext>,
  );
  const cross = () => screen.queryByTestId(QaAutomationLabels.AccessibilityLabelDialogCloseXButton);
  wait(9900);
  expect(cross()).toBeNull();
  wait(200);
  fireEvent.click(cross()!);
  expect([hasLeft(controller), controller.isAnimatingOut]).toEqual([true, true]);
});
