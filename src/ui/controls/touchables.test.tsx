// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import { BetterTouchableHighlight, BetterTouchableHighlightEvent } from './BetterTouchableHighlight';
import { BetterTouchableOpacity, BetterTouchableOpacityEvent } from './BetterTouchableOpacity';
import type { TouchableHandle } from './TouchableHandle';
import { TouchableScale } from './TouchableScale';

const emit = vi.fn();
DependencyContainer.override(ServiceTypes.EventEmitter, {
  emit,
} as Partial<EventEmitterService> as EventEmitterService);

const button = () => screen.getByRole('button');
/**
 * `buttons: 1` says that the main button is held down, as it is during a real press.
 */
const pressIn = () => fireEvent.mouseDown(button(), { button: 0, buttons: 1 });
const pressOut = () => fireEvent.mouseUp(button(), { button: 0 });
/**
 * All three events are needed: the mouse events begin and end the press, and the browser's
 * `Pressable` calls `onPress` on the click.
 */
const tap = () => {
  pressIn();
  pressOut();
  fireEvent.click(button());
};
/**
 * Runs the timers inside `act`, so state that they change is rendered before the next check.
 */
const wait = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));

beforeEach(() => {
  // `Date` moves along with the timers, so elapsed time and timeouts agree. Functions not listed,
  // such as `requestAnimationFrame`, stay real and do not enter the timer count.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  // Forgets the calls but keeps an implementation that a test has set.
  emit.mockClear();
});
afterEach(() => void vi.useRealTimers());

it.each([
  ['BetterTouchableOpacity', BetterTouchableOpacity],
  ['BetterTouchableHighlight', BetterTouchableHighlight],
  ['TouchableScale', TouchableScale],
])('%s acts once in its debounce window, also when pressed from code', (_name, Touchable) => {
  const onPress = vi.fn();
  const handle = createRef<TouchableHandle>();
  const { rerender } = render(<Touchable ref={handle} onPress={onPress} />);
  tap();
  tap();
  // A press from code meets the same debounce as a tap, so this one is refused.
  handle.current!.onPress(null);
  // The window counts from the accepted press at 0 ms. The tap at 999 ms is refused and does not
  // extend it, so the one at 1000 ms is accepted.
  wait(999);
  tap();
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(1);
  tap();
  expect(onPress).toHaveBeenCalledTimes(2);
  // Lets the window of the second press run out. A window already open would still refuse taps
  // after the duration becomes 0.
  wait(1000);
  rerender(<Touchable onPress={onPress} debounceDuration={0} />);
  tap();
  tap();
  // Two earlier presses plus two taps without a debounce make four; the disabled touchable then
  // adds none.
  expect(onPress).toHaveBeenCalledTimes(4);
  rerender(<Touchable onPress={onPress} debounceDuration={0} disabled />);
  tap();
  expect(onPress).toHaveBeenCalledTimes(4);
});

it.each([
  [BetterTouchableOpacity, BetterTouchableOpacityEvent.ButtonPressStateChange],
  [BetterTouchableHighlight, BetterTouchableHighlightEvent.ButtonPressStateChange],
])('publishes both ends of a press before it tells its owner', (Touchable, event) => {
  // Emitter and callbacks share one list, which shows their order. Each event adds two entries,
  // its name and its payload.
  const order: unknown[] = [];
  emit.mockImplementation((name, payload) => order.push(name, payload));
  render(<Touchable onPressIn={() => order.push('in')} onPressOut={() => order.push('out')} />);
  tap();
  expect(order).toEqual([event, { pressed: true }, 'in', event, { pressed: false }, 'out']);
});

// The role `none` keeps the row out of the search for a button, so `button()` finds only the inner
// one. `accessible={false}` is what gives the row its tab index of -1.
it('leaves the keyboard one stop for a row and the button in it', () => {
  render(
    <BetterTouchableOpacity accessible={false} accessibilityRole="none" testID="row">
      <BetterTouchableOpacity />
    </BetterTouchableOpacity>,
  );
  expect([screen.getByTestId('row').tabIndex, button().tabIndex]).toEqual([-1, 0]);
});

it('ends a press that its own removal cuts short', () => {
  const { unmount } = render(<BetterTouchableOpacity onPress={() => {}} />);
  pressIn();
  // No mouse-up ever comes, so the release has to be published by the clean-up on unmounting.
  // Without it, listeners would go on taking the button as held.
  unmount();
  expect(emit).toHaveBeenLastCalledWith(BetterTouchableOpacityEvent.ButtonPressStateChange, { pressed: false });
});

it('leaves no timer behind when it is removed in its debounce window', () => {
  const { unmount } = render(<BetterTouchableOpacity onPress={() => {}} />);
  tap();
  // Halfway through the 1000 ms window the debounce timer is still pending, so there is something
  // for unmounting to clear.
  wait(500);
  expect(vi.getTimerCount()).toBe(1);
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});

it('shows its underlay while pressed, for a moment even when the tap is shorter', () => {
  const changes: string[] = [];
  render(
    <BetterTouchableHighlight
      underlayColor="#FF0000"
      onShowUnderlay={() => changes.push('shown')}
      onHideUnderlay={() => changes.push('hidden')}
    >
      <Text>Play</Text>
    </BetterTouchableHighlight>,
  );
  // The fake clock stands still during the tap, so the press lasts 0 ms, and the underlay has to
  // be visible even after the release.
  tap();
  // Computed styles give colours in `rgb()` form, hence the different spelling of #FF0000.
  expect(getComputedStyle(button()).backgroundColor).toBe('rgb(255, 0, 0)');
  expect(changes).toEqual(['shown']);
  wait(100);
  expect(getComputedStyle(button()).backgroundColor).not.toBe('rgb(255, 0, 0)');
  expect(changes).toEqual(['shown', 'hidden']);
});
