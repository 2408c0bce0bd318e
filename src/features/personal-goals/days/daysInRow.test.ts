import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { type play as playOn, playAs } from '../../../../tools/test/players';

const shown = vi.hoisted(() => [] as string[]);
vi.mock('./dayDialogs', () => {
  const show = (name: string) => async () => {
    shown.push(name);
    return { whenDismissed: new Promise(resolve => setTimeout(resolve, 3000)) };
  };
  return { showInfoDialog: show('explanation'), showMilestoneDialog: show('celebration') };
});
beforeEach(() => void shown.splice(0));
afterAll(phone.server.close);

/** The claims of a second are sent together, and answered some time later. */
const kUntilAnswered = 10 * kSecondInMillis;

async function around(game: Awaited<ReturnType<typeof playOn>>) {
  const { GoalRow } = await import('../cells/GoalRow');
  const { claimGoal } = await import('../cells/claimGoal');
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const days = game.app.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  const store = game.app.get(DomainStoreTypes.PersonalGoals);
  const screens = game.app.get(ScreenStoreTypes.PersonalGoals);
  return {
    ...game,
    days,
    bar: () => screens.displayProgress,
    today: () => `${days.currentDisplayStreak} ${days.todayStatus}`,
    /** In hours from now. */
    reminders: () =>
      deviceNotifications.now.scheduled
        .filter(({ message }) => /today counts|it counts/.test(message))
        .map(({ date }) => Math.round((date - Date.now()) / kHourInMillis)),
    /** As the row of the first goal does whose reward waits. */
    claim() {
      const { challengeId, goalIndex } = store.allClaimables.find(({ isAcknowledged }) => !isAcknowledged)!;
      const challenge = store.getChallenge(challengeId)!;
      void claimGoal(new GoalRow(challenge, challenge.progress[goalIndex]!));
    },
  };
}

/** At noon, with 19 hours left of the day. */
async function play() {
  vi.setSystemTime(Date.UTC(2026, 9, 14, 12));
  const game = await playAs('Maya');
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(3 * kSecondInMillis);
  return around(game);
}

it('counts a day with its first claim, celebrates it once, and reminds of the next', async () => {
  const { bar, claim, reminders, today } = await play();
  expect([today(), reminders()]).toEqual(['6 in_progress', [16, 18]]);
  claim();
  expect(today()).toBe('7 completed');
  await pass(kUntilAnswered);
  expect([today(), shown, reminders(), bar()]).toEqual(['7 completed', ['celebration'], [40, 42], 440]);

  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  claim();
  await pass(kUntilAnswered);
  expect([today(), shown]).toEqual(['7 completed', ['celebration']]);
});
