/*
 * Runs the app in memory against the simulated server and checks what the board shows and says
 * about goals. The play helper signs a player in, switches on a scenario with goals under way and
 * returns the stores along with a way to open games. Tests then advance goals on the server, move
 * the clock or change the route, and read the list, the badge and the two kinds of reminder. Time
 * has to be passed after each such step, since the results arrive asynchronously.
 */
import { runInAction } from 'mobx';
import { afterAll, expect, it, vi } from 'vitest';
import { GameUIState } from '@/core/bridge/GameUIState';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { goalsOf } from '@simulator/server/goals/goals';
import { advance } from '@simulator/server/goals/progress';
import { playerByName } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { pass, skip, turn } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';

afterAll(phone.server.close);

/**
 * Gives undefined, not an empty list, when there are no goals for the board.
 */
const typesOf = (goals: readonly PersonalGoalDefinition[] | null) =>
  goals?.map(({ personalGoalModel }) => personalGoalModel.type);

/** Brings one of the day's goals on, on the server. */
async function bringOn(index: number, count: number) {
  const maya = playerByName('Maya')!;
  const daily = goalsOf(maya).find(({ name }) => name === 'daily_goals')!;
  // Progress is handed over as one count per daily goal, in their order. With three goals, an
  // index of 1 and a count of 1 this is [0, 1, 0].
  advance(
    maya,
    daily,
    daily.goals.map((_, place) => (place === index ? count : 0)),
  );
  // Leaves time for the server's change to reach the stores.
  await pass(kSecondInMillis);
}

async function play() {
  const game = await playAs('Maya');
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  turn('Goals', 'Maya’s progress', 'goals');
  await pass(3 * kSecondInMillis);
  const goals = game.app.get(ScreenStoreTypes.PersonalGoals);
  return {
    ...game,
    goals,
    board: game.app.get(UtilTypes.GameboardPersonalGoalsListModel),
    /** What the board's reminder would be about: as a game opens, and after a move. */
    reminders: () => [
      goals.shouldShowGameboardReminderTooltip && goals.goalToRemindOf?.personalGoalModel.type,
      goals.shouldShowGameboardReminderTooltipAfterMove && goals.goalToRemindOf?.personalGoalModel.type,
    ],
    // Closes the board first, so that each call is a fresh opening even for the same game, and
    // returns once the opening has had a second to settle.
    async open(id: number) {
      gameboard.close();
      await pass(100);
      gameboard.open(id);
      await pass(kSecondInMillis);
    },
  };
}

const kGame = 5001;
const kOtherGame = 5002;

it('lists what the game counts for: first what waits to be claimed, and nothing that is locked', async () => {
  const { app, board, goals, open } = await play();
  // Before a game is open there is no list at all, and no badge.
  expect([goals.activeGoalsListForGameboard, board.serializedModel.badgeVisible]).toEqual([null, false]);
  await open(kGame);
  expect(typesOf(goals.activeGoalsListForGameboard)?.slice(0, 3)).toEqual([
    'greater_than_point',
    'play_words_with_letter',
    'word_length',
  ]);
  expect(typesOf(goals.activeGoalsListForGameboard)).not.toContain('bingo');
  expect(board.serializedModel).toEqual({
    badgeVisible: true,
    claimableGoalsAreAvailable: true,
    seasonPassEnabled: false,
    showEOGReminder: true,
  });
  // Compared by identity below: progress that changes none of the flags must yield the very same
  // object, so that whoever watches the model sees no change.
  const told = board.serializedModel;
  await bringOn(1, 1);
  expect(board.serializedModel).toBe(told);

  // A solo game played offline counts for no goals, so the list goes back to null while the game
  // stays open.
  runInAction(() => (app.get(DomainStoreTypes.Game).getGame(kGame)!.create_type = 'offline_solo_play'));
  expect(goals.activeGoalsListForGameboard).toBe(null);
});

it('reminds of what a move has brought on, and of nothing for a day after a reminder or a look', async () => {
  const { app, goals, open, reminders } = await play();
  const hasSpoken = () => app.get(ScreenStoreTypes.PopupEvents).hasExplained(kGame);
  await open(kGame);
  // Opening a game is enough for the first kind of reminder; the second needs a move that brought
  // something on.
  expect(reminders()).toEqual(['play_words_with_letter', false]);
  await bringOn(1, 1);
  expect(reminders()[1]).toBe('word_length');
  // Wanting to remind does not yet use up the game's explanation; noting the reminder does.
  expect(hasSpoken()).toBe(false);
  goals.noteReminder();
  expect(hasSpoken()).toBe(true);
  await bringOn(1, 1);
  expect(reminders()).toEqual([false, false]);
  // The silence belongs to the player, not to the game: another game stays quiet too.
  await open(kOtherGame);
  expect(reminders()).toEqual([false, false]);

  // Once a day has passed the reminder is due again. The look at the panel that follows must
  // silence it just as a shown reminder does.
  await skip(kDayInMillis);
  await open(kGame);
  expect(reminders()[0]).toBeTruthy();
  goals.markPersonalGoalsListGameboardInteraction();
  await bringOn(4, 1);
  expect(reminders()).toEqual([false, false]);
});

// A reminder may be due and still be refused: the check happens again at the moment of showing.
it('keeps what a last move has brought on from lying over the result', async () => {
  const { app, open, reminders } = await play();
  const { showGameboardReminderTooltip } = await import('./showGoalsOverBoard');
  await open(kGame);
  await bringOn(1, 1);
  const board = app.get(ScreenStoreTypes.Gameboard);
  // Only the state is replaced, with the rest of the board's real UI state kept. Restoring it
  // shows that the end of the game alone held the reminder back.
  const state = vi
    .spyOn(board, 'gameUIState', 'get')
    .mockReturnValue({ ...board.gameUIState!, gameState: GameUIState.EOG });
  expect([reminders()[1], await showGameboardReminderTooltip()]).toEqual(['word_length', false]);
  state.mockRestore();
  expect(await showGameboardReminderTooltip()).toBe(true);
});

it('reminds of the goal whose link has led into the game, unless the player stays at home or leaves', async () => {
  const { app, goals, loginStore, open, reminders, signIn } = await play();
  // Silences the ordinary reminders first, so whatever is reminded of below can come only from the
  // link.
  goals.markPersonalGoalsListGameboardInteraction();
  await open(kGame);
  const link = goals.activeGoalsListForGameboard!.find(
    ({ personalGoalModel }) => personalGoalModel.type === 'word_length',
  );
  const goTo = (route: NavigationRouteName) =>
    runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = route));
  const follow = () => goals.setGameboardTooltipDeeplinkData(link!);
  follow();
  expect(reminders()).toEqual(['word_length', false]);

  // One second at home is shorter than the 1500 milliseconds after which the link is forgotten,
  // and going on to the board stops that timer. The further second therefore does no harm.
  goTo(NavigationRouteName.GameList);
  await pass(kSecondInMillis);
  goTo(NavigationRouteName.Gameboard);
  await pass(kSecondInMillis);
  expect(reminders()[0]).toBe('word_length');
  // Two seconds at home exceed the limit, so both the reminder and the stored link are gone.
  goTo(NavigationRouteName.GameList);
  await pass(2 * kSecondInMillis);
  expect([reminders()[0], goals.gameboardTooltipDeeplinkData]).toEqual([false, null]);

  // Follows the link once more and then changes players: neither the link nor the time of the last
  // look may pass to the next one.
  follow();
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  void signIn('Greta');
  await pass(6 * kSecondInMillis);
  expect([goals.gameboardTooltipDeeplinkData, goals.lastPersonalGoalsListGameboardInteractionTime]).toEqual([null, 0]);
});
