/*
 * Checks three rules of `AnimationUtils`: which of two overlapping layout animations survives on
 * each platform, how far the head of the games list moves, and which transition a route gets on a
 * slow device. Fake timers let the first case finish without waiting.
 */
import { Animated, LayoutAnimation } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AnimationUtils } from './AnimationUtils';

/**
 * `vi.mock` is hoisted above the imports, so the object that its factory refers to has to be
 * hoisted as well.
 */
const platform = vi.hoisted(() => ({ android: false }));
vi.mock('@/core/build/isAndroid', () => ({ isAndroid: () => platform.android }));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  { android: true, called: 'first', configured: 1 },
  { android: false, called: 'second', configured: 2 },
])('keeps the $called of two layout animations that overlap', ({ android, called, configured }) => {
  platform.android = android;
  const configureNext = vi.spyOn(LayoutAnimation, 'configureNext').mockReturnValue(undefined);
  const done: string[] = [];
  const first = AnimationUtils.configureNextLayoutAnimation({ duration: 200 }, () => done.push('first'));
  const second = AnimationUtils.configureNextLayoutAnimation({ duration: 200 }, () => done.push('second'));
  expect(second === first).toBe(android);
  // This also clears the pending timer that the module keeps, so the next case starts without one.
  vi.runAllTimers();
  expect(done).toEqual([called]);
  expect(configureNext).toHaveBeenCalledTimes(configured);
  configureNext.mockRestore();
});

it('moves the head of the games list once the list has scrolled away', () => {
  const scroll = new Animated.Value(0);
  const style = AnimationUtils.gameListHudScrollAnimation(scroll, 'translateY', [0, 0, -20]);
  const offsetAt = (position: number) => {
    scroll.setValue(position);
    return (style!.transform[0]!.translateY as unknown as { __getValue(): number }).__getValue();
  };
  // The position 150 lies halfway between 100 and 200 and gives −10; −40 and 1000 are clamped to
  // the ends.
  expect([-40, 50, 150, 1000].map(offsetAt)).toEqual([0, 0, -10, -20]);
});

it('fades the board in even on a slow device, where other screens do not move', () => {
  vi.spyOn(DeviceInfoService, 'isLowEndDevice').mockReturnValue(true);
  const optionsFor = (name: string) => AnimationUtils.handleAndroidStackTransition({ route: { name } });
  expect(optionsFor('Gameboard')).toBe(AnimationUtils.crossFadeTransitionAnimation);
  expect(optionsFor('Store')).toEqual({ animation: 'none' });
});
