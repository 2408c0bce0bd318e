// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { createRef } from 'react';
import { Animated } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { Doobers, type DoobersHandle, type DoobersProps } from './Doobers';
import { getScale, getTranslation } from './flightPath';

// With reduced motion Doobers would fade through Animated.timing instead of Animated.stagger, and
// no flight would be recorded here to land.
vi.mock('../animation/reducedMotion', () => ({ isMotionReduced: () => false }));

const error = vi.fn();
const source = { uri: 'coin.webp' };
/** The flights that are in the air: tests let them land. */
let flights: { land: () => void; copies: number }[] = [];

beforeEach(() => {
  DependencyContainer.override(ServiceTypes.Logging, { error } as Partial<LoggingService> as LoggingService);
  vi.spyOn(Animated, 'stagger').mockImplementation((_time, animations) => {
    let end: ((result: { finished: boolean }) => void) | undefined;
    // Clearing end before the call lets a flight report only once: a stop after a landing finds no
    // callback.
    const finish = (finished: boolean) => {
      const callback = end;
      end = undefined;
      callback?.({ finished });
    };
    flights.push({ land: () => finish(true), copies: animations.length });
    return { start: callback => void (end = callback), stop: () => finish(false), reset: () => {} };
  });
});
afterEach(() => {
  flights = [];
  error.mockClear();
  vi.restoreAllMocks();
});

function show(props: Partial<DoobersProps>) {
  const ref = createRef<DoobersHandle>();
  // Each redraw is laid over the first props and keeps nothing of an earlier redraw.
  const draw = (more: Partial<DoobersProps>) => <Doobers ref={ref} count={3} source={source} {...props} {...more} />;
  const { container, rerender, unmount } = render(draw({}));
  return {
    /** One for each copy: its opacity and its place. */
    copies: () =>
      Array.from(container.firstElementChild!.children, copy => {
        const { opacity, transform } = (copy as HTMLElement).style;
        return `${opacity} ${transform}`;
      }),
    start: (callback?: Parameters<DoobersHandle['startAnimation']>[0]) =>
      act(() => ref.current!.startAnimation(callback)),
    land: (flight = 0) => act(() => flights[flight]!.land()),
    redraw: (more: Partial<DoobersProps>) => rerender(draw(more)),
    unmount,
  };
}

it('draws eight copies at most, which show only while they fly', () => {
  const { copies, start, land } = show({ count: 10, from: { x: 5 } });
  const at = (opacity: number) => Array(8).fill(`${opacity} translateX(5px) translateY(0px) scaleX(1) scaleY(1)`);
  expect(copies()).toEqual(at(0));
  start();
  // Ten are asked for, but there are only eight values to slice from. The copies share one
  // opacity, so they appear together.
  expect([copies(), flights[0]!.copies]).toEqual([at(1), 8]);
  land();
  expect(copies()).toEqual(at(0));
});

it('flies on as it began, whatever changes around it', () => {
  const { copies, start, land, redraw } = show({ from: { x: 5 } });
  start();
  // While a flight is stored, it is drawn in place of the props: three copies at 5, not one at 90.
  // Landing clears it, and these props show.
  redraw({ from: { x: 90 }, count: 1 });
  expect(copies()).toHaveLength(3);
  expect(copies()[0]).toContain('1 translateX(5px)');
  land();
  expect(copies()).toEqual(['0 translateX(90px) translateY(0px) scaleX(1) scaleY(1)']);
});

it('calls back once for every flight: landed, replaced by the next, or taken off the screen', () => {
  const { start, land, unmount } = show({});
  const ends: string[] = [];
  const note = (name: string) => (result: { finished: boolean }) => ends.push(`${name} ${result.finished}`);
  start(note('first'));
  land();
  start(note('second'));
  // Starting the third stops the second, which reports false before the third flies; the unmount
  // then stops the third.
  start(note('third'));
  unmount();
  expect(ends).toEqual(['first true', 'second false', 'third false']);
});

const valueOf = (value: unknown) => (value as { __getValue(): number }).__getValue();

it('follows key points, and rests where they rest', () => {
  const progress = new Animated.Value(0);
  const time = [0, 0.75, 1];
  const path = { from: { x: 10 }, to: { x: 50, y: 8 }, pathX: { time, path: [0, 1, 1] } };
  const [{ translateX }, { translateY }] = getTranslation(progress, path) as [
    { translateX: unknown },
    { translateY: unknown },
  ];
  const [{ scaleX }] = getScale(progress, { scalePath: { time, scale: [1, 1, 0] } }) as [{ scaleX: unknown }];
  // 0.875 is halfway between the last two key points: X rests at 50 because its share is 1 at
  // both, and the scale is halfway from 1 to 0. Y has no key points and moves evenly, so 0.875 × 8
  // = 7.
  const seen = [0, 0.75, 0.875, 1].map(share => {
    progress.setValue(share);
    return [translateX, translateY, scaleX].map(valueOf);
  });
  expect(seen).toEqual([
    [10, 0, 1],
    [50, 6, 1],
    [50, 7, 0.5],
    [50, 8, 0],
  ]);
});

it('leaves out what its key points do not fit, and says so', () => {
  const broken = { time: [0, 1], path: [0] };
  // Two times with one value cannot be paired. A broken path leaves no place to draw the copy at,
  // so it is dropped; a broken scale becomes an empty list, and the copy keeps its translation.
  expect(show({ pathX: broken }).copies()).toEqual([]);
  expect(error).toHaveBeenCalledWith('Doobers.renderDoober', expect.anything());
  expect(show({ scalePath: { time: [0, 1], scale: [1] } }).copies()[0]).toBe('0 translateX(0px) translateY(0px)');
  expect(error).toHaveBeenCalledWith('Doobers.getScaleTransform', expect.anything());
});
