/*
 * Checks which games are offered and in what order, for the player's own turns and for rematches.
 * Small fake games and overridden stores stand in for the app: `game` files a rivalry under the
 * opponent's number, the Stats override reads it back, and `sections` feeds the game list. Game 8
 * is on the board and opponent 9 has an active game in both tests.
 */
import { beforeEach, expect, it } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { GameModel } from '@/features/games';
import { PvpSortingMethod, type AfterTurnConfig } from '../models/AfterTurnConfigModel';
import { compareRematches, rematchCandidates, sortedYourTurnGames } from './ownGames';

type Rivalry = { streak: number; streak_deadline?: number; totalGamesPlayedWithCurrentPlayer?: number };

/** By opponent. */
const rivalries = new Map<number, Rivalry>();
/**
 * Not emptied between tests, unlike `rivalries`; each test fills the sections it reads.
 */
const sections: Record<string, readonly GameModel[]> = {};

/** Against the opponent of the same number. */
const game = (id: number, rivalry?: Rivalry, fields: object = {}) => {
  // Without a rivalry nothing is stored, so the statistics give undefined for that opponent.
  if (rivalry) rivalries.set(id, rivalry);
  return { id, opponent: { id }, isRematchAvailable: true, ...fields } as GameModel;
};
const idsOf = (games: readonly GameModel[]) => games.map(({ id }) => id);

beforeEach(() => {
  rivalries.clear();
  DependencyContainer.override(DomainStoreTypes.Stats, {
    getRivalryStatForOpponent: id => rivalries.get(id) as never,
  })
    .override(DomainStoreTypes.Game, { getActiveGames: () => [game(9)] })
    .override(ScreenStoreTypes.GameList, { getGamesInSection: section => sections[section] ?? [] })
    .override(ScreenStoreTypes.Gameboard, { attachedGameId: 8 });
});

it('offers the games that wait elsewhere, in their own order or by the end of a streak', () => {
  sections.YourTurn = [
    game(1, { streak: 3, streak_deadline: 500 }),
    game(2),
    game(3, { streak: 0, streak_deadline: 100 }),
    game(4, { streak: 2 }),
    game(5, { streak: 1, streak_deadline: 200 }),
    game(6, undefined, { isPracticeMode: true }),
    game(7, undefined, { isSoloSeries: true }),
    game(8),
  ];
  const sortBy = (pvpSortingMethod: PvpSortingMethod) =>
    DependencyContainer.override(ScreenStoreTypes.AfterTurn, { config: { pvpSortingMethod } as AfterTurnConfig });
  sortBy(PvpSortingMethod.OldestFirst);
  expect(idsOf(sortedYourTurnGames())).toEqual([1, 2, 3, 4, 5]);
  sortBy(PvpSortingMethod.StreakExpiration);
  // Only 5 (200) and 1 (500) have a streak with an end. Game 3 has a deadline of 100 but a streak
  // of 0, so it counts as endless like 2 and 4, and the three keep their order.
  expect(idsOf(sortedYourTurnGames())).toEqual([5, 1, 2, 3, 4]);
  // The list of the store must not be sorted in place.
  expect(idsOf(sections.YourTurn)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
});

it('offers a rematch first to those whom the player knows least', () => {
  sections.CompletedGames = [
    game(1),
    game(2, { streak: 3 }),
    game(3, { streak: 0, totalGamesPlayedWithCurrentPlayer: 12 }),
    game(9, { streak: 0, totalGamesPlayedWithCurrentPlayer: 1 }),
  ];
  sections.Results = [
    game(4, { streak: 3, streak_deadline: 100 }),
    game(5, { streak: 0, totalGamesPlayedWithCurrentPlayer: 4 }),
    game(6, undefined, { isRematchAvailable: false }),
    game(7),
  ];
  // 9 is out because its opponent is playing already, 6 because no rematch is available. Without a
  // streak, 4 games come before 12; at a streak of 3, the deadline puts 4 before 2; 1 and 7 have
  // no statistics and come last.
  expect(idsOf(rematchCandidates().toSorted(compareRematches))).toEqual([5, 3, 4, 2, 1, 7]);
});
