// @vitest-environment jsdom
import { act, render, renderHook } from '@testing-library/react';
import { Animated } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnimatedProgressBar } from './AnimatedProgressBar';
import { CountdownClock, type CountdownClockProps } from './CountdownClock';
import { ProgressBar } from './ProgressBar';
import { ProgressBarRollUpText } from './ProgressBarRollUpText';
import { useFillOffset } from './useFillOffset';

const wait = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));
const valueOf = (value: Animated.Value) => (value as unknown as { __getValue(): number }).__getValue();

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('animates new progress alone; any other change brings the fill to its end', () => {
  const bar = { progress: 2, goal: 10, width: 100, duration: 1000, enableAnimation: true };
  const move = vi.spyOn(Animated, 'timing');
  // At width 0 the first update only marks the hook as mounted; the rerender that brings a width
  // is the first to set the value.
  const { result, rerender } = renderHook(useFillOffset, { initialProps: { ...bar, width: 0 } });
  /** Where the fill lies after a change, and how many movements there have been. */
  const after = (change: Partial<typeof bar>) => {
    // Each change is laid over bar, not over the change before it, so width 200 lasts for one
    // call.
    rerender({ ...bar, ...change });
    return [Math.round(valueOf(result.current.translateX)), move.mock.calls.length];
  };
  // The offset is -(1 - share) × width: 2 of 10 in a width of 100 gives -80.
  expect(after({})).toEqual([-80, 0]);
  expect(after({ progress: 5 })).toEqual([-50, 1]);
  expect(after({ progress: 5, width: 200 })).toEqual([-100, 1]);
  expect(after({ progress: 12 })).toEqual([0, 2]);
  // The progress has changed, but a goal of 0 counts as empty and is set without a movement.
  expect(after({ progress: 3, goal: 0 })).toEqual([-100, 2]);
  expect(after({ progress: 4, enableAnimation: false })).toEqual([-60, 2]);
});

it.each([
  [false, '10 of 10'],
  [true, '13 of 10'],
])('tells its text the progress up to the goal, or beyond: %s', (canOverflow, text) => {
  const draw = (uxcEnabled: boolean) =>
    render(
      <ProgressBar
        uxcEnabled={uxcEnabled}
        canOverflow={canOverflow}
        progress={13}
        goal={10}
        renderBar={() => null}
        renderText={(value, goal) => `${value} of ${goal}`}
      />,
    ).container.textContent;
  expect([false, true].map(draw)).toEqual([text, text]);
});

it('moves to its target after a while, once', () => {
  const { container, rerender } = render(<AnimatedProgressBar progress={3} animateToValue={8} goal={10} />);
  expect(container.textContent).toBe('3 / 10');
  wait(500);
  expect(container.textContent).toBe('8 / 10');
  rerender(<AnimatedProgressBar progress={1} animateToValue={9} goal={10} />);
  wait(1000);
  // Both props have changed since, yet the text keeps the end of the first movement.
  expect(container.textContent).toBe('8 / 10');
});

// The field after is one tick, 300 ms divided by the steps: 3 steps give 100, while 15 are cut to
// 10 and give 30. The third row starts above its goal, so its first tick brings 12 down to 9.
it.each([
  { progress: 2, rollUpCount: 3, goal: 9, after: 100, first: '3/9', last: '5/9' },
  { progress: 2, rollUpCount: 15, goal: 9, after: 30, first: '4/9', last: '9/9' },
  { progress: 12, rollUpCount: 1, goal: 9, after: 300, first: '9/9', last: '9/9' },
  { progress: 2, rollUpCount: 0, goal: 9, after: 100, first: '2/9', last: '2/9' },
])('counts up from $progress by $rollUpCount towards $goal', ({ after, first, last, ...props }) => {
  const { container } = render(<ProgressBarRollUpText {...props} />);
  // Must cover the delay before the counting but stop short of the first tick, which the second
  // row expects within another 30 ms.
  wait(1700);
  expect(container.textContent).toBe(`${props.progress}/9`);
  wait(after);
  expect(container.textContent).toBe(first);
  wait(1000);
  expect(container.textContent).toBe(last);
  // Reaching the target must clear the interval, and a grant of 0 must set no timer.
  expect(vi.getTimerCount()).toBe(0);
});

// 90,000,000 ms are 25 hours, of which one component keeps the day. At 0 expiredString replaces
// the formatted time and the title stays; at -1 without it, the title goes too.
it.each<[string, CountdownClockProps]>([
  ['1h', { timeRemaining: 3_600_000 }],
  ['1h 1m', { timeRemaining: 3_660_000 }],
  ['Ends in 1d', { timeRemaining: 90_000_000, numComponents: 1, stringFormat: 'Ends in %1$s' }],
  ['Event: Over', { timeRemaining: 0, expiredString: 'Over', title: 'Event:', stringFormat: 'Ends in %1$s' }],
  ['', { timeRemaining: -1, title: 'Event:' }],
])('shows "%s"', (text, props) => {
  expect(render(<CountdownClock {...props} />).container.textContent).toBe(text);
});
