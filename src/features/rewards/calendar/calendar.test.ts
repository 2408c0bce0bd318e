/*
 * Plays the daily calendar and the reward drawer through whole stores, with the simulated server
 * answering. Each test begins with play, which signs a player in at a fixed time and hands out the
 * stores. A test then moves the clock, lets time go by with pass and shapes the server's answers
 * with turn, disturb or the network's delay. What it checks is mostly the pair of last collected
 * day and whether another can be collected.
 */
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { HudWithRewardDrawerEvent } from '@/core/events/HudWithRewardDrawerEvent';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { claimDay } from '@simulator/server/calendars';
import { type Player, players } from '@simulator/server/players';
import { tellPurse } from '@simulator/server/purses';
import { MemoryNetwork } from '../../../../tools/test/MemoryNetwork';
import { disturb, phone } from '../../../../tools/test/player';
import { pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { DrawerMotion } from '../drawer/DrawerMotion';
import { RewardDrawerState } from '../drawer/RewardDrawerState';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** The middle of a month, so that there is a day before and one after. */
const kToday = Date.parse('2026-06-10T18:00:00Z');

/**
 * The clock is set before the sign-in, so that the calendar is read on 10 June whatever the real
 * date is. The sign-in isn't awaited: the five seconds of pass give it the time to finish before
 * the stores are handed out.
 */
async function play(name = 'Maya') {
  const stores = await playInMemory();
  vi.setSystemTime(kToday);
  void stores.signIn(name);
  await pass(5000);
  const calendar = stores.app.get(DomainStoreTypes.DailyLoginBonus);
  const economy = stores.app.get(DomainStoreTypes.Economy);
  return { ...stores, calendar, economy, drawer: stores.app.get(ScreenStoreTypes.RewardDrawer) };
}

it('gives one reward a day, in their order, also when the answer gets lost', async () => {
  const { calendar } = await play();
  // On the 10th the player has nine days behind them, so day 10 is the one that can be claimed.
  expect([calendar.activeCalendar?.id, calendar.lastCollectedDay]).toEqual(['june_28_days_82_payout', 9]);
  // The promise is taken first and awaited only after pass has let the time go by that the answer
  // needs. Boolean turns an undefined result into false.
  const claim = async () => {
    const claimed = calendar.claimDailyBonus();
    await pass(3000);
    return Boolean(await claimed);
  };
  turn('Mystery boxes', 'A claim', 'is refused');
  expect([await claim(), calendar.lastCollectedDay, calendar.canCollect]).toEqual([false, 9, true]);
  turn('Mystery boxes', 'A claim', 'is paid');
  expect([await claim(), calendar.lastCollectedDay, calendar.canCollect]).toEqual([true, 10, false]);

  // A day later, with two minutes for the calendar to notice it, day 11 is open.
  vi.setSystemTime(kToday + kDayInMillis);
  await pass(2 * kMinuteInMillis);
  expect(calendar.canCollect).toBe(true);
  // The claim itself reports failure, but five seconds later the calendar stands at 11 without a
  // second claim: the payment is learnt from the server.
  turn('Mystery boxes', 'A claim', 'is paid, but never confirmed');
  expect(await claim()).toBe(false);
  await pass(5000);
  expect([calendar.lastCollectedDay, calendar.canCollect]).toEqual([11, false]);
});

it('begins anew with the month, and with the next player', async () => {
  const { calendar, loginStore, signIn } = await play();
  // 10 June and 21 days make 1 July, so the calendar's id changes and the progress goes back from
  // 9 to 0.
  vi.setSystemTime(kToday + 21 * kDayInMillis);
  await pass(2 * kMinuteInMillis);
  expect([calendar.activeCalendar?.id, calendar.lastCollectedDay]).toEqual(['july_28_days_82_payout', 0]);
  expect(calendar.activeCalendar?.data.calendar_days).toHaveLength(31);
  void loginStore.attemptLogout();
  await pass(5000);
  expect(calendar.shouldDisplayFeature).toBe(false);
  void signIn('Hana');
  await pass(5000);
  expect([calendar.shouldDisplayFeature, calendar.lastCollectedDay]).toEqual([true, 0]);
});

it('shows the next player their own claim alone, however late the last one’s is answered', async () => {
  const { app, calendar, loginStore, signIn } = await play();
  const screens = app.get(ScreenStoreTypes.DailyLoginBonus);
  // The delay is set before the claim is sent, so that it holds for this claim.
  const claimLate = (delay: number) => {
    disturb({ route: 'PUT hubix/users/grant_calendar_bonus', delay });
    void screens.claimDailyBonus(calendar.lastCollectedDay + 1);
  };
  // Maya's answer is due at 14 seconds. By then she has logged out, and Greta, signed in at 6.5
  // seconds, has sent her own claim at 11.5, due at 19.5. The check at 16.5 falls between the two
  // answers: Maya's must neither end Greta's sequence nor show a dialog.
  claimLate(14_000);
  await pass(500);
  void loginStore.attemptLogout();
  await pass(6000);
  void signIn('Greta');
  await pass(5000);
  claimLate(8000);
  await pass(5000);
  const { dialogsOnScreen } = app.get(ScreenStoreTypes.Dialog);
  expect([screens.isCollectionSequenceInProgress, dialogsOnScreen.length]).toEqual([true, 0]);
});

it('lets other popups come when its drawer is closed, whatever closes it', async () => {
  const { drawer, setForeground } = await play();
  // The promise is asked for only once the drawer counts as opened by itself, and the returned
  // mock tells when it has resolved.
  const open = () => {
    drawer.setIsDrawerCurrentlyAutoPopped(true);
    drawer.setDrawerState(RewardDrawerState.Opening);
    const over = vi.fn();
    void drawer.getDrawerAutopoppedAndClosedPromise().then(over);
    return over;
  };
  // Where the drawer hasn't opened by itself there is nothing to wait for, so the promise resolves
  // at once.
  const none = vi.fn();
  void drawer.getDrawerAutopoppedAndClosedPromise().then(none);
  await pass(10);
  expect(none).toHaveBeenCalledOnce();
  for (const close of [
    () => drawer.setDrawerState(RewardDrawerState.Closed),
    () => setForeground(false),
    () => drawer.setMounted(false),
  ]) {
    const over = open();
    await pass(10);
    expect(over).not.toHaveBeenCalled();
    close();
    await pass(10);
    expect(over).toHaveBeenCalledOnce();
    // The second way of closing leaves the app in the background, so each round ends by bringing
    // it back for the next.
    setForeground(true);
  }
});

it('opens by itself also when the calendar comes late', async () => {
  const { app, drawer } = await play();
  const open = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(HudWithRewardDrawerEvent.OpenDrawer, open);
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(NavigationRouteName.GameList);
  await pass(10_000);
  // The route is already the game list, but no event comes while the drawer isn't mounted.
  expect(open).not.toHaveBeenCalled();
  drawer.setMounted(true);
  await pass(1000);
  expect(open).toHaveBeenCalledOnce();
});

it('is closed on both sides when a tablet shows the games beside the board, and still there afterwards', async () => {
  const { drawer } = await play();
  drawer.setMounted(true);
  drawer.setDrawerState(RewardDrawerState.Open);
  // A second mount without an unmount between them stands for two places that hold the drawer at
  // once. One unmount then leaves the other, so isMounted has to stay true.
  drawer.setMounted(true);
  expect(drawer.isOut).toBe(false);
  drawer.setMounted(false);
  expect(drawer.isMounted).toBe(true);
});

describe('a day that was claimed on another device', () => {
  // Claims day 10 directly at the server, past the app, so that the device still believes in day
  // 9.
  const claimElsewhere = (calendarId: string) => {
    const maya = players.now.find(({ name }) => name === 'Maya')!;
    claimDay(maya, calendarId, 10);
    return maya;
  };

  // Each row leaves in its own way at once and returns the way back, which the test calls after
  // the claim. The comma runs the first call before the function is returned. The last row doesn't
  // leave at all: it returns tellPurse, which takes the player.
  it.each([
    ['on the way back to the app', ({ setForeground }) => (setForeground(false), () => setForeground(true))],
    ['when the line is back', ({ setOnline }) => (setOnline(false), () => setOnline(true))],
    ['at once', () => tellPurse],
  ] satisfies [string, (played: Awaited<ReturnType<typeof play>>) => (player: Player) => unknown][])(
    'is ticked %s',
    async (_when, leave) => {
      const played = await play();
      const { calendar } = played;
      const comeBack = leave(played);
      await pass(2 * kMinuteInMillis);
      const maya = claimElsewhere(calendar.activeCalendar!.id);
      comeBack(maya);
      await pass(5000);
      expect([calendar.lastCollectedDay, calendar.canCollect]).toEqual([10, false]);
    },
  );

  it('is known to be claimed by the time that its claim has failed', async () => {
    const { calendar } = await play();
    claimElsewhere(calendar.activeCalendar!.id);
    // The day is read inside then, so the list shows what the calendar knew at the moment when the
    // claim ended, not three seconds later.
    const days: unknown[] = [];
    void calendar.claimDailyBonus().then(claimed => days.push(claimed, calendar.lastCollectedDay));
    await pass(3000);
    expect(days).toEqual([undefined, 10]);
  });
});

it('stays where it is when an answer comes that was written before the last claim', async () => {
  const { calendar, network, userStore } = await play();
  // The fetch is slowed by three seconds and the claim that follows isn't, so the older answer
  // arrives last. It must not take the calendar from 10 back to 9.
  network.delay = 3000;
  void userStore.fetchUserData({ force: true });
  await pass(100);
  network.delay = 0;
  void calendar.claimDailyBonus();
  await pass(5000);
  expect([calendar.lastCollectedDay, calendar.canCollect]).toEqual([10, false]);
});

it.each([
  ['no claim', undefined],
  ['an absurd one', { calendar_progress: 3, last_claimed_timestamp: 1e20 }],
])('is there also where the server tells of %s', async (_what, daily_calendar) => {
  // Set before play, because the sign-in already reads the user data. The absurd timestamp of 1e20
  // lies far beyond 8.64e15, the most milliseconds that a Date can hold.
  MemoryNetwork.between = (source, content) =>
    source === 'GET hubix/user_data' ? { ...(content as object), daily_calendar } : content;
  const { calendar } = await play();
  expect([calendar.shouldDisplayFeature, calendar.hasUncollectedDays]).toEqual([true, true]);
});

it('slides out only when there is something to show', async () => {
  const { drawer } = await play();
  const motion = new DrawerMotion(drawer);
  // Without a height the drawer stays at Opening, however long it waits. Once 120 is known it can
  // move and reaches Open.
  motion.move(true);
  await pass(1000);
  expect(drawer.drawerState).toBe(RewardDrawerState.Opening);
  motion.setHeight(120);
  await pass(1000);
  expect(drawer.drawerState).toBe(RewardDrawerState.Open);
});
