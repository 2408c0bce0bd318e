// @vitest-environment jsdom
import { reaction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { pass, turn, skip } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';
import { StreakState } from './StreakState';

const { Active, Expiring, Hidden } = StreakState;

async function streaksOf(name: string) {
  const played = await playAs(name);
  const streaks = played.app.get(ScreenStoreTypes.Streaks);
  const stateWith = (userId: number) => streaks.getStateForStreak(played.statsStore.getRivalryStatForOpponent(userId));
  return { ...played, streaks, stateWith };
}

it('knows the longest streaks from the launch on, and sees by itself when one ends soon', async () => {
  const { streaks, stateWith } = await streaksOf('Maya');
  expect(streaks.topStreakOpponents.map(({ name }) => name)).toEqual(['Inês', 'Suki', 'Greta']);
  expect([106, 107, 102, 103].map(stateWith)).toEqual([Active, Expiring, Active, Hidden]);
  const seen = vi.fn();
  const stop = reaction(() => stateWith(102), seen);
  await skip(20 * kHourInMillis);
  expect(seen).not.toHaveBeenCalled();
  await pass(1.5 * kHourInMillis);
  expect(seen.mock.calls.map(([state]) => state)).toEqual([Expiring]);
  stop();
});

it('hears on each return to the app how long streaks are by now, and introduces those that are young', async () => {
  const { setForeground, streaks } = await streaksOf('Maya');
  const comeBackTo = async (days: Readonly<Record<string, string>>) => {
    setForeground(false);
    for (const [name, Days] of Object.entries(days)) turn('Streaks', 'Between', { name, fields: { Days } });
    await pass(1000);
    setForeground(true);
    await pass(3000);
    return [streaks.topStreakOpponents.map(({ name }) => name), streaks.isNewToStreaks];
  };
  expect(await comeBackTo({ 'Maya and Greta': '12' })).toEqual([['Inês', 'Greta', 'Suki'], false]);
  expect(await comeBackTo({ 'Maya and Greta': '3', 'Maya and Inês': '0', 'Maya and Suki': '1' })).toEqual([
    ['Greta'],
    true,
  ]);
});

it('hears with each move how long a streak is by now', async () => {
  const { statsStore } = await streaksOf('Maya');
  turn('Streaks', 'Between', { name: 'Maya and Greta', fields: { Days: '12' } });
  turn('Games', 'Player', 'Greta');
  turn('Games', 'Lets time run out', null);
  await pass(5000);
  expect(statsStore.getRivalryStatForOpponent(102)!.streak).toBe(12);
});

it('opens one dialog, however often the board asks, and none for nobody', async () => {
  const { app } = await streaksOf('Maya');
  const bus = app.get(ServiceTypes.EventEmitter);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  bus.emit(HybridAppEvents.ShowStreaksInfoDialog, 'somebody');
  await vi.waitFor(() => {
    bus.emit(HybridAppEvents.ShowStreaksInfoDialog, '102');
    expect(dialogs.dialogsOnScreen).toHaveLength(1);
  });
  dialogs.dialogsOnScreen[0]!.forceDismiss();
});

it.each([
  [[], 30, 0, Hidden, false],
  [[3], 30, 1, Active, false],
  [[3, 7, 14], 2, 0, Hidden, true],
  [[3, 7, 14], 7, 2, Active, true],
  [[1, 2, 3, 4, 5, 6, 7, 8], 8, 7, Active, true],
])('with levels from %j a streak of %i is at level %i', async (thresholds, streak, level, state, isOnBoard) => {
  const { app, statsStore, streaks, stateWith } = await streaksOf('Maya');
  const experiment = app.get(DomainStoreTypes.Optimization).getOptimization('Streaks');
  experiment.updateVariables({ streak_intensity_thresholds: thresholds });
  const rivalry = statsStore.getRivalryStatForOpponent(106)!;
  rivalry.streak = streak;
  expect([streaks.getLevelForStreak(rivalry), stateWith(106), streaks.shouldShowOnGameboard]).toEqual([
    level,
    state,
    isOnBoard,
  ]);
  expect(streaks.getGameboardStreaksDataForUser(106).userModel).toMatchObject(
    level
      ? { streakCount: streak, streakLevel: level, userId: 106 }
      : { streakCount: 0, streakState: 'Hidden', userId: 0 },
  );
});
