/*
 * Plays the app against an in-memory server and watches two things: the inline notices for goals
 * just reached, and the device notifications planned for goals to come. Most tests start from
 * play, reach goals through the simulator's switches, move the time on with pass and then read the
 * identifiers or dates. The last one calls the do-not-disturb check directly with a table of
 * hours.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import { kPersonalGoalsMock } from '../mock/PersonalGoalsMockStore';
import { checkDateBetweenDoNotDisturbTime } from './doNotDisturb';

// Vitest hoists this above the imports. The part draws nothing, as these tests look at the store's
// identifiers and not at the screen.
vi.mock('./GoalNotice', () => ({ default: () => null }));
afterAll(phone.server.close);

/**
 * Months count from zero in the Date constructor, so the game begins on 14 October.
 */
async function play() {
  // At noon, by the device's clock.
  vi.setSystemTime(new Date(2026, 9, 14, 12));
  const game = await playAs('Maya');
  const { deviceNotifications } = await import('@simulator/device/deviceNotifications');
  const { default: ads } = await import('@simulator/native/RNAdsBridge');
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(5 * kSecondInMillis);
  const store = game.app.get(ScreenStoreTypes.InlineNotification);
  return {
    ...game,
    ads,
    // A function, so that a test reads the list as it is at that moment.
    notices: () => store.notifications.map(({ uniqueIdentifier }) => uniqueIdentifier),
    planned: () =>
      deviceNotifications.now.scheduled
        .filter(({ message }) => message.startsWith('New goals'))
        .map(({ date }) => new Date(date)),
  };
}

/**
 * The goal has to be chosen first, because the second switch does not name one.
 */
function reach(goal: string) {
  turn('Goals', 'Goal', goal);
  turn('Goals', 'Reach it', null);
}
const kLetter = 'daily_goals 1: play_words_with_letter 1 Y';
const kLength = 'daily_goals 2: word_length 5 5';
/**
 * The simulator's labels count goals from 1 and the identifiers from 0, so goal 1 of the day ends
 * in _0 and goal 2 in _1.
 */
const [letterNotice, lengthNotice] = ['play_words_with_letter_0', 'word_length_1'].map(
  goal => `inline_goals_PersonalDailyGoalChallenge_${goal}`,
);

it('tells of each goal once no ad covers the app, and of none after minutes', async () => {
  const { ads, notices } = await play();
  let end = () => {};
  // A promise runs its executor at once, so `end` is already the real resolver when the goal is
  // reached.
  const onAdFinished = vi.spyOn(ads, 'onAdFinished').mockReturnValue(new Promise(resolve => (end = resolve)));
  reach(kLetter);
  await pass(kMinuteInMillis);
  expect(notices()).toEqual([]);
  end();
  await pass(100);
  expect(notices()).toEqual([letterNotice]);

  // This ad never ends, so the second goal is dropped after minutes and the list keeps the first
  // notice alone.
  onAdFinished.mockReturnValue(new Promise(() => {}));
  reach(kLength);
  await pass(5 * kMinuteInMillis);
  expect(notices()).toEqual([letterNotice]);
  onAdFinished.mockRestore();
});

it('is silent about the week’s second chain while the first one hides it', async () => {
  const { notices } = await play();
  // Goes through tellOfGoal like any other, but its section is out of reach, so it stops short of
  // a notice.
  reach('extended_weekly_chain 1: points 1000');
  await pass(kSecondInMillis);
  expect(notices()).toEqual([]);
  reach('weekly_chain 2: any_bonus_tile 12 DL');
  await pass(kSecondInMillis);
  expect(notices()).toEqual([expect.stringContaining('PersonalWeeklyChallenge')]);
});

it('shows developers a notice of goals that are made up', async () => {
  const { app, notices } = await play();
  const mock = app.get(kPersonalGoalsMock);
  await mock.toggleMockGoalsList();
  const [challenge] = mock.mockChallenges;
  // Left running, because pass is what moves the time on for whatever it waits for.
  void app.get(ScreenStoreTypes.PersonalGoalsInline).testGoalNotif(challenge!, challenge!.progress[0]!);
  await pass(kSecondInMillis);
  expect(notices()).toHaveLength(1);
});

it('shows one notice after the other, and nothing of it to the next player', async () => {
  const { ads, loginStore, notices, planned, signIn } = await play();
  reach(kLetter);
  reach(kLength);
  await pass(100);
  expect(notices()).toEqual([letterNotice, lengthNotice]);
  expect(planned().length).toBeGreaterThan(0);

  let end = () => {};
  const onAdFinished = vi.spyOn(ads, 'onAdFinished').mockReturnValue(new Promise(resolve => (end = resolve)));
  reach('daily_goals 5: the word');
  await pass(100);
  void loginStore.attemptLogout();
  await pass(30 * kSecondInMillis);
  void signIn('Greta');
  await pass(30 * kSecondInMillis);
  // The first player's wait ends with the next one signed in, so samePlayer has to stop the
  // notice.
  end();
  await pass(kSecondInMillis);
  // The two notices from before and the planned notifications must be gone as well.
  expect([notices(), planned()]).toEqual([[], []]);
  onAdFinished.mockRestore();
});

it('announces the goals of the coming days, each hour once and never at night', async () => {
  const { planned } = await play();
  const dates = planned();
  expect(dates.length).toBeGreaterThan(0);
  // Dates are objects, which a set would never find equal, hence the numbers.
  expect(new Set(dates.map(Number)).size).toBe(dates.length);
  for (const date of dates) {
    expect(Number(date)).toBeGreaterThan(Date.now());
    expect([date.getHours() >= 9 && date.getHours() < 21, date.getMinutes()]).toEqual([true, 0]);
  }
  // Switching the goals off must also clear what was already planned.
  turn('Goals', 'Maya’s progress', 'none');
  await pass(5 * kSecondInMillis);
  expect(planned()).toEqual([]);
});

// The last column is the day and hour at which the quiet ends, or undefined where the player may
// be disturbed. At 23:30 it ends on the 11th, at 07:15 still on the 10th. The end hour itself is
// free, and 5 to 5 is an empty night, as no time is both from 5:00 on and before 5:00.
it.each([
  ['23:30', 22, 8, '11 08:00'],
  ['07:15', 22, 8, '10 08:00'],
  ['08:00', 22, 8, undefined],
  ['12:00', 22, 8, undefined],
  ['03:00', 1, 6, '10 06:00'],
  ['00:30', 1, 6, undefined],
  ['05:00', 5, 5, undefined],
])('leaves players alone at %s between %i and %i until %s', (time, dndStartHour, dndEndHour, until) => {
  // Without a zone such a string is read as local time, which is also what getHours gives.
  const asked = new Date(`2025-06-10T${time}`);
  const { dndEndDate, isBetweenDND } = checkDateBetweenDoNotDisturbTime(asked, { dndStartHour, dndEndHour });
  const end = until && new Date(`2025-06-${until.replace(' ', 'T')}`);
  expect(isBetweenDND ? dndEndDate : undefined).toEqual(end);
});
