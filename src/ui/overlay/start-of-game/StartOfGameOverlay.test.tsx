// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '../../dialog/stack/DialogHost';
import { DialogUIStore } from '../../dialog/stack/DialogUIStore';
import { StartOfGameAnimationSequence, StartOfGameElement } from './StartOfGameAnimationSequence';
import { StartOfGameOverlay, type StartOfGameOverlayProps } from './StartOfGameOverlay';

/**
 * In the order of declaration, which is also the order of the expected turns below.
 */
const elements = Object.values(StartOfGameElement);
const everything = { header: 1, animatedPlayers: true, versus: 1, middleContent: 1, footer: 1 };

// With everything, Versus waits for the 500 of Intro and its own extra 1200, hence 1700. It lasts
// 400, and Title adds 100, hence 2200. MiddleContent starts 300 before Subtitle ends: 2750 + 500 -
// 300 = 2950. A missing element has the same turn as the one after it, unless that one brings an
// extra delay.
it.each([
  ['everything', everything, [0, 1700, 2200, 2750, 2950, 3450, 3950]],
  ['header and footer', { header: 1, footer: 1 }, [0, 0, 100, 650, 1150, 1150, 1650]],
  ['players who stand still', { versus: 1, forceFlow: true }, [0, 1200, 1600, 1600, 1600, 1600, 1600]],
  ['no overrides', { ...everything, animationOverrides: [] }, [0, 500, 1000, 1500, 2000, 2500, 3000]],
])('with %s, each element has its turn', (_case, props, turns) => {
  const sequence = new StartOfGameAnimationSequence(props);
  expect(elements.map(element => sequence.getAnimationParams(element).entryDelay)).toEqual(turns);
});

/**
 * The asynchronous variant also lets promises settle between timers, and `act` applies the React
 * updates they cause.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * Escape stands in for the hardware's back button.
 */
const pressBack = () => act(() => void fireEvent.keyDown(document, { key: 'Escape' }));
let store: DialogUIStore;

beforeEach(() => {
  vi.useFakeTimers();
  store = new DialogUIStore();
  // Has to come before the host is rendered, so that the host works with the store of this test.
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService()).override(ScreenStoreTypes.Dialog, store);
  render(<DialogHost />);
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers();
});

/**
 * The spy comes after the props, so it is the callback in use whatever a test passes. The footer
 * gives the tests a text to look for.
 */
const show = (props: StartOfGameOverlayProps) => {
  const onAnimationsCompleted = vi.fn();
  const render = () => <StartOfGameOverlay footer="English" {...props} onAnimationsCompleted={onAnimationsCompleted} />;
  return { controller: store.show(render), onAnimationsCompleted };
};

it('tells its owner once when all is there, and stays', async () => {
  const { controller, onAnimationsCompleted } = show({ forceFlow: true });
  await pass(400);
  // The pause alone takes 500 ms, so after 400 the callback cannot have run, whenever the overlay
  // became active.
  expect([screen.queryByText('English') !== null, onAnimationsCompleted.mock.calls.length]).toEqual([true, 0]);
  // With `forceFlow` the press must have no effect: the overlay is still active afterwards.
  pressBack();
  await pass(5000);
  expect([controller.isActive, onAnimationsCompleted.mock.calls.length]).toEqual([true, 1]);
});

it('calls nobody who has gone back in the last moment', async () => {
  const { controller, onAnimationsCompleted } = show({});
  await pass(400);
  expect(controller.isActive).toBe(true);
  // The overlay is active by now, but its pause is still running. Going back here has to keep the
  // callback from being called.
  pressBack();
  await pass(5000);
  expect([controller.isDismissed, onAnimationsCompleted.mock.calls.length]).toEqual([true, 0]);
});

it('leaves the way back to its owner, also for the hardware’s button', async () => {
  const onBackButtonPressed = vi.fn();
  const { controller } = show({ onBackButtonPressed });
  await pass(3000);
  pressBack();
  expect([controller.isActive, onBackButtonPressed.mock.calls.length]).toEqual([true, 1]);
});
