/*
 * Runs the level bar against a whole app in memory and moves time by hand. Each test adds points
 * to the season, lets time pass and compares what the bar shows with what it should hold back. The
 * steps build on each other, so the numbers carry over from one to the next.
 */
import { expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { play } from '../../../../tools/test/players';
import type { LevelUp } from './LevelProgress';

phone.addFeatures('personal-goals');

/** A bar over Maya's season: she has 340 of 500 points on the twelfth level. */
async function drawBar() {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  await pass(20 * kSecondInMillis);
  // Each player's app has modules of its own.
  const { LevelProgress } = await import('./LevelProgress');
  const levelUps: LevelUp[] = [];
  // The celebration settles at once, so a level-up lasts just as long as the bar stays full.
  const bar = new LevelProgress(async levelUp => void levelUps.push(levelUp));
  const end = bar.follow();
  const season = app.get(DomainStoreTypes.SeasonPass);
  const shown = () => [bar.shown.level, bar.shown.progress, bar.shown.goal];
  return { app, bar, end, levelUps, season, shown };
}

// Goes through the reasons to wait one by one: flying keys, a dialog, another screen in front.
it('shows new points once their keys have landed and no dialog covers it', async () => {
  const { app, bar, end, season, shown } = await drawBar();
  bar.awaitKeys();
  season.optimisticallyAddToProgress(50);
  await pass(kSecondInMillis);
  expect(shown()).toEqual([11, 340, 500]);
  bar.welcomeKeys();
  // No time is needed, just a turn for the waiting promise to go on.
  await pass(0);
  expect(shown()).toEqual([11, 390, 500]);

  // Keys that never land are not waited for.
  bar.awaitKeys();
  season.optimisticallyAddToProgress(10);
  // Longer than the 5 seconds after which the bar gives up on keys.
  await pass(6 * kSecondInMillis);
  expect(shown()).toEqual([11, 400, 500]);

  const dialog = app.get(ScreenStoreTypes.Dialog).show(() => null);
  season.optimisticallyAddToProgress(10);
  await pass(kSecondInMillis);
  expect(shown()).toEqual([11, 400, 500]);
  void dialog.dismiss();
  await pass(kSecondInMillis);
  expect(shown()).toEqual([11, 410, 500]);

  bar.setInFront(false);
  season.optimisticallyAddToProgress(10);
  await pass(kSecondInMillis);
  expect(shown()).toEqual([11, 410, 500]);
  bar.setInFront(true);
  await pass(0);
  expect(shown()).toEqual([11, 420, 500]);

  season.optimisticallyAddToProgress(10);
  // The bar checks for its end after waiting and before showing, so these last 10 points never
  // appear.
  end();
  await pass(kSecondInMillis);
  expect(shown()).toEqual([11, 420, 500]);
});

it('is full for a moment at a new level, and celebrates a leap over several once', async () => {
  const { bar, levelUps, season, shown } = await drawBar();
  // 160 points fill level 11, 500 fill level 12, and 20 are left on level 13.
  season.optimisticallyAddToProgress(160 + 500 + 20);
  await pass(kSecondInMillis);
  expect([shown(), bar.levelUp]).toEqual([[11, 500, 500], { from: 11, to: 13 }]);
  // What comes meanwhile is there in the end.
  season.optimisticallyAddToProgress(5);
  // Two seconds in all, past the 1.5 that the bar stays full: 20 + 5 = 25 points show.
  await pass(kSecondInMillis);
  expect([shown(), bar.levelUp, levelUps]).toEqual([[13, 25, 500], undefined, [{ from: 11, to: 13 }]]);

  // Beyond the last regular level nothing has to be waited for.
  season.optimisticallyAddToProgress(500 * 17);
  await pass(100);
  // The celebration is still called for, but the bar has moved on without waiting for it.
  expect([bar.shown.level, levelUps.length]).toEqual([season.currentUnlockLevel, 2]);
});
