/*
 * Tests how long a tile draft lasts, that only its first pick counts, and what a lost network or a
 * vanished dialog does. Fake timers move the clock, and overrides take the place of the stores.
 * These must be there before the draft is built, since TileDraft fetches its stores and works out
 * its time on creation.
 */
import { observable, runInAction } from 'mobx';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TileDraft } from './TileDraft';

const tiles = [
  { tile_id: 7, letter: 'V', tile_value: 5 },
  { tile_id: 8, letter: 'E', tile_value: 1 },
];
/**
 * Observable, because the draft waits for isOnline with when and would not notice a change in a
 * plain object.
 */
const network = observable({ isOnline: true });
const count = vi.fn();

/** What is on offer until so many seconds from now, in a game with so many moves. */
function offer({ seconds = 30, moves = 4, isFirstGame = false } = {}) {
  const timestamp = Date.now() / kSecondInMillis + seconds;
  const game = { moves_count: moves, game_data: { word_rivals_timestamp: { drafting_timestamp: { timestamp } } } };
  DependencyContainer.override(DomainStoreTypes.WordRivals, {
    game: game as never,
    gameId: 5017,
    isGameFTUE: isFirstGame,
    timePerTileDraft: 10,
    timePerTileDraftFtue: 20,
  });
  // Holds the ids of the tiles with which the draft closes its dialog.
  const taken: (number | undefined)[] = [];
  const draft = new TileDraft(tiles, undefined, ({ tile_id }) => taken.push(tile_id));
  return { draft, taken };
}

beforeEach(() => {
  vi.useFakeTimers();
  runInAction(() => (network.isOnline = true));
  count.mockClear();
  DependencyContainer.override(DomainStoreTypes.Connectivity, network).override(DomainStoreTypes.Analytics, { count });
  // Vitest runs the returned function after each test.
  return () => vi.useRealTimers();
});

// The nearer end wins: 4 seconds to the deadline beat the limit of 10, while 30 do not. The longer
// limit of 20 needs a first game with fewer than two moves.
it.each([
  [{ seconds: 4 }, 4, false],
  [{ seconds: 30 }, 10, false],
  [{ isFirstGame: true, moves: 1 }, 20, true],
  [{ isFirstGame: true, moves: 2 }, 10, false],
])('with %o there are %i seconds', (how, seconds, isExplained) => {
  const { draft } = offer(how);
  expect([draft.timerDuration, draft.isExplained]).toEqual([seconds * kSecondInMillis, isExplained]);
});

it('is over with the first tile, however many come after it', () => {
  const { draft, taken } = offer();
  vi.advanceTimersByTime(2500);
  draft.selectTile(tiles[1]!);
  draft.selectTile(tiles[0]!);
  draft.onTimeout();
  draft.end();
  expect(taken).toEqual([8]);
  const words = { counter: 'word_rivals', kingdom: 'draft', family: 'player', genus: 'E', attribute: '5017' };
  expect(count).toHaveBeenCalledExactlyOnceWith({ ...words, phylum: 'success', value: 2.5 });
});

it('takes nothing without a network, and any tile once that is back after the time is up', () => {
  runInAction(() => (network.isOnline = false));
  const { draft, taken } = offer();
  draft.selectTile(tiles[0]!);
  // One second over the limit of 10, so the pick counts as timed out.
  vi.advanceTimersByTime(11_000);
  draft.onTimeout();
  expect(taken).toEqual([]);
  runInAction(() => (network.isOnline = true));
  // Either tile may be taken, so only their number is checked.
  expect(taken).toHaveLength(1);
  expect(count).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ phylum: 'time_out' }));
});

it('counts a tile where the dialog has gone without one, and takes none', () => {
  const { draft, taken } = offer();
  draft.end();
  expect([count.mock.calls.length, taken]).toEqual([1, []]);
});
