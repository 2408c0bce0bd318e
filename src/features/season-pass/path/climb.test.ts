// @vitest-environment jsdom
import { Animated } from 'react-native';
import AnimatedImplementation from 'react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { SeasonPassAnimationHelper } from './SeasonPassAnimationHelper';

vi.mock('@/ui/animation/reducedMotion', () => ({ isMotionReduced: () => false }));

const { UnlockHorizontalDivider: chime, UnlockVerticalProgressBar: tick } = Sound;

/** What players hear, and where the list goes, by the milliseconds since the climb began. */
let heard: [milliseconds: number, what: string | number][] = [];
let begun = 0;
/**
 * Rounds to a tenth of a second, so that a frame's delay does not matter: a sound at 1516 ms is
 * noted at 1500.
 */
const note = (what: string | number) => void heard.push([Math.round((Date.now() - begun) / 100) * 100, what]);
const season = { level: 0 };
/**
 * The type admits null because the last test takes the season away; climb puts the same object
 * back.
 */
const store = { currentSeasonPassChallenge: season as typeof season | null };

beforeEach(() => {
  vi.useFakeTimers();
  // In tests movements are over as soon as they begin.
  vi.spyOn(Animated, 'timing').mockImplementation(AnimatedImplementation.timing as never);
  DependencyContainer.override(DomainStoreTypes.SeasonPass, store as never)
    .override(ScreenStoreTypes.SeasonPass, {
      currentHighlightedLevel: -1,
      updateCurrentDisplayScrollLevel: note,
    } as never)
    .override(ServiceTypes.Sound, { playSound: note } as never);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * The target level is set before the helper is made. Notes are emptied after that and before the
 * start, so they hold what the start itself causes, counted from zero.
 */
function climb({ from, to }: { from: number; to: number }) {
  season.level = to;
  store.currentSeasonPassChallenge = season;
  const helper = new SeasonPassAnimationHelper(from);
  begun = Date.now();
  heard = [];
  helper.startSeasonPassProgressAnimation(from);
  return helper;
}
const stateOf = ({
  currentDisplayUnlockedLevel,
  isAnimationInProgress,
  progressAnimValue,
}: SeasonPassAnimationHelper) => [
  isAnimationInProgress,
  currentDisplayUnlockedLevel,
  (progressAnimValue as unknown as { __getValue(): number }).__getValue(),
];

it('climbs level by level, and then shows what can be claimed', () => {
  const helper = climb({ from: 2, to: 4 });
  vi.advanceTimersByTime(3100);
  // At 3100 ms the second tick has sounded, yet the displayed level is still 3. The bar's value is
  // left out of this check.
  expect(stateOf(helper).slice(0, 2)).toEqual([true, 3]);
  vi.advanceTimersByTime(10_000);
  expect(stateOf(helper)).toEqual([false, 4, 4]);
  expect(heard).toEqual([
    [0, 2],
    [1500, tick],
    [1500, 3],
    [3000, tick],
    [3000, 4],
    [5500, chime],
    [7500, -1],
  ]);
});

// The times fall into three different waits of the climb above: between the ticks at 1500 and
// 3000, between the last tick and the chime at 5500, and between the chime and the -1 at 7500.
it.each([
  ['between two levels', 2000],
  ['on the last level', 5000],
  ['before it shows what can be claimed', 6000],
])('leaves nothing behind when it is stopped %s', (_, time) => {
  const helper = climb({ from: 2, to: 4 });
  vi.advanceTimersByTime(time);
  heard = [];
  helper.stopAllAnimations();
  // Stopping does not freeze the climb where it is: level and bar jump to the target, 4.
  expect(stateOf(helper)).toEqual([false, 4, 4]);
  vi.advanceTimersByTime(10_000);
  // A whole climb takes 7500 ms, so ten more seconds would bring out a timer left running. The -1
  // is allowed, as it merely takes the highlight away.
  expect(heard.filter(([, what]) => what !== -1)).toEqual([]);
});

it('is not ended by the climb before it', () => {
  const helper = climb({ from: 2, to: 3 });
  vi.advanceTimersByTime(3500);
  season.level = 6;
  helper.stopAllAnimations(3);
  helper.startSeasonPassProgressAnimation(3);
  // At the pace of the first test, the first climb would chime at 4000 ms, which lies within these
  // 1400 ms. They also end before the new climb's first tick at 1500, so level and bar must still
  // be at 3.
  vi.advanceTimersByTime(1400);
  expect(stateOf(helper)).toEqual([true, 3, 3]);
});

it('goes nowhere without a season', () => {
  const helper = climb({ from: 1, to: 1 });
  helper.stopAllAnimations();
  store.currentSeasonPassChallenge = null;
  // Without a season there is no level to climb to, so the start must leave the flag down.
  helper.startSeasonPassProgressAnimation(0);
  expect(helper.isAnimationInProgress).toBe(false);
});
