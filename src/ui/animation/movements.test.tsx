// @vitest-environment jsdom
import { act, render, renderHook } from '@testing-library/react';
import { Text, type Animated } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnimatedElement } from './AnimatedElement';
import { elasticOutStrict } from './easings';
import { AnimationCoordinator } from './timeline/AnimationCoordinator';
import type { AnimationSet } from './timeline/TimelineEvent';
import { useTransition, type TransitionProps } from './useTransition';

// Replaces the whole module, so its calls to `AccessibilityInfo` on import don't run. `false`
// matters too: with reduced motion `moveBy` is only a delay, and `translateX` would stay 0.
vi.mock('./reducedMotion', () => ({ isMotionReduced: () => false }));

/** In tests every movement is at its end as soon as it begins. */
const wait = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));
/**
 * `__getValue` is not in the public types of `Animated.Value`, hence the cast.
 */
const valueOf = (value: Animated.Value) => (value as unknown as { __getValue(): number }).__getValue();

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// `useTransition` acts only when `isActive` changes, so each case that turns it off has to turn it
// on first. Finishing also sets `hasFinished`, which the case with `shouldPersistAfterFinish`
// relies on to stay at 1.
it('moves once it is active, and back only when asked to', () => {
  const callback = vi.fn();
  const { result, rerender } = renderHook((props: TransitionProps) => useTransition({ callback, ...props }), {
    initialProps: { isActive: false } as TransitionProps,
  });
  /** How far it is after a change. */
  const after = (props: TransitionProps) => {
    rerender(props);
    return valueOf(result.current);
  };
  expect(valueOf(result.current)).toBe(0);
  expect(after({ isActive: true })).toBe(1);
  expect(callback).toHaveBeenCalledOnce();
  expect(after({ isActive: false })).toBe(1);
  after({ isActive: true });
  expect(after({ isActive: false, shouldResetIfInactive: true, shouldPersistAfterFinish: true })).toBe(1);
  after({ isActive: true });
  expect(after({ isActive: false, shouldResetIfInactive: true })).toBe(0);
});

/**
 * Starts in milliseconds: `bump` 100, `return` 100 + 100 = 200, `nameBump` 150 by its own delay,
 * `nameReturn` 150 + 100 = 250, `badge` 300. A clone keeps the duration and `extraData` of its
 * original but replaces `target`, `delay` or `other` where it gives its own.
 */
const nudge: AnimationSet = {
  name: 'nudge',
  events: [
    {
      name: 'bump',
      target: 'avatar',
      type: 'moveBy',
      delay: 100,
      duration: 100,
      extraData: { direction: { x: -1 }, amount: 30 },
    },
    {
      name: 'return',
      target: 'avatar',
      type: 'moveBy',
      duration: 100,
      extraData: { direction: { x: 1 }, amount: 30 },
      trigger: 'afterOther',
      other: 'bump',
    },
    { name: 'nameBump', clone: 'bump', target: 'name', delay: 150 },
    { name: 'nameReturn', clone: 'return', target: 'name', other: 'nameBump' },
    { name: 'badge', target: 'badge', type: 'fadeIn', delay: 300, duration: 100 },
  ],
};

it('plays a timeline on the elements it names', () => {
  let play: (name: string) => void = () => {};
  const names = ['avatar', 'name', 'badge'];
  const { getByText } = render(
    <AnimationCoordinator animationSets={[nudge]} setPlay={start => (play = start)}>
      {names.map(name => (
        <AnimatedElement key={name} name={name}>
          <Text>{name}</Text>
        </AnimatedElement>
      ))}
    </AnimationCoordinator>,
  );
  /** How far each has moved, and how opaque it is. */
  const look = () =>
    names.map(name => {
      // The parent of the text is the animated view. Styles read as strings, so an opacity of "0"
      // is truthy and stays 0, while a missing one counts as 1.
      const { transform, opacity } = getByText(name).parentElement!.style;
      return [Math.round(Number(/translateX\((.*?)px/.exec(transform)?.[1])), Number(opacity || 1)];
    });
  const [rest, bumped, hidden] = [
    [0, 1],
    [-30, 1],
    [0, 0],
  ];
  act(() => play('nudge'));
  // The badge is clear from the start although its fade begins at 300, because `play` prepares the
  // elements before any timer fires.
  expect(look()).toEqual([rest, rest, hidden]);
  // The waits add up to 149, 159, 209, 269 and 309, each just before or after one of the starts
  // above.
  wait(149);
  expect(look()).toEqual([bumped, rest, hidden]);
  wait(10);
  expect(look()).toEqual([bumped, bumped, hidden]);
  wait(50);
  expect(look()).toEqual([rest, bumped, hidden]);
  wait(60);
  expect(look()).toEqual([rest, rest, hidden]);
  wait(40);
  expect(look()).toEqual([rest, rest, rest]);
});

it.each([
  [0.8, 0.55],
  [0.6, 0.19],
])('swings past its end and settles on it (%d, %d)', (amplitude, period) => {
  const ease = elasticOutStrict(amplitude, period);
  // Samples 0 to 1 in steps of 0.01. In the first case half a swing is at t = 0.275: `decay` is
  // about 0.148 and its factor 0.2 - 0.8 = -0.6, so the curve reaches about 1.09.
  const way = Array.from({ length: 101 }, (_, index) => ease(index / 100));
  expect([way[0], way[100]]).toEqual([0, 1]);
  expect(Math.max(...way)).toBeGreaterThan(1.02);
});
