// @vitest-environment jsdom
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, skip } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play, playAs } from '../../../../tools/test/players';
import { CasualGameStatus } from './models/gameData';
import { CasualGameEventState } from './stores/CasualGameEventStore';

afterAll(phone.server.close);

type Game = Awaited<ReturnType<typeof play>>;

const kWheel = 7500;
const { BasicUnlocked, BonusForSale, BonusUnlocked, UnlockForSale } = CasualGameEventState;

function wheelOf({ app }: Game) {
  const store = app.get(DomainStoreTypes.CasualGameEvent);
  const event = () => store.getCasualGameEventById(kWheel)!;
  /** As its page does it. */
  const solve = (number: number) => {
    const { gameData } = event();
    const puzzles = gameData!.puzzles.map(puzzle =>
      puzzle.number === number ? { ...puzzle, status: CasualGameStatus.Complete } : puzzle,
    );
    return store.recordProgress(kWheel, 0, CasualGameStatus.Complete, 9, { ...gameData, puzzles });
  };
  const state = () => store.casualGameEventState(event());
  const solveAll = async (...numbers: number[]) => {
    for (const number of numbers) {
      void solve(number);
      await pass(kSecondInMillis);
    }
  };
  return { store, event, solve, solveAll, state, screens: app.get(ScreenStoreTypes.CasualGameEvent) };
}

it('opens in phases', async () => {
  const wheel = wheelOf(await playAs('Maya'));
  expect([wheel.state(), wheel.event().numberAvailablePuzzles]).toEqual([BasicUnlocked, 3]);
  await wheel.solveAll(1, 2, 3);
  expect([wheel.state(), wheel.event().progress]).toEqual([UnlockForSale, 3]);
  await skip(4 * kHourInMillis + kMinuteInMillis);
  expect([wheel.state(), wheel.event().numberAvailablePuzzles]).toEqual([BasicUnlocked, 3]);
});

it('keeps what was solved while the server is away, also when the app ends', async () => {
  const wheel = wheelOf(await playAs('Maya'));
  disturb('POST hubix/casual_games/record_progress', 503);
  await wheel.solveAll(1, 2);
  expect(wheel.event().progress).toBe(2);
  const again = wheelOf(await play());
  expect(again.event().progress).toBe(2);
  mend();
  const later = wheelOf(await play());
  expect([later.event().challengeModel.totalProgress, later.store.unsentRecords.size]).toEqual([2, 0]);
});
