// @vitest-environment jsdom
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SoloChallengeCreateGameSource } from '../models/SoloChallengeCreateGameSource';
import { disturb, phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kComma = 2;
const press = (name: string, value: unknown = true) => turn('Solo series', name, value);

/** Maya has a game against Comma on the board. */
async function play() {
  // The native side is not there to report where the player is, so the route is set by hand to the
  // board.
  const game = await playGame();
  const { app } = game;
  runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.Gameboard));
  // Five tickets leave enough for the game below and for the ones that the tests ask for after it.
  turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': 5 } });
  await pass(500);
  const ui = app.get(ScreenStoreTypes.SoloChallenge);
  const board = app.get(ScreenStoreTypes.Gameboard);
  void ui.createGame(kComma, SoloChallengeCreateGameSource.Energy);
  await pass(2000);
  // A guard for the tests below: they are about a game that is on the board, so a start that
  // failed shows up here and not as a puzzling result later.
  expect(board.attachedGame?.game_data.goal_index).toBe(kComma);
  return {
    ...game,
    ui,
    board,
    // Read anew with each call, since the page changes when the game ends.
    endPage: () => app.get(UtilTypes.GameboardSoloChallengeEOGModel).serializedModel,
  };
}
const games = () => countOf('POST hubix/games');

it('the board knows what a game has brought before the server has booked it', async () => {
  const { app, endPage } = await play();
  // There is no end page while the game is still running.
  expect(endPage()).toBeNull();
  const { serializedModel: goal } = app.get(UtilTypes.GameboardSoloChallengeModel);
  expect(goal).toMatchObject({ stars: 0, hasReward: true, starBoxes: [9, 18, 54], reachedStarBox: -1 });
  // With the messages held back no word of the booking arrives, so the values below must come from
  // what the board itself knows of the ended game.
  turn('Challenges', 'Messages', 'do not come');
  press('2 stars');
  await pass(100);
  expect(endPage()).toMatchObject({
    streak: 1,
    again: { tickets: 1 },
    next: { name: 'Tilde', tickets: 1, beaten: 0, ofTier: 3 },
    starBox: { stars: 7, starGoal: 9 },
  });
});

it.each([
  ['with all stars the bot has nothing left to give', 'Maya wins: 3 stars', undefined, 'Tilde'],
  ['after a defeat there is only the same again', 'Maya loses', { tickets: 1 }, undefined],
])('%s', async (_case, end, again, next) => {
  const { endPage } = await play();
  press(end);
  await pass(1000);
  // Three stars: the same bot is not offered again, and Tilde is next. A defeat: the same bot for
  // one ticket, and nobody next.
  expect([endPage()?.again, endPage()?.next?.name]).toEqual([again, next]);
});

it('whoever goes on before the game is booked gets one game, however often they press', async () => {
  const { ui, board } = await play();
  turn('Challenges', 'Messages', 'do not come');
  // The first fetch of the ladders fails as well, so the presses below cannot lean on a quick
  // refresh.
  disturb({ route: 'GET hubix/users/challenges', status: 0, times: 1 });
  press('2 stars');
  await pass(100);
  // Three presses in all, two to go on and one for a rematch, before the app knows that the game
  // is booked.
  for (const _ of [1, 2]) void ui.handleAdvanceRequested();
  void ui.handleRematchRequested();
  await pass(8000);
  // The two games are the one from `play` and a single new one. Its goal is 3, the one after
  // Comma's 2, so the first press has won over the rematch.
  expect([games(), board.attachedGame?.game_data.goal_index]).toEqual([2, kComma + 1]);
});

it('a game that was wanted at sign-out does not open for the next player', async () => {
  const { board, loginStore, network, signIn, ui } = await play();
  press('2 stars');
  await pass(1000);
  // Three seconds of delay keep the request for the next game under way when the sign-out begins
  // 100 milliseconds later.
  network.delay = 3000;
  void ui.handleAdvanceRequested();
  await pass(100);
  void loginStore.attemptLogout();
  await pass(20_000);
  // The delay goes before Greta signs in, so that her own start is not slowed and a late game
  // would have had time to show.
  network.delay = 0;
  void signIn('Greta');
  await pass(8000);
  expect(board.attachedGame).toBeUndefined();
});

it('no token is spent without a question: the board’s buttons say no price in tokens', async () => {
  const { app, ui } = await play();
  press('Maya loses');
  await pass(1000);
  const goal = ui.soloChallengeStore.currentChallenge!.getGoalForIndex(kComma)!;
  const next_attempt_at = new Date(Date.now() + kHourInMillis).toISOString();
  // An attempt that opens in an hour and can be had earlier for 20 coins is the case in which a
  // rematch would cost more than a ticket.
  runInAction(() => Object.assign(goal, { next_attempt_at, bypass_attempt_wait_coin_cost: 20 }));
  vi.spyOn(ui, 'ctaStatusOf').mockReturnValue('Tokens');
  void ui.handleRematchRequested();
  await pass(2000);
  // One dialog stands on the screen and no unlock has been sent: the press has led to the question
  // and not to the payment.
  expect([app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length, countOf('POST hubix/users/unlock')]).toEqual([1, 0]);
});
