/*
 * Checks on fake timers that a tap jumps to the final count and ends the awards, while the counter
 * still leaves and reports the end.
 */
import { expect, it, vi } from 'vitest';
import { Sound } from '@/core/sound/Sound';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { TrophyRun } from './TrophyRun';

it('ends at once with a tap, with all trophies counted', async () => {
  vi.useFakeTimers();
  vi.spyOn(GuildsLeaderboardTaxonomy, 'trackTrophyAnimationSkipped').mockImplementation(() => {});
  const playSound = vi.fn();
  const onFinished = vi.fn();
  const offsets = [{ x: 5, y: -20 }];
  const props = { totals: [103, 108], offsets, start: 100, isBoosted: false, analyticsValue: 'game', onFinished };
  const run = new TrophyRun(props, { playSound } as never);
  const counts: number[] = [];
  run.count.addListener(({ value }) => counts.push(value));

  void run.start([{ x: 90, y: 0 }]);
  // The first award is on its way, and the second no longer comes.
  run.skipDooberAnimation();
  run.skipDooberAnimation();
  // A second 108 would mean that the second tap had not been ignored.
  expect(counts).toEqual([103, 108]);

  // Only the counter still comes and goes.
  await vi.advanceTimersByTimeAsync(2_000);
  // The 2000 ms cover the wait of 800, the slide in of 500, the pause of 200 and the slide out of
  // 500.
  expect(onFinished).toHaveBeenCalledOnce();
  // A single earning sound shows that the second award never began.
  expect(playSound.mock.calls.flat()).toEqual([
    Sound.GuildsTrophyEarn,
    Sound.GuildsTrophyToasterIn,
    Sound.GuildsTrophyToasterOut,
  ]);
  vi.useRealTimers();
});
