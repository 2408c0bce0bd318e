/*
 * Offers Maya one memory about a friend at a time and lets the client put it away. The shared
 * state is just a kind and a number; the memory itself is built from them at each request, so the
 * one that is shown and the one that is dismissed have the same id.
 */
import { signedIn } from '../accounts';
import { playerCalled } from '../players';
import { choice, memory, now, refuse, service } from '../service';

/**
 * In seconds, like the timestamp it is added to.
 */
const kWeek = 7 * 24 * 3600;

/** What each kind remembers, and of whom. */
const kinds = {
  none: undefined,
  'Games together': ['nostalgia_game_completes', 'completed_games', 148, 'emil_k'],
  'Moves together': ['nostalgia_moves_played', 'moves', 2210, 'emil_k'],
  'Words together': ['nostalgia_words_played', 'words', 1874, 'emil_k'],
  'Games won': ['rivalry_games_won', 'wins', 61, 'signe.holt'],
  'Longest streak': ['rivalry_longest_win_streak', 'longest_win_streak', 9, 'signe.holt'],
} as const;
type Kind = keyof typeof kinds;

/** Maya has one waiting for her. Each that the panel chooses is a new one. */
const waiting = memory(scenario => ({
  kind: (scenario === 'everyday' ? 'Games together' : 'none') as Kind,
  number: 1,
}));

const current = () => {
  const { kind, number } = waiting.now;
  const chosen = kinds[kind];
  if (!chosen) return null;
  // The order of the tuples in kinds matters: type, metric, stat, friend.
  const [memory_type, rivalry_metric, rivalry_stat, friend] = chosen;
  const user_id = playerCalled(friend)?.id;
  // Counted from the moment of asking, so the expiry moves on with each request.
  const expiry_timestamp = Math.floor(now() / 1000) + kWeek;
  return { id: `memory-${number}`, memory_type, user_id, rivalry_stat, rivalry_metric, expiry_timestamp };
};

export default service({
  title: 'Memories',
  routes: {
    'GET hubix/memory': signedIn(({ called }, { query }) => {
      // An empty value is accepted; only a missing parameter is refused.
      if (query.lapsed_user_ids === undefined) return refuse(400, { message: 'Name the friends, if only none' });
      return called === 'Maya' ? current() : null;
    }),
    'POST hubix/memory': signedIn((_player, { body }) => {
      if (typeof body?.id !== 'string') return refuse(400, { message: 'Name the memory' });
      // A late dismissal of memory-1 leaves memory-2 waiting. The answer is the same either way.
      if (body.id === current()?.id) waiting.now.kind = 'none';
      return {};
    }),
  },
  switches: {
    'Maya’s memory': choice(
      Object.keys(kinds) as Kind[],
      () => waiting.now.kind,
      kind => {
        // The number grows even if the same kind is chosen again, so the client sees a new id.
        waiting.now = { kind, number: waiting.now.number + 1 };
      },
    ),
  },
});
