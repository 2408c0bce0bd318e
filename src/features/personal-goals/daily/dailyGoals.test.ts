import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { ScheduledPopupConfig } from '@/ui/popups/ScheduledPopupConfig';
import { phone } from '../../../../tools/test/player';
import { pass, skip, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

phone.addFeatures('rewards');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function playWith(progress: 'daily goals' | 'goals') {
  turn('Goals', 'Maya’s progress', progress);
  const { app } = await play();
  const drawer = app.get(ScreenStoreTypes.RewardDrawer);
  drawer.setMounted(true);
  const { ScheduledPopupLocalConfig } = await import('@/ui/popups/ScheduledPopupLocalConfig');
  const popups: ReadonlyMap<string, ScheduledPopupConfig> = new ScheduledPopupLocalConfig().getConfigs();
  return {
    drawer,
    opensByItself: () => popups.get('DailyGoals')!.shouldShow(),
    sections: () => drawer.sections.map(({ kind }) => kind),
    goals: () => app.get(DomainStoreTypes.Challenges).currentDailyGoalChallenge?.progress ?? [],
    boxes: () => app.get(DomainStoreTypes.MysteryBox).unclaimedMysteryBoxes.map(({ packageId }) => packageId),
  };
}

it('stand in the drawer, which opens for them once', async () => {
  const { drawer, opensByItself, sections } = await playWith('daily goals');
  expect(sections()).toContain('dailyGoals');
  expect(await opensByItself()).toBe(true);
  drawer.setDailyGoalsSeenFlagIfNeeded();
  await pass(kSecondInMillis);
  expect(await opensByItself()).toBe(false);
});

it('bring a box each, and others the next day', async () => {
  const { boxes, goals } = await playWith('daily goals');
  const before = boxes();
  const { DailyGoalsTaxonomy } = await import('../DailyGoalsTaxonomy');
  const count = vi.spyOn(DailyGoalsTaxonomy, 'trackRewardClaimedForGoal');
  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  const reached = goals().filter(({ completed }) => completed);
  expect(boxes().filter(box => !before.includes(box))).toEqual(reached.flatMap(({ rewards }) => rewards.claimables));
  expect(reached).toHaveLength(1);
  expect(count.mock.calls).toEqual([reached]);
  await skip(kDayInMillis);
  await pass(2 * kMinuteInMillis);
  expect(goals().map(({ completed }) => completed)).toEqual([false, false, false]);
});

it('are not for players with goals of their own', async () => {
  const { opensByItself, sections } = await playWith('goals');
  expect([sections().includes('dailyGoals'), await opensByItself()]).toEqual([false, false]);
});
