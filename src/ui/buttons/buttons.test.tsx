// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { StandardCheckBoxButton } from './StandardCheckBoxButton';
import { StandardPrimaryButton } from './StandardPrimaryButton';

const wait = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));

// `Date` is faked along with the timeouts, so that code which compares clock times sees the same
// passing of time as code that waits.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
afterEach(() => void vi.useRealTimers());

// Time runs 0, 500, 999, 1000 ms. The two taps at 0 give one call, the tap at 500 gives none, and
// the tap at 1000 gives the second.
it('buys once for quick taps, on the tick after the first', () => {
  const buy = vi.fn();
  render(
    <StandardPrimaryButton buttonSize="medium" onPress={buy}>
      Buy
    </StandardPrimaryButton>,
  );
  const tap = () => fireEvent.click(screen.getByRole('button'));
  tap();
  tap();
  expect(buy).not.toHaveBeenCalled();
  wait(500);
  tap();
  wait(499);
  expect(buy).toHaveBeenCalledOnce();
  wait(1);
  tap();
  wait(0);
  expect(buy).toHaveBeenCalledTimes(2);
});

it('does nothing any more once its screen has gone, and nothing while it is disabled', () => {
  // Hides the testing library's `act` inside this test; `wait` still uses the library's, as it was
  // defined outside.
  const act = vi.fn();
  const draw = (disabled: boolean) =>
    render(
      <StandardPrimaryButton buttonSize="medium" disabled={disabled} onPress={act}>
        Go
      </StandardPrimaryButton>,
    );
  const { unmount } = draw(false);
  fireEvent.click(screen.getByRole('button'));
  // Comes before any timer has run, so the press is still waiting when its button goes.
  unmount();
  draw(true);
  fireEvent.click(screen.getByRole('button'));
  wait(100);
  expect(act).not.toHaveBeenCalled();
});

// Capitals need all three: a small button, a plain string and no `disableUpperCasing`. Each later
// row breaks one of them.
it.each([
  ['small', 'play', false, 'PLAY'],
  ['small', 'play', true, 'play'],
  ['small', <Text key="play">play</Text>, false, 'play'],
  ['medium', 'play', false, 'play'],
] as const)('writes the label of a %s button', (buttonSize, label, disableUpperCasing, shown) => {
  render(
    <StandardPrimaryButton buttonSize={buttonSize} disableUpperCasing={disableUpperCasing}>
      {label}
    </StandardPrimaryButton>,
  );
  expect(screen.getByRole('button').textContent).toBe(shown);
});

it('leaves the value of a check box to its owner', () => {
  const onValueChange = vi.fn();
  render(<StandardCheckBoxButton value={false} onValueChange={onValueChange} />);
  fireEvent.click(screen.getByRole('checkbox'));
  wait(0);
  expect(onValueChange).toHaveBeenCalledExactlyOnceWith(true);
  // Nobody passed a new `value`, so the box still shows the old one.
  expect(screen.getByRole('checkbox').getAttribute('aria-checked')).toBe('false');
});
