// @vitest-environment jsdom
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { disturb, phone } from '../../../../tools/test/player';
import { pass, skip, turn } from '../../../../tools/test/playInMemory';
import { countOf, playAs } from '../../../../tools/test/players';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';

afterAll(phone.server.close);

const games = () => countOf('POST hubix/games');
const flash = (runs: boolean) => turn('Flash ladder', 'A flash ladder runs', runs);

async function play() {
  const game = await playAs();
  const { nextBotOf } = await import('./nextBot');
  const { pressOnHome } = await import('./pressOnHome');
  const { app } = game;
  const common = app.get(ScreenStoreTypes.SoloChallengeCommon);
  const home = app.get(ScreenStoreTypes.GameList);
  const press = (kind: SoloChallengeMultiType = SoloChallengeMultiType.MAIN) => {
    const series = common.getStoreByMultiType(kind);
    const next = nextBotOf(series);
    if (next) void pressOnHome(series, next);
  };
  return {
    ...game,
    press,
    dialogs: app.get(ScreenStoreTypes.Dialog),
    cards: () => home.sections.map(({ type }) => type).filter(type => type.includes('CreateYourTurn')),
    rows: () => home.getGamesInSection('YourTurn').filter(({ isSoloSeries }) => isSoloSeries).length,
  };
}

it('a press on the card begins one game, which takes its place', async () => {
  const { cards, press, rows } = await play();
  expect([cards(), rows()]).toEqual([['SoloChallengeCreateYourTurn'], 0]);
  press();
  press();
  await pass(3000);
  expect([games(), cards(), rows()]).toEqual([1, [], 1]);
});

it('whoever lacks tickets is asked; after a no nothing has happened', async () => {
  const { cards, dialogs, press } = await play();
  turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': 0 } });
  await pass(3000);
  press();
  await pass(3000);
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
  void dialogs.dialogsOnScreen[0]!.dismiss();
  await pass(2000);
  expect([games(), cards()]).toEqual([0, ['SoloChallengeCreateYourTurn']]);
});

it('the card comes back when no game has come', async () => {
  const { cards, press } = await play();
  disturb({ route: 'POST hubix/games', status: 503, times: 9 });
  press();
  await pass(60_000);
  expect(cards()).toEqual(['SoloChallengeCreateYourTurn']);
});

it('no token is spent without a question where the card names no price', async () => {
  const { app, dialogs } = await play();
  const { pressOnHome } = await import('./pressOnHome');
  const series = app.get(ScreenStoreTypes.SoloChallenge);
  const ladder = series.soloChallengeStore.currentChallenge!;
  // Dash takes no tickets, and rests.
  const goal = ladder.getGoalForIndex(1)!;
  vi.spyOn(series, 'ctaStatusOf').mockReturnValue('Tokens');
  void pressOnHome(series, { goal, ladder });
  await pass(3000);
  expect([dialogs.dialogsOnScreen.length, countOf('POST hubix/users/unlock')]).toEqual([1, 0]);
});

it('no film starts where the card names no price: the ladder offers it', async () => {
  const { app } = await play();
  const { pressOnHome } = await import('./pressOnHome');
  const series = app.get(ScreenStoreTypes.SoloChallenge);
  const ladder = series.soloChallengeStore.currentChallenge!;
  vi.spyOn(series, 'ctaStatusOf').mockReturnValue('WatchToEarn');
  const film = vi.spyOn(series, 'createGameAfterWatchToEarn');
  const open = vi.spyOn(series, 'navigateToLadder');
  // Dash takes no tickets.
  void pressOnHome(series, { goal: ladder.getGoalForIndex(1)!, ladder });
  await pass(3000);
  expect([film.mock.calls.length, open.mock.calls.length]).toEqual([0, 1]);
});

it('a token is asked for where the card says coins: the server takes tokens first', async () => {
  const { app } = await play();
  flash(true);
  await pass(2000);
  const { pressOnHome } = await import('./pressOnHome');
  const series = app.get(ScreenStoreTypes.FlashSoloChallenge);
  const ladder = series.soloChallengeStore.currentChallenge!;
  const goal = ladder.getGoalForIndex(0)!;
  vi.spyOn(series, 'ctaStatusOf').mockReturnValue('Tokens');
  vi.spyOn(series, 'canWatchToEarnForGoal').mockReturnValue(false);
  const spend = vi.spyOn(series, 'createGameAfterTokenSpend').mockResolvedValue(null);
  void pressOnHome(series, { goal, ladder });
  await pass(1000);
  expect(spend).toHaveBeenCalledWith(0, ladder, true);
});

it('a ladder of a few days comes and goes by itself, with a game of its own', async () => {
  const { app, cards, press } = await play();
  const store = app.get(DomainStoreTypes.FlashSoloChallenge);
  expect([cards().length, store.upcomingSoloChallenges.length]).toEqual([1, 1]);
  flash(true);
  await pass(2000);
  expect(cards()).toHaveLength(2);
  press(SoloChallengeMultiType.FLASH);
  await pass(3000);
  press();
  await pass(3000);
  expect([games(), cards()]).toEqual([2, []]);
  await skip(3 * kDayInMillis);
  await pass(2 * kMinuteInMillis);
  expect([store.currentChallenge, store.mostRecentGame]).toEqual([null, undefined]);
});
