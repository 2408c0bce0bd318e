/*
 * Serves the rivals' games to devices: a player joins a search, starts the game that was found,
 * polls its status and leaves. The rules lie in the rivals modules; the routes here pick the game
 * that a request means and turn a missing one into a 412. The switches steer the simulated rival.
 */
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { signedIn } from '../accounts';
import type { Player } from '../players';
import { leave, start } from '../rivals/playRivals';
import { rivalGameOf, runningGameOf, type RivalGame } from '../rivals/rivalGames';
import { answerFor } from '../rivals/rivalsRecord';
import { arrival, arrivalNames, endSearch, join } from '../rivals/search';
import { leadToEnd, resignSimulated, rivalHabit, rivalHabits } from '../rivals/simulatedRival';
import { action, choiceOf, now, refuse, service } from '../service';

/**
 * A game of other players counts as missing, so that ids alone open nothing.
 */
const ownGame = (player: Player, id: unknown): RivalGame | undefined => {
  const rival = rivalGameOf({ id: Number(id) });
  return rival?.game.playerIds.includes(player.id) ? rival : undefined;
};

const gone = () => refuse(412, { message: 'This game is over' });

export default service({
  title: 'Word rivals',
  routes: {
    'POST hubix/word_rivals/join': signedIn((player, { body }) => join(player, body)),

    'POST hubix/word_rivals/start': signedIn((player, { body }) => {
      const rival = ownGame(player, body?.game_id);
      return rival ? (start(rival, player) ?? answerFor(rival, player.id)) : gone();
    }),

    'GET hubix/word_rivals/status': signedIn((player, { query }) => {
      const rival = query.game_id ? ownGame(player, query.game_id) : runningGameOf(player);
      if (!rival) return query.game_id ? gone() : {};
      // The result can be polled for one minute: a game that ended at 10:00:00 is gone from
      // 10:01:00 on.
      const isForgotten = rival.endedAt !== undefined && rival.endedAt + kMinuteInMillis <= now();
      return isForgotten ? gone() : answerFor(rival, player.id);
    }),

    'POST hubix/word_rivals/leave': signedIn((player, { body }) => {
      const running = runningGameOf(player);
      // Without an id a game is left just while this player has not started it; one under way must
      // be named.
      const isWaiting = running && !running.startedAt.has(player.id);
      const rival = body?.game_id ? ownGame(player, body.game_id) : isWaiting ? running : undefined;
      if (!body?.game_id) endSearch(player);
      if (rival) leave(rival, player);
      return {};
    }),
  },
  switches: {
    'A rival comes': choiceOf(arrivalNames, arrival, 'now'),
    'The rival': choiceOf(rivalHabits, rivalHabit, 'now'),
    'The rival resigns': action(resignSimulated),
    'Near the end': action(leadToEnd),
  },
});
