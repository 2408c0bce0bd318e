/*
 * Plays the whole app against an in-memory server to see that rewards are claimed once and never
 * lost. The tests disturb the way of a claim: no network, a refusal, a lost answer, a second
 * device, a killed app, a change of player. They then compare the goals on offer, the bar and the
 * number of claim requests. Further tests cover links to the goals and a server that cannot yet
 * tell whether there are goals. Time moves through pass, so the order of steps and the seconds
 * between them matter.
 */
import { autorun, runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playOn, playAs } from '../../../tools/test/players';
import { disturb as loseAnswers, phone } from '../../../tools/test/player';
import { tokenOf } from '@simulator/server/accounts';
import { controls } from '@simulator/server/control';
import { handle } from '@simulator/server/handle';
import { purseOf } from '@simulator/server/purses';

afterAll(phone.server.close);

const kChallenges = 'GET hubix/users/challenges';
const kClaim = 'POST hubix/inventory_items/claim';
/** Points on the bar when the world begins, and what the goal pays that waits to be claimed then. */
const kBar = 340;
const kWaiting = 50;
/** The bar after that claim: it is the seventh day in a row, which pays as well. */
const kBarAfter = kBar + kWaiting + 50;
/**
 * The player's id on the server, used for the second device's token and for looking into the
 * purse.
 */
const kMaya = 101;

type Game = Awaited<ReturnType<typeof playOn>>;

/**
 * Adds reads and a claim to a running game. It also wraps a game started again after killApp, so
 * both can be checked alike.
 */
function around(game: Game) {
  const store = game.app.get(DomainStoreTypes.PersonalGoals);
  const screens = game.app.get(ScreenStoreTypes.PersonalGoals);
  const offered = () => store.allClaimables.filter(({ isAcknowledged }) => !isAcknowledged);
  return {
    ...game,
    store,
    screens,
    /** The goals of the day whose rewards can be claimed. */
    offers: () => offered().map(({ goalIndex }) => goalIndex),
    bar: () => screens.displayProgress,
    /** As rows do. */
    claim() {
      // Collected before the claim, which acknowledges them and so empties what offered gives.
      const claimables = offered();
      const pointsOf = ({ challengeId, goalIndex }: (typeof claimables)[number]) =>
        store.getChallenge(challengeId)!.progress[goalIndex]!.rewards.personal_points!;
      const points = claimables.map(pointsOf).reduce((sum, each) => sum + each, 0);
      store.claimPersonalGoalClaimables(claimables);
      // The points reach the bar half a second later, so a test that looks after 800 or 900 ms
      // finds them added, and one that stops at 200 ms does not.
      setTimeout(() => screens.optimisticallyAddToProgress(points), 500);
    },
  };
}

async function play() {
  const game = await playAs('Maya');
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(3 * kSecondInMillis);
  return around(game);
}

function reach(goal: string) {
  turn('Goals', 'Goal', goal);
  turn('Goals', 'Reach it', null);
}

/** On the player's second device. */
const claimElsewhere = (claimable_ids: number) =>
  handle({
    method: 'POST',
    path: 'hubix/inventory_items/claim',
    query: {},
    body: { claimable_ids },
    headers: { authorization: tokenOf({ id: kMaya }) },
  });

it('keeps a claim while there is no network, and makes it once', async () => {
  const { app, bar, claim, offers } = await play();
  // The cast lets the test write the flag, and the action keeps MobX content with the change.
  const setOnline = (isOnline: boolean) =>
    runInAction(() => ((app.get(DomainStoreTypes.Connectivity) as { isOnline: boolean }).isOnline = isOnline));
  setOnline(false);
  claim();
  await pass(kMinuteInMillis);
  // The bar already shows 340 + 50 = 390 with no request sent. The other 50, for the seventh day,
  // come once the server has answered, which makes the 440 further down.
  expect([offers(), bar(), countOf(kClaim)]).toEqual([[], kBar + kWaiting, 0]);
  setOnline(true);
  await pass(kMinuteInMillis);
  expect([offers(), bar(), countOf(kClaim)]).toEqual([[], kBarAfter, 1]);
});

it('claims rewards together, fills the bar at once, and keeps it full while its box waits', async () => {
  const { bar, claim, offers, screens, store } = await play();
  const chain = screens.activePersonalChallenge(ChallengeType.PersonalWeeklyChallenge)!;
  const [, second] = chain.progress;
  // Indexes count from zero, so the chain stands at its second goal.
  expect(screens.getActiveGoalForChallenge(chain)?.index).toBe(1);
  reach('daily_goals 1: play_words_with_letter 1 Y');
  await pass(100);
  // The next goal of a chain does not take the place of one whose reward is still to come.
  reach(`weekly_chain 2: ${second!.type} 12 DL`);
  await pass(100);
  // The second goal is completed but unclaimed, so it stays the active one.
  expect([second!.completed, screens.getActiveGoalForChallenge(chain)?.index]).toEqual([true, 1]);
  await pass(5 * kSecondInMillis);
  expect([bar(), screens.areAllCompletedGoalsClaimed]).toEqual([kBar, false]);

  const seen: number[] = [];
  // An autorun runs at once and again on each change, so `seen` also catches values that would
  // show just briefly.
  autorun(() => seen.push(bar()));
  claim();
  // Nothing is on offer any more, yet the claimables stay in the store until the server has
  // answered.
  expect([offers(), store.allClaimables.length > 1]).toEqual([[], true]);
  await pass(10 * kSecondInMillis);
  // Several rewards went out in one request, and the bar rose from 340 to 500 in a single step
  // without falling back in between.
  expect([store.allClaimables, countOf(kClaim), seen]).toEqual([[], 1, [kBar, 500]]);
  expect([screens.showClaimableRewards, screens.getActiveGoalForChallenge(chain)?.index]).toEqual([true, 2]);
});

it('offers a goal again whose claim the server refuses, and pays once where its answer gets lost', async () => {
  const { bar, claim, offers, store } = await play();
  // The refusal comes after the bar has been filled ahead of time: 390 at first, then back to 340
  // with the goal at index 2 on offer again.
  disturb(kClaim, 422);
  claim();
  await pass(900);
  expect(bar()).toBe(kBar + kWaiting);
  await pass(10 * kSecondInMillis);
  expect([offers(), bar()]).toEqual([[2], kBar]);

  mend();
  // Here the server carries out the claim and its answer is lost. Repeating it must not pay again,
  // so the bar ends at 440.
  loseAnswers({ route: kClaim, isDone: true });
  claim();
  await pass(20 * kSecondInMillis);
  expect([store.allClaimables, bar()]).toEqual([[], kBarAfter]);
});

it('knows what another device has claimed, also at the same moment', async () => {
  const { bar, claim, screens, store } = await play();
  const challenge = screens.activeDailyGoalChallenge!;
  const [waiting] = store.allClaimables;
  claim();
  await pass(800);
  // Claims the same reward that this device claimed 800 ms before. It has to count once, so the
  // bar is 440 whichever claim came first.
  await claimElsewhere(waiting!.id);
  await pass(10 * kSecondInMillis);
  expect([store.allClaimables, bar()]).toEqual([[], kBarAfter]);
  expect(screens.isGoalCompleteAndClaimed(challenge, challenge.progress[2]!)).toBe(true);

  reach('daily_goals 1: play_words_with_letter 1 Y');
  await pass(5 * kSecondInMillis);
  await claimElsewhere(store.allClaimables[0]!.id);
  await pass(5 * kSecondInMillis);
  // This time just the other device has claimed, and its 40 points must arrive here too: 440 + 40
  // = 480.
  expect([store.allClaimables, bar()]).toEqual([[], kBarAfter + 40]);
  expect(screens.isGoalCompleteAndClaimed(challenge, challenge.progress[0]!)).toBe(true);
});

// Three ways to miss the news: the app in the background, no network, or a realtime link that is
// down while the rest works.
it.each(['is away', 'is offline', 'hears nothing'])(
  'stops offering a goal whose reward came and was claimed on another device while the player %s',
  async reason => {
    const { screens, setForeground, setOnline } = await play();
    const leave = (isGone: boolean) => {
      if (reason === 'is away') setForeground(!isGone);
      else if (reason === 'is offline') setOnline(!isGone);
      else turn('Realtime', 'Down', isGone);
    };
    const challenge = screens.activeDailyGoalChallenge!;
    const isDone = () => screens.isGoalCompleteAndClaimed(challenge, challenge.progress[0]!);
    reach('daily_goals 1: play_words_with_letter 1 Y');
    await pass(100);
    leave(true);
    await pass(5 * kSecondInMillis);
    // The goal was reached a moment ago, so its claimable is the last in the server's purse. The
    // id is read there because the app may not have heard of it.
    await claimElsewhere(purseOf({ id: kMaya }).claimables.at(-1)!.id);
    await pass(5 * kSecondInMillis);
    // Makes sure that the app really missed the claim, without which the check at the end would
    // prove nothing.
    expect(isDone()).toBe(false);
    leave(false);
    // With just the realtime link down, the app neither returns to the front nor comes online
    // again, so it is given 20 seconds instead of 5.
    await pass((reason === 'hears nothing' ? 20 : 5) * kSecondInMillis);
    expect(isDone()).toBe(true);
  },
);

// Closing the app and signing out must send the claim at once. A killed app and one without
// network cannot, and there the goal has to be on offer again after the next start.
it.each(['closes the app', 'loses the app', 'signs out', 'is offline'])(
  'loses nothing when the player claims and %s at once',
  async end => {
    const first = await play();
    first.claim();
    await pass(200);
    if (end === 'closes the app') first.setForeground(false);
    if (end === 'is offline') first.setOnline(false);
    if (end === 'signs out') void first.loginStore.attemptLogout();
    // A lost app gets no time at all, so it dies 200 ms after the claim.
    await pass(end === 'loses the app' ? 0 : kMinuteInMillis);
    const isSent = end === 'closes the app' || end === 'signs out';
    expect(countOf(kClaim) > 0).toBe(isSent);

    killApp();
    const again = around(await playOn('Maya'));
    // The first game may have left the app in the background or offline, so both are put right
    // before looking.
    again.setForeground(true);
    again.setOnline(true);
    await pass(5 * kSecondInMillis);
    // Either the claim arrived and the bar is at 440, or goal 2 is on offer again with the bar at
    // 340. A mixture of the two would mean a lost or doubled reward.
    expect([again.offers(), again.bar()]).toEqual(isSent ? [[], kBarAfter] : [[2], kBar]);
  },
);

it.each([
  ['beside the season, also where that is known a little later', 14, 'TabbedPersonalGoalsSeasonPassScreen'],
  ['alone where the server takes too long to tell of a season', 60, 'PersonalGoalsScreen'],
] as const)('opens a link to the goals %s', async (_, delay, route) => {
  await playAs('Maya');
  turn('Goals', 'Maya’s progress', 'season');
  // The app is started anew so that it has to ask for the challenges again, this time with the
  // delay set below.
  killApp();
  controls['PUT faults']!({ body: { route: kChallenges, delay: delay * kSecondInMillis } });
  const { app, screens } = around(await playOn());
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate');
  // Not awaited, as the link may wait for the season while pass moves the time on.
  void screens.executeDeepLink({ info: {} });
  await pass(11 * kSecondInMillis);
  // The whole list is compared, so a second navigation, say first to the plain screen and then to
  // the tabs, would fail.
  expect(navigate.mock.calls.map(([{ routeName }]) => routeName)).toEqual([NavigationRouteName[route]]);
});

it('has goals as soon as somebody can tell: a server that is out of order has not switched them off', async () => {
  // Starts from an empty phone, so that no earlier answer about the goals is left to go by.
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'goals');
  disturb('GET native/goals', 503);
  const { store } = around(await playOn());
  await pass(15 * kSecondInMillis);
  // The goals are not enabled, but the store also knows that it has had no answer, which differs
  // from being told that they are off.
  expect([store.isEnabled, store.hasFetchedNativeOptimization, store.told.isListAwaited]).toEqual([
    false,
    false,
    false,
  ]);
  mend();
  await pass(kMinuteInMillis);
  // The app recovers within a minute, without a restart.
  expect([store.isEnabled, store.hasHydratedChallenges, store.told.isListAwaited]).toEqual([true, true, false]);
});

it('sends no claim in the next player’s name', async () => {
  const { claim, loginStore, offers, screens, setOnline, signIn, store } = await play();
  setOnline(false);
  claim();
  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  setOnline(true);
  // Taken after the sign-out and the return of the network, so that the difference below holds
  // just what is sent from the next player's sign-in on.
  const before = countOf(kClaim);
  void signIn('Greta');
  await pass(kMinuteInMillis);
  // The bar is at 0 as well: the points added ahead of time must not pass to the next player.
  expect([countOf(kClaim) - before, offers(), store.isEnabled, screens.displayProgress]).toEqual([0, [], false, 0]);
  // With goals of their own, the next player must still not be offered what the first one left
  // unclaimed.
  turn('Goals', 'Greta’s progress', 'goals');
  await pass(5 * kSecondInMillis);
  expect([store.isEnabled, screens.sections.length > 3, offers()]).toEqual([true, true, []]);
});
