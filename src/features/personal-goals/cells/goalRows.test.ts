/*
 * Plays presses on goal rows against an in-memory server and checks what the row, the dialogs and
 * the events show as time passes. Each test starts with `playGoals`, which signs a player in and
 * brings the goals up, then builds rows straight from the store without drawing them. `turn`
 * changes what the server does, `disturb` and `mend` break and restore one request, and `pass`
 * moves time on. Most presses aren't awaited, so that a test can look at the states in between.
 */
import type { HostInstance } from 'react-native';
import { expect, it, vi } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { SeasonPassVIPUnlockFlowResult, type PointsFlightRequest } from '@/features/season-pass';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, playAs } from '../../../../tools/test/players';
import { PersonalGoalsGoalCellStatus as Status } from '../models/PersonalGoalsGoalCellStatus';

/** A day's first claim is celebrated. */
vi.mock('../days/dayDialogs', () => ({ showInfoDialog: () => {}, showMilestoneDialog: async () => ({}) }));

/**
 * Names the request that a claim sends. `countOf` and `disturb` both take it in this form.
 */
const kClaims = 'POST hubix/inventory_items/claim';
/** Their places among the goals of the day, in the server's plan. */
const [kOpen, kWaiting] = [0, 2];

/**
 * Stands in for the drawn reward image and answers at once with x, y, width and height. The flight
 * test expects this x of 20 in its request.
 */
const picture = {
  measureInWindow: (tell: (...place: number[]) => void) => tell(20, 300, 24, 19),
} as Partial<HostInstance> as HostInstance;

/**
 * Gives each test its own player, stores and modules. The row and the press are imported only once
 * the player is in and the goals have had five seconds to arrive.
 */
async function playGoals() {
  const played = await playAs();
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(5 * kSecondInMillis);
  const { app } = played;
  const [{ GoalRow }, { pressGoal }] = await Promise.all([import('./GoalRow'), import('./pressGoal')]);
  return {
    ...played,
    dialogs: app.get(ScreenStoreTypes.Dialog),
    pressGoal,
    events: app.get(ServiceTypes.EventEmitter),
    screen: app.get(ScreenStoreTypes.PersonalGoals),
    rowOf(index: number, type: ChallengeType = ChallengeType.PersonalDailyGoal) {
      // Looked up anew on each call, so a row built after a claim starts from the state of that
      // moment.
      const challenge = app.get(ScreenStoreTypes.PersonalGoals).activePersonalChallenge(type)!;
      const row = new GoalRow(challenge, challenge.progress[index]!);
      row.takeRewardImage(picture);
      row.mount();
      return row;
    },
  };
}

// Nobody listens for the flight here, so the row has to fold without word of a landing.
it('claims a goal once and folds, also where no header flies its points', async () => {
  const { pressGoal, rowOf, screen } = await playGoals();
  const row = rowOf(kWaiting);
  const hold = vi.fn();
  const before = screen.displayProgress;
  expect(row.uiStatus).toBe(Status.Completed);
  // The first press marks the row as busy before it awaits anything, so the second returns at once
  // and only one claim is sent.
  for (const _ of [1, 2]) void pressGoal(row, hold);
  await pass(600);
  expect([row.uiStatus, row.isFolded, hold.mock.calls]).toEqual([Status.Claiming, false, [[true]]]);
  // The bar counts the points while the row is still claiming, before it folds.
  expect(screen.displayProgress).toBe(before + row.points);
  await pass(5 * kSecondInMillis);
  expect([row.uiStatus, row.isFolded, hold.mock.calls]).toEqual([Status.Claimed, true, [[true], [false]]]);
  expect(countOf(kClaims)).toBe(1);
  // The old row ends as claimed, but a new row for the same goal finds it claimed already and
  // starts as archived.
  expect(rowOf(kWaiting).uiStatus).toBe(Status.Archived);
});

it('folds as soon as its points have landed, and then points to the next goal', async () => {
  const { events, pressGoal, rowOf } = await playGoals();
  const [row, finished, next] = [rowOf(kWaiting), vi.fn(), vi.fn()];
  events.addListener(AppEvents.PglCellBannerAnimationFinishedEvent, finished);
  // Plays the header's part: it says after 900 ms that the points have landed. At 950 ms the row
  // is therefore folded, while the end of its animation is told only within the next 300 ms.
  events.addListener(AppEvents.PglDooberEvent, ({ finishedEventName, x }: PointsFlightRequest) => {
    expect(x).toBe(20);
    setTimeout(() => events.emitWithType(finishedEventName, true), 900);
  });
  // Listens at other goals of the same challenge, not at the pressed one, whose index is 2.
  // Exactly one of them may be highlighted.
  for (const index of [0, 1, 4]) {
    events.addListener(`${AppEvents.PglHighlightGoalRequest}${row.challenge.id}${index}`, next);
  }
  void pressGoal(row);
  await pass(950);
  expect([row.isFolded, finished.mock.calls.length]).toEqual([true, 0]);
  await pass(300);
  expect(finished).toHaveBeenCalledExactlyOnceWith(row.challenge, row.goal);
  expect(next).toHaveBeenCalledOnce();
});

it('waits for a reward that comes after its goal, and says when none comes', async () => {
  const { dialogs, pressGoal, rowOf } = await playGoals();
  const row = rowOf(kOpen);
  // Has to come before the goal is reached, or the reward could arrive along with it.
  turn('Goals', 'Rewards', 'do not come');
  turn('Goals', 'Reach it', null);
  await pass(kSecondInMillis);
  // Completed without anything to claim is the state in which a press waits for the reward.
  expect([row.uiStatus, row.goalClaimables.length]).toEqual([Status.Completed, 0]);
  void pressGoal(row);
  await pass(7 * kSecondInMillis);
  const waiting = dialogs.dialogsOnScreen.at(-1);
  await pass(3 * kSecondInMillis);
  // After seven seconds the spinner is still up; by ten the error has taken its place.
  expect(dialogs.dialogsOnScreen.at(-1)).not.toBe(waiting);
  // The press lasts until this dialog is dismissed. Left open, it would keep the row busy and the
  // next press would do nothing.
  void dialogs.dialogsOnScreen.at(-1)!.dismiss();
  await pass(kSecondInMillis);
  expect([dialogs.isShowingDialog, row.uiStatus, countOf(kClaims)]).toEqual([false, Status.Completed, 0]);

  void pressGoal(row);
  await pass(3 * kSecondInMillis);
  // The reward comes three seconds into the second wait, so the spinner closes and the claim goes
  // out without another press.
  turn('Goals', 'Rewards', 'come after a moment');
  await pass(7 * kSecondInMillis);
  expect([dialogs.isShowingDialog, row.uiStatus, countOf(kClaims)]).toEqual([false, Status.Claimed, 1]);
});

it('offers a goal again whose claim is refused', async () => {
  const { pressGoal, rowOf } = await playGoals();
  const row = rowOf(kWaiting);
  disturb(kClaims, 400);
  void pressGoal(row);
  await pass(20 * kSecondInMillis);
  // Back to completed, not stuck in claiming, a state in which presses are ignored.
  expect([row.uiStatus, row.isFolded]).toEqual([Status.Completed, false]);
  mend();
  void pressGoal(row);
  await pass(6 * kSecondInMillis);
  expect(row.uiStatus).toBe(Status.Claimed);
});

it('leads to where the goal counts', async () => {
  const { app, pressGoal, rowOf, screen } = await playGoals();
  // Keeps the link from being followed, so that the test ends at the parameters handed over.
  const follow = vi.spyOn(app.get(ScreenStoreTypes.DeepLink), 'handleParameters').mockResolvedValue();
  const row = rowOf(kOpen);
  await pressGoal(row);
  expect(follow).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ qv_action: 'game' }));
  expect(screen.gameboardTooltipDeeplinkData?.personalGoalModel).toBe(row.goal);
});

it('opens the locks of premium goals once the pass is bought from one of them', async () => {
  const { events, pressGoal, rowOf } = await playGoals();
  const row = rowOf(0, ChallengeType.PersonalPremiumDailyGoal);
  // Says that the pass can be bought and that no purchase is on screen, so the animation needn't
  // wait for one to close.
  const season = { showVIPUnlockDialog: vi.fn().mockResolvedValue(true), isShowingVIPPurchaseFlow: false };
  const { DependencyContainer } = await import('@/core/container');
  DependencyContainer.override(ScreenStoreTypes.SeasonPass, season as never);
  const heard: string[] = [];
  const { PrepareForPremiumGoalUnlockAnimation: prepare, ShowPremiumGoalUnlockAnimation: show } = AppEvents;
  for (const event of [prepare, show]) events.addListener(event, () => heard.push(event));
  const end = (result: SeasonPassVIPUnlockFlowResult) =>
    events.emitWithType(AppEvents.SeasonPassVIPUnlockFlowResult, result);

  // Nobody has pressed yet, so this success belongs to another purchase and opens nothing.
  end(SeasonPassVIPUnlockFlowResult.Success);
  await pressGoal(row);
  end(SeasonPassVIPUnlockFlowResult.Canceled);
  // The cancelled purchase has ended the waiting, so a later success no longer concerns the row.
  end(SeasonPassVIPUnlockFlowResult.Success);
  await pass(kSecondInMillis);
  expect(heard).toEqual([]);
  await pressGoal(row);
  end(SeasonPassVIPUnlockFlowResult.Success);
  // The locks open 150 ms after the preparation: at 100 ms only the first event is out, at 200 ms
  // both.
  await pass(100);
  expect(heard).toEqual([prepare]);
  await pass(100);
  expect(heard).toEqual([prepare, show]);
});
