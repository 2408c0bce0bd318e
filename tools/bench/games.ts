/*
 * Measures what it costs to merge games that the store already has, when nothing in them is new.
 * The answer is built once as text, merged once to make the games known, and then merged again and
 * again.
 */
import type { GameRecord } from '@/features/games';
import { compare, type Bench } from './Bench';
import { bindGames } from './bindAll';

const kGames = 40;
const kMoves = 25;
const kMe = 101;

/**
 * Even moves are mine, odd ones the opponent's. Ids stay unique up to 100 moves a game: the last
 * move of game 5039 is 503924.
 */
const moveOf = (game_id: number, opponent: number) => (_: unknown, move_index: number) => ({
  id: game_id * 100 + move_index,
  game_id,
  user_id: move_index % 2 ? opponent : kMe,
  move_index,
  from_x: 3,
  from_y: move_index % 15,
  to_x: 8,
  to_y: move_index % 15,
  text: 'QUARTZ',
  words: ['QUARTZ', 'AT'],
  points: 74,
  created_at: '2026-03-10T12:00:00.000Z',
});

const userOf = (id: number) => ({
  id,
  vantrel_account_id: 9000 + id,
  name: `Player ${id}`,
  created_at: '2019-03-04',
  achievement_level: { WordGame: 24 },
  user_locales: { WordGame: 'en' },
  user_enabled_locales: { WordGame: ['en', 'de'] },
});

/** All that a player has in play, as the server sends it. */
const text = JSON.stringify(
  Array.from({ length: kGames }, (_, index) => ({
    id: 5000 + index,
    create_type: 'InviteFriend',
    created_at: '2026-03-01T12:00:00.000Z',
    created_by_user_id: kMe,
    current_move_user_id: kMe,
    random_seed: 12_345 + index,
    moves_count: kMoves,
    game_data: { game_lang: 'en', game_version: 1, rules: [{ Classic: {} }] },
    users: [userOf(kMe), userOf(200 + index)],
    moves: Array.from({ length: kMoves }, moveOf(5000 + index, 200 + index)),
  })),
);

export default {
  name: `Merging an answer about ${kGames} games that have not changed`,
  baseline: 'JSON.parse of the answer',
  aim: 2,
  run() {
    const { merge } = bindGames();
    merge(JSON.parse(text) as GameRecord[]);
    // Parsed once, ahead of the runs, so that `ours` is the merge alone. It may take twice as long
    // as the parse in the baseline.
    const again = JSON.parse(text) as GameRecord[];
    return compare(300, {
      ours: () => merge(again),
      baseline: () => JSON.parse(text) as unknown,
    });
  },
} satisfies Bench;
