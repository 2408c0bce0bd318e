/*
 * Plays days in a row through the real stores against the simulated server, with the dialogs
 * replaced by a list of their names. Each test starts from play(), which signs Maya in at noon
 * with 6 days and a reward waiting. From there a test claims, lets time go by with pass or skip,
 * and compares the count, the reminders and the dialogs shown. Requests and reminders need time to
 * settle, so a check made right after a claim sees only what the app has counted ahead of the
 * server.
 */
import { tokenOf } from '@simulator/server/accounts';
import { handle } from '@simulator/server/handle';
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { IChallengesResponse } from '@/features/challenges';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { disturb, mend, play as playOn, playAs } from '../../../../tools/test/players';

/**
 * Vitest moves vi.mock above the imports, so the list its factory uses has to be hoisted too.
 */
const shown = vi.hoisted(() => [] as string[]);
vi.mock('./dayDialogs', () => {
  const show = (name: string) => () => {
    shown.push(name);
    // Stands in for a player who closes the dialog after three seconds.
    return { whenDismissed: new Promise(resolve => setTimeout(resolve, 3000)) };
  };
  return { showInfoDialog: show('explanation'), showMilestoneDialog: show('celebration') };
});
// Empties the list in place, because the mock holds on to this very array.
beforeEach(() => void shown.splice(0));
afterAll(phone.server.close);

const kMaya = 101;
const kClaim = 'POST hubix/inventory_items/claim';
/** The claims of a second are sent together, and answered some time later. */
const kUntilAnswered = 10 * kSecondInMillis;
/** A phone that has slept looks at the clock each minute. */
const kUntilNoticed = kMinuteInMillis + kSecondInMillis;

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
    economy: game.app.get(DomainStoreTypes.Economy),
    // Functions and not values, so that a test which has taken them out of the object still reads
    // the present state with each call.
    bar: () => screens.displayProgress,
    today: () => `${days.currentDisplayStreak} ${days.todayStatus}`,
    /** In hours from now. */
    reminders: () =>
      deviceNotifications.now.scheduled
        .filter(({ message }) => /today counts|it counts/.test(message))
        .map(({ date }) => Math.round((date - Date.now()) / kHourInMillis)),
    /** As the row of the day’s first goal does whose reward waits. */
    claim() {
      // Needs a reward that waits: without one the first claimable is undefined and the test fails
      // here. That is why reachAndClaim reaches a goal first.
      const challenge = screens.activeDailyGoalChallenge!;
      const { goalIndex } = store.getChallengeClaimables(challenge.id)[0]!;
      void claimGoal(new GoalRow(challenge, challenge.progress[goalIndex]!));
    },
  };
}

/**
 * Lets a second go by before it awaits, since the answer arrives only as time passes.
 */
async function asked<Answer>(question: Promise<Answer>): Promise<Answer> {
  await pass(kSecondInMillis);
  return question;
}

/** Reaches the next open goal and claims it. */
async function reachAndClaim(game: Awaited<ReturnType<typeof around>>) {
  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  game.claim();
  await pass(kUntilAnswered);
}

/** At noon, with 19 hours left of the day. */
async function play() {
  // Set before the app starts, so that it launches at this hour. With 19 hours left, the day ends
  // at 7:00 UTC.
  vi.setSystemTime(Date.UTC(2026, 9, 14, 12));
  const game = await playAs('Maya');
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(3 * kSecondInMillis);
  return around(game);
}

it('counts a day with its first claim, celebrates it once, and reminds of the next', async () => {
  const game = await play();
  const { bar, claim, reminders, today } = game;
  // 19 hours are left, so the reminders at 16 and 18 hours come 3 hours and 1 hour before the end.
  // After the claim they are those of the next day, 24 hours later: 40 and 42.
  expect([today(), reminders()]).toEqual(['6 in_progress', [16, 18]]);
  claim();
  expect(today()).toBe('7 completed');
  await pass(kUntilAnswered);
  expect([today(), shown, reminders(), bar()]).toEqual(['7 completed', ['celebration'], [40, 42], 440]);

  await reachAndClaim(game);
  // The second claim of the day leaves both the count and the list of dialogs as they were.
  expect([today(), shown]).toEqual(['7 completed', ['celebration']]);
});

it('goes on the next day, and begins anew after a missed one', async () => {
  const game = await play();
  const { claim, days, reminders, today } = game;
  claim();
  await pass(kUntilAnswered);
  // Noon plus 20 hours is an hour into the next day. 23 hours are left, hence reminders at 20 and
  // 22. The 7 days stand, and today is segment 0 of a new milestone.
  await skip(20 * kHourInMillis);
  await pass(kUntilNoticed);
  expect([today(), days.todayStreakSegment, reminders()]).toEqual(['7 in_progress', 0, [20, 22]]);
  await reachAndClaim(game);
  expect([today(), days.currentDisplayDay]).toEqual(['8 completed', 8]);

  // Two days on, a whole day has gone by without a claim. The count is 0, and with nothing to keep
  // up there are no reminders.
  await skip(2 * kDayInMillis);
  await pass(kUntilNoticed);
  expect([today(), reminders(), days.shouldOverrideNewGoalsHudState]).toEqual(['0 in_progress', [], false]);
  await reachAndClaim(game);
  // Three celebrations, one for each day that counted: the 7th, the 8th and the new 1st.
  expect([today(), shown.length]).toEqual(['1 completed', 3]);
});

it('takes its reminders back once there are no goals any more', async () => {
  const { reminders } = await play();
  expect(reminders()).toHaveLength(2);
  turn('Goals', 'Maya’s progress', 'none');
  killApp();
  // Launches again on the same phone, whose two reminders are still scheduled, so the launch
  // itself has to remove them.
  const { reminders: left } = await around(await playOn());
  expect(left()).toEqual([]);
});

it('reminds of nothing that is past, also after a launch', async () => {
  await play();
  killApp();
  // 17 of the 19 hours are gone. The reminder for 3 hours before the end is past and must not be
  // scheduled again; the other is 1 hour away.
  await skip(17 * kHourInMillis);
  const { days, reminders, today } = await around(await playOn());
  expect([today(), reminders(), days.shouldShowExpiringHudState]).toEqual(['6 expiring', [1], true]);
});

it('counts a day whose player leaves at once, and celebrates it when they are back', async () => {
  const { app, claim, days, today } = await play();
  const navigation = app.get(ServiceTypes.Navigation);
  claim();
  runInAction(() => (navigation.currentRoute = NavigationRouteName.Settings));
  await pass(kUntilAnswered);
  // Back at the goals for less than the celebration takes to load.
  days.celebrateIfDue();
  runInAction(() => (navigation.currentRoute = NavigationRouteName.GameList));
  await pass(kMinuteInMillis);
  expect([today(), shown]).toEqual(['7 completed', []]);
  // The attempt above showed nothing and used nothing up, so the celebration is still due. Two
  // calls in a row must open it once.
  days.celebrateIfDue();
  days.celebrateIfDue();
  await pass(kMinuteInMillis);
  expect(shown).toEqual(['celebration']);
});

it('celebrates a day that was counted in the season’s tour once the tour is over', async () => {
  const { app, claim, days } = await play();
  const { tour } = app.get(ScreenStoreTypes.SeasonPass);
  const setTouring = (isTouring: boolean) => runInAction(() => (tour.isSeasonPassIntroInProgress = isTouring));
  setTouring(true);
  claim();
  await pass(kUntilAnswered);
  expect(shown).toEqual([]);
  setTouring(false);
  // The end of the tour alone opens nothing in this test; the celebration comes with this call.
  days.celebrateIfDue();
  await pass(kSecondInMillis);
  expect(shown).toEqual(['celebration']);
});

it('believes no answer from before the claim, and takes back what the server refuses', async () => {
  const { app, claim, reminders, today } = await play();
  const fly = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(AppEvents.PglStreaksDooberEvent, fly);
  // Fetched before the claim, so this answer still says 6 days. Handed in after the claim, it must
  // not undo the 7th.
  const before = await asked(app.get(ServiceTypes.User).fetchPersonalChallenges(0));
  const answer = () =>
    app.get(DomainStoreTypes.Challenges).debugHandleFetchChallengesSuccess(before as IChallengesResponse);
  disturb(kClaim, 422);
  claim();
  answer();
  // Gives the rescheduling, which awaits several things, a chance to finish while the claim is
  // still unanswered.
  await pass(1);
  expect([today(), reminders()]).toEqual(['7 completed', [40, 42]]);
  await pass(kUntilAnswered);
  // The refusal brings back the count and the reminders from before the claim, and no keys have
  // flown. The same goal can then be claimed again, and the keys fly once.
  expect([today(), reminders()]).toEqual(['6 in_progress', [16, 18]]);
  expect(fly).not.toHaveBeenCalled();
  mend();
  claim();
  await pass(kUntilAnswered);
  expect(today()).toBe('7 completed');
  expect(fly).toHaveBeenCalledOnce();
});

it('celebrates nothing that another device has counted', async () => {
  const { claim, economy, today } = await play();
  const [waiting] = economy.rewards.unclaimedPersonalGoalItems;
  // Goes straight to the server with Maya's token, past the app, as a claim from her other device
  // would.
  void handle({
    method: 'POST',
    path: 'hubix/inventory_items/claim',
    query: {},
    body: { claimable_ids: waiting!.id },
    headers: { authorization: tokenOf({ id: kMaya }) },
  });
  await pass(kUntilAnswered);
  expect(today()).toBe('7 completed');
  turn('Goals', 'Reach it', null);
  await pass(5 * kSecondInMillis);
  claim();
  await pass(kUntilAnswered);
  // The app has learnt of the 7th day from the server, so its own claim is the day's second and
  // celebrates nothing.
  expect([today(), shown]).toEqual(['7 completed', []]);
});

it('explains itself at a player’s first claim', async () => {
  const game = await play();
  // Maya has seen the explanation, so the toggle makes her a player who has not. Her claim still
  // counts the day, but the explanation opens in place of the celebration.
  game.days.debugToggleFTUEFlag();
  expect(game.days.shouldShowDays).toBe(false);
  game.claim();
  await pass(kUntilAnswered);
  expect([game.today(), shown, game.bar()]).toEqual(['7 completed', ['explanation'], 440]);
});

it('keeps one player’s days from the next, who is told first what they are', async () => {
  const { claim, days, loginStore, reminders, signIn, today } = await play();
  claim();
  // Not awaited, as signing out and in need the time that passes next.
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  expect(reminders()).toEqual([]);
  turn('Goals', 'Greta’s progress', 'goals');
  void signIn('Greta');
  await pass(kMinuteInMillis);
  // The celebration still due to Maya must not open for Greta, who has no days and so gets no
  // reminders either.
  expect([today(), reminders(), days.shouldShowDays, shown]).toEqual(['0 in_progress', [], false, []]);
});
