/*
 * Measures how the sectioned list of games follows one new move among 3000 games. Records go
 * through `merge` into the game store, the list reads them through an overridden store in the
 * container, and an autorun keeps its sections up to date. Each run sends the running game again
 * with one move more.
 */
import { autorun } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GameRecord } from '@/features/games';
import { GameListSectionData } from '@/features/games-list/models/GameListSectionData';
import { compare, type Bench } from './Bench';
import { bindGames } from './bindAll';

const kGames = 3000;
const kMe = 101;
const kRival = 202;
/** The one game that goes on: in all others the rival has given up. */
const kRunning = 1;

const users = [kMe, kRival].map(id => ({ id, vantrel_account_id: 9000 + id, name: `Player ${id}` }));
const word = { from_x: 3, to_x: 8, text: 'QUARTZ', words: ['QUARTZ'], points: 74 };
const resignation = { from_x: 99, from_y: 0, to_x: 0, to_y: 0, points: 0 };
/** In no order, like the games of a player. */
const ageOf = (id: number) => (id * 7919) % kGames;
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

function recordOf(id: number, moveCount: number): GameRecord {
  // Game 1 gets words only. Another game gets a word from me, then the rival's resignation. Each
  // move is a minute younger than the one before, and ids leave room for 1000 moves a game.
  const moves = Array.from({ length: moveCount }, (_, move_index) => ({
    ...(id === kRunning || move_index === 0 ? { ...word, from_y: move_index, to_y: move_index } : resignation),
    id: id * 1000 + move_index,
    game_id: id,
    user_id: move_index % 2 ? kRival : kMe,
    move_index,
    created_at: minutesAgo(60 * ageOf(id) + 600 - move_index),
  }));
  const fields = { create_type: 'InviteFriend', created_by_user_id: kMe, game_data: { game_lang: 'en' } };
  return { ...fields, id, created_at: minutesAgo(60 * kGames), random_seed: id, users, moves } as unknown as GameRecord;
}

export default {
  name: `Following one move in a list of ${kGames} games`,
  baseline: 'sorting as many plain objects',
  aim: 3,
  run() {
    const { gameStore, merge } = bindGames();
    merge(Array.from({ length: kGames }, (_, index) => recordOf(index + 1, 2)));
    DependencyContainer.override(DomainStoreTypes.Game, {
      initialized: true,
      firstWeek: gameStore.firstWeek,
      isGameOutOfSync: () => false,
      isGameSupported: () => true,
      // A getter, so that the list reads the store's games of the moment and MobX sees the read.
      get games() {
        return gameStore.games;
      },
    } as never);

    const list = new GameListSectionData();
    // Without an observer the merge would leave the sections uncomputed, and the bench would miss
    // that work.
    autorun(() => list.getSections());
    const plain = gameStore.games.map(({ id, lastGameActionTime }) => ({ id, time: lastGameActionTime }));
    let moveCount = 2;
    return compare(100, {
      ours: () => merge([recordOf(kRunning, (moveCount += 1))]),
      // Sorts a copy, so each run begins with the same unsorted array.
      baseline: () => plain.toSorted((a, b) => b.time - a.time),
    });
  },
} satisfies Bench;
