/*
 * Plays the automatic start of a ladder's first game through the whole app, with phone and server
 * simulated in memory. Each test launches the app through the local helper, which lets time pass
 * before it hands out the stores, then compares what the stores say with the number of games
 * requested.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';
import { kAutoStart } from './AutoStartStore';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Greta has played against others, and never on a ladder. */
async function play(name = 'Greta') {
  const game = await playGame(name);
  const { app } = game;
  // The store first loads its saved state and then waits for the games to be fetched, so nothing
  // has begun right after launch.
  await pass(3000);
  const home = app.get(ScreenStoreTypes.GameList);
  return {
    ...game,
    ladders: app.get(DomainStoreTypes.SoloChallenge),
    autoStart: app.get(kAutoStart),
    tickets: () => app.get(DomainStoreTypes.Energy).energy(EnergyType.SoloSeriesEnergy),
    isListed: () => home.getGamesInSection('YourTurn').some(({ isSoloSeries }) => isSoloSeries),
  };
}
const begun = () => countOf('POST hubix/games');

it('players who have begun other games find the first bot waiting: for free, and once on all their devices', async () => {
  const { ladders, tickets } = await play();
  expect([ladders.mostRecentGame?.game_data, tickets(), begun()]).toMatchObject([
    { auto_start: true, goal_index: 0 },
    5,
    1,
  ]);
  // Two more launches, the second after a reset. Either the saved ladder id or the ladder's
  // fetched games are enough to prevent another start.
  killApp();
  await play();
  killApp();
  await phone.reset();
  await play();
  expect(begun()).toBe(1);
});

it('shows as a game while no other waits, for a day; else the card leads to it', async () => {
  const { app, autoStart, isListed, ladders } = await play();
  const game = ladders.mostRecentGame!;
  // Other games await Greta's move, so this one is kept off the list.
  expect([isListed(), autoStart.isHeldBack(game)]).toEqual([false, true]);
  const openGame = vi.spyOn(app.get(DomainStoreTypes.Game), 'openGame').mockReturnValue();
  const series = app.get(ScreenStoreTypes.SoloChallenge);
  const { nextBotOf, statusOnHome } = await import('../home/nextBot');
  const { pressOnHome } = await import('../home/pressOnHome');
  const next = nextBotOf(series)!;
  expect(statusOnHome(series, next.goal, next.ladder)).toBe('Free');
  await pressOnHome(series, next);
  expect(openGame).toHaveBeenCalledExactlyOnceWith(game.id);
  // The empty list stands for no other game waiting, which leaves age as the only thing that can
  // hide it.
  expect(autoStart.canShowAutoStartGame([], game)).toBe(true);
  await skip(kDayInMillis);
  expect(autoStart.canShowAutoStartGame([], game)).toBe(false);
  // Whoever wants no more of them keeps the one that has begun.
  vi.spyOn(app.get(DomainStoreTypes.Settings), 'optedIntoSoloChallengeAutoStart', 'get').mockReturnValue(false);
  expect(autoStart.isHeldBack(game)).toBe(false);
});

it('comes to nobody who has climbed', async () => {
  const { autoStart } = await play('Maya');
  // Spreading runs the generator to its end, so this is the sole objection: every other condition
  // is met.
  expect([[...autoStart.reasonsAgainst()], begun()]).toEqual([['player has started games already'], 0]);
});
