// @vitest-environment jsdom
import { reaction, runInAction } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { createGame } from '@simulator/server/games/createGame';
import { players } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

/** They have tests of their own. */
vi.mock('../progress/ladderDialogs', () => ({
  showPreLadderAnimationDialogs: async () => {},
  showPostLadderAnimationDialogs: async () => {},
}));
afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [kDash, kComma, kTilde] = [1, 2, 3];
const press = (name: string) => turn('Solo series', name, true);

/** Maya has beaten Dot and Dash. Behind Comma there is a box. */
async function visit(name?: string) {
  const { app } = await play(name);
  // It belongs to the app that has just begun.
  const { LadderFlow } = await import('./LadderFlow');
  runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.SoloChallengeLadder));
  const series = app.get(ScreenStoreTypes.SoloChallenge);
  const store = series.soloChallengeStore;
  const flow = new LadderFlow(series, store.currentChallengeSequence!, async () => {});
  const { scene } = flow;
  const list = { scrollToGoal: vi.fn(), scrollToTop: vi.fn(), runTo: vi.fn() };
  // The list that is drawn has the rows of the ladder on screen.
  reaction(
    () => scene.ladder.challengeModel.id,
    ladderId => runInAction(() => (scene.list = { ladderId, ...list })),
    { fireImmediately: true },
  );
  const seen: string[] = [];
  const look = () => {
    const { sections } = scene.ladder;
    const boxes = sections.toReversed().map(section => scene.statusOfBox(section));
    const goals = scene.ladder.challengeModel.progress.map(goal => `${scene.statusOf(goal)} ${scene.starsOf(goal)}`);
    return { box: boxes[0], goals };
  };
  const tell = () => {
    const { box, goals } = look();
    return [goals[kComma], goals[kTilde], box].join(', ');
  };
  reaction(tell, text => seen.push(text));
  return {
    flow,
    list,
    look,
    series,
    seen,
    arePopupsHeld: () => app.get(ScreenStoreTypes.Popup).arePopupsSuppressed,
    dialogs: () => app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length,
    /** In a game that another device has begun. */
    win: async (goal_index: number, result: string) => {
      const game = { game_data: { game_lang: 'en', challenge_id: scene.ladder.challengeModel.id, goal_index } };
      await createGame(players.now[0]!, { create_type: 'SoloSeries', random_seed: 7, opponent_id: 11, game });
      press(result);
      await pass(500);
    },
  };
}

describe('a win that comes with the ladder open', () => {
  it('shows its stars, the way, the box and the next bot, in this order and once', async () => {
    const { arePopupsHeld, flow, seen, win } = await visit();
    const leave = flow.enter();
    await pass(3000);
    seen.length = 0;
    await win(kComma, '2 stars');
    expect([flow.isLadderEntryFlowInProgress, arePopupsHeld()]).toEqual([true, true]);
    await pass(8000);
    expect(seen).toEqual([
      'AboutToComplete 0, AboutToUnlock 0, Locked',
      'AboutToComplete 2, AboutToUnlock 0, Locked',
      'Completed 2, AboutToUnlock 0, Locked',
      'Completed 2, AboutToUnlock 0, AboutToComplete',
      'Completed 2, AboutToUnlock 0, Completed',
      'Completed 2, Unlocked 0, Completed',
    ]);
    expect([flow.isLadderEntryFlowInProgress, arePopupsHeld()]).toEqual([false, false]);
    leave();
  });

  it('moves at once after a tap', async () => {
    const { flow, look, win } = await visit();
    const leave = flow.enter();
    await pass(3000);
    await win(kComma, '2 stars');
    flow.finishMovement();
    await pass(50);
    expect([look().goals[kTilde], flow.isLadderEntryFlowInProgress]).toEqual(['Unlocked 0', false]);
    leave();
  });

  it('comes again where the player has left in the middle, and holds nothing meanwhile', async () => {
    const { arePopupsHeld, flow, look, win } = await visit();
    const leave = flow.enter();
    await pass(3000);
    await win(kComma, '1 star');
    leave();
    expect([flow.isLadderEntryFlowInProgress, flow.isMoving, arePopupsHeld()]).toEqual([false, false, false]);
    await pass(10_000);
    expect(look().goals[kComma]).toBe('AboutToComplete 0');
    const leaveAgain = flow.enter();
    await pass(8000);
    expect(look().goals[kComma]).toBe('Completed 1');
    leaveAgain();
  });
});

it('a better replay shows its new stars only, a worse one nothing', async () => {
  const { flow, look, seen, win } = await visit();
  const leave = flow.enter();
  await pass(3000);
  press('End the wait');
  await win(kDash, 'Maya wins: 3 stars');
  expect(look().goals[kDash]).toBe('AboutToCompleteMastery 2');
  await pass(5000);
  expect(look().goals[kDash]).toBe('Completed 3');
  seen.length = 0;
  press('End the wait');
  await win(kDash, '1 star');
  expect([flow.isLadderEntryFlowInProgress, seen]).toEqual([false, []]);
  leave();
});

it('the next ladder comes forward once the last bot is beaten; then the first can be looked at', async () => {
  const { flow } = await visit();
  const leave = flow.enter();
  await pass(3000);
  press('Finish the ladder');
  await pass(500);
  expect(flow.scene.selectedTab).toBe(0);
  await pass(10_000);
  expect([flow.scene.selectedTab, flow.isLadderEntryFlowInProgress]).toEqual([1, false]);
  flow.pressTab(0);
  await pass(10_000);
  expect(flow.scene.selectedTab).toBe(0);
  leave();
});

it('a new ladder introduces itself once, from the last bot down to the first', async () => {
  const { flow, list, look } = await visit('Greta');
  const leave = flow.enter();
  expect(new Set(look().goals)).toEqual(new Set(['Unlocked 0', 'AboutToLock 0']));
  await pass(10_000);
  expect([list.runTo.mock.calls[0], list.runTo.mock.calls.at(-1)]).toEqual([[0], [1]]);
  expect(look().goals.filter(goal => goal === 'Locked 0')).toHaveLength(8);
  leave();
  list.runTo.mockClear();
  const leaveAgain = flow.enter();
  await pass(10_000);
  expect(list.runTo).not.toHaveBeenCalled();
  leaveAgain();
});

it('an event that ends before the player’s eyes stays there until they know', async () => {
  const { dialogs, flow } = await visit();
  const leave = flow.enter();
  await pass(3000);
  press('End the event');
  await pass(15_000);
  expect([dialogs(), flow.scene.ladder.numberOfGoals]).toEqual([1, 9]);
  leave();
});
