// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '../../dialog/stack/DialogHost';
import { DialogUIStore } from '../../dialog/stack/DialogUIStore';
import { OverlayPaginatedSlides } from '../slides/OverlayPaginatedSlides';
import { StandardOverlay } from './StandardOverlay';

/**
 * A query, which gives null instead of throwing, so that a test can also assert that the button is
 * absent.
 */
const closeButton = () => screen.queryByLabelText('Close');
/**
 * The default is meant to outlast an entry or exit animation. The async variant also lets promises
 * settle between timers, and `act` applies the state updates that result.
 */
const pass = (milliseconds = 3000) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * In jsdom the back button is stood for by the Escape key.
 */
const pressBack = () => act(() => void fireEvent.keyDown(document, { key: 'Escape' }));
/** The background comes before all that can be pressed on it. */
const tapBeside = () => fireEvent.click(document.querySelector('[aria-modal] [tabindex="-1"]')!);
let store: DialogUIStore;

/**
 * Returns once the entry is over, so the controller is active and taps beside the content count.
 */
const show = async (overlay: ReactElement) => {
  const controller = store.show(() => overlay);
  await pass();
  return controller;
};

// Each test gets a new store and a newly rendered host, so no dialog is carried over.
beforeEach(() => {
  vi.useFakeTimers();
  store = new DialogUIStore();
  // The overrides have to be in place before the host is rendered, and the store must be the one
  // that `show` uses.
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(DomainStoreTypes.Connectivity, new ConnectivityStore())
    .override(ScreenStoreTypes.Dialog, store);
  render(<DialogHost />);
  // Vitest runs a function returned from `beforeEach` as the clean-up after the test.
  return () => vi.useRealTimers();
});

it('has a button for whatever there is to do, and closes when one is pressed unless told otherwise', async () => {
  const [onPress, onPressSecondary] = [vi.fn(), vi.fn()];
  // Neither button has a text, so the handlers alone must bring them up, with the default labels.
  const controller = await show(
    <StandardOverlay onPress={onPress} onPressSecondary={onPressSecondary} buttonProps={{ keepOpenOnPress: true }} />,
  );
  fireEvent.click(screen.getByText('OK'));
  expect([onPress.mock.calls.length, controller.isActive]).toEqual([1, true]);
  // `keepOpenOnPress` was given to the primary button only, so this press closes the overlay.
  fireEvent.click(screen.getByText('Cancel'));
  expect([onPressSecondary.mock.calls.length, controller.isAnimatingOut]).toEqual([1, true]);
});

it('is left by its close button, the back button or a tap beside its content', async () => {
  const onClosePress = vi.fn();
  const overlay = <StandardOverlay title="Won" onClosePress={onClosePress} />;
  // Each round shows the same element anew; the handler is shared, hence three calls in the end.
  for (const leave of [() => fireEvent.click(closeButton()!), pressBack, tapBeside]) {
    const controller = await show(overlay);
    leave();
    expect(controller.isAnimatingOut).toBe(true);
    // Lets the exit finish, so that the next round doesn't find the previous overlay still on the
    // screen.
    await pass();
  }
  expect(onClosePress).toHaveBeenCalledTimes(3);
});

it('lets nobody out who has to choose', async () => {
  const controller = await show(<StandardOverlay title="Choose" buttonText="This" forceFlow />);
  expect(closeButton()).toBeNull();
  pressBack();
  tapBeside();
  expect(controller.isActive).toBe(true);
});

it('ignores a tap that was meant for the screen below', async () => {
  // Bypasses the `show` helper, which would wait until the entry is over. After 50 ms the overlay
  // is still coming in, and an ignored tap leaves it that way.
  const controller = store.show(() => <StandardOverlay title="Won" />);
  await pass(50);
  tapBeside();
  expect(controller.isAnimatingIn).toBe(true);
});

it('shows the texts of the open page, and its buttons on the last one only', async () => {
  const [onIndexChanged, onButtonPressed] = [vi.fn(), vi.fn()];
  // The slides differ in what they leave out: where a title is missing, the overlay's own must
  // come back.
  const slides = [
    { content: () => null, slideBodyText: 'One', subtext: 'First of all' },
    { content: () => null, slideBodyText: 'Two', title: 'Then' },
    { content: () => null, slideBodyText: 'Three' },
  ];
  const slideShow = (
    <OverlayPaginatedSlides
      slides={slides}
      contentHeight={100}
      onIndexChanged={onIndexChanged}
      onButtonPressed={onButtonPressed}
    />
  );
  await show(<StandardOverlay title="How to play" buttonText="Play" middleContent={slideShow} />);
  // The order in the result is that of this list, not that on the screen.
  const seen = () =>
    ['How to play', 'Then', 'First of all', 'Play'].filter(text => screen.queryByText(text) !== null).join();
  const turn = async (label: string) => {
    fireEvent.click(screen.getByLabelText(label));
    await pass();
    return seen();
  };
  expect(seen()).toBe('How to play,First of all');
  expect(await turn('Next page')).toBe('Then');
  expect(await turn('Next page')).toBe('How to play,Play');
  // On the last page another press turns nothing, so the screen stays the same.
  expect(await turn('Next page')).toBe('How to play,Play');
  expect(await turn('Previous page')).toBe('Then');
  // Four presses but three turns: the press on the last page reports no new index.
  expect(onIndexChanged.mock.calls).toEqual([[1], [2], [1]]);
  // Reports the page on which the next button was pressed, the last one included; going back isn't
  // reported.
  expect(onButtonPressed.mock.calls).toEqual([[0], [1], [2]]);
});
