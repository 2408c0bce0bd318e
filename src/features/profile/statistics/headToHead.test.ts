/*
 * Checks the comparisons of `headToHead` against the stores of an app that `playAs` sets up, and
 * the shares with plain numbers.
 */
import { expect, it } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { pass } from '../../../../tools/test/playInMemory';
import { playAs } from '../../../../tools/test/players';
import { TimeFrame } from '../TimeFrame';
import { compareInGame, compareOverall, gameOf, sharesOf } from './headToHead';

it('compares the running game, the last one, and all of them as the server counts', async () => {
  const { app, statsStore } = await playAs('Maya');
  const gameStore = app.get(DomainStoreTypes.Game);
  const [running, last] = [TimeFrame.Current, TimeFrame.LastGame].map(frame => gameOf(frame, gameStore, 102));
  expect([running?.isActive, last?.isGameOver]).toEqual([true, true]);
  const { own, theirs } = compareInGame(running!);
  expect([own.totalScore, theirs.totalScore]).toEqual([running!.playersScore, running!.opponentsScore]);
  expect(own.bestMove).toBeGreaterThanOrEqual(own.averageMove!);

  // The promise is not awaited; `pass(1000)` comes before the stats are read. The test asks for
  // 101 but not for 102, whose figures are expected to be empty.
  void statsStore.fetchUserStats([101]);
  await pass(1000);
  const overall = compareOverall(statsStore.loggedInUserStats, statsStore.getStatsModel(102));
  expect(overall.own).toMatchObject({ bestMove: 112, averageMove: 20 });
  // `toEqual` passes over undefined properties, so just the graph is there, and empty.
  expect(overall.theirs).toEqual({ graph: [] });
});

it('shares out the bonus squares that both have caught, and none of nothing', () => {
  // Of four `dl` squares, 3 and 1 give 0.75 and 0.25. Neither has a `tl`, so both get 0.
  const { own, theirs } = sharesOf({ dl: 3, tl: 0, dw: 0, tw: 2 }, { dl: 1, tl: 0, dw: 4, tw: 0 });
  expect([own, theirs]).toEqual([
    { dl: 0.75, tl: 0, dw: 0, tw: 1 },
    { dl: 0.25, tl: 0, dw: 1, tw: 0 },
  ]);
});
