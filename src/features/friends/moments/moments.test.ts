/*
 * Plays a game in memory and checks which moment the store offers after moves, changed statistics
 * and passing days. Laying a word and having it accepted are separate steps, because the store
 * counts a move on acceptance and adds one for a move still pending.
 */
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { skip } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

/**
 * The board must have its game before a word is laid, since the store and lastOwnWord read the
 * attached game.
 */
async function play() {
  const { app, statsStore, userStore } = await playAs('Maya');
  const moments = app.get(ScreenStoreTypes.ShareableMoments);
  const events = app.get(ServiceTypes.EventEmitter);
  const game = app.get(DomainStoreTypes.Game).getActiveGames(each => each.isPvp && each.opponent?.name === 'Greta')[0]!;
  events.emit('GameboardChanged', { gameId: game.id, isShowingAd: false, canShowPopups: true, isReady: true });
  return {
    moments,
    statsStore,
    opponentId: game.opponent!.id,
    /** The player lays a word. The server has not answered yet. */
    lay(points: number) {
      // The index is the present number of moves, so the new word becomes the last one.
      const index = game.moves.length;
      const word = { from_x: 7, from_y: 7, to_x: 9, to_y: 7, text: 'JUKEBOX', words: ['JUKEBOX'], points };
      game.addMoves([{ ...word, id: 0, user_id: userStore.loggedInUser!.id, game_id: game.id, move_index: index }]);
    },
    /** The server has accepted as many moves. */
    accept(count: number) {
      // Each event counts as one move, though all carry the same id.
      const move = { id: 900_000, game_id: game.id, user_id: userStore.loggedInUser!.id, from_x: 7, to_x: 9 };
      for (let each = 0; each < count; each += 1) events.emit<string>('PostHubixMoves', { move });
    },
    offered: () => moments.getDialogInfosToShow().map(({ key, metaData }) => [key, JSON.parse(metaData!)]),
  };
}

it('celebrates a word by the mark that it has reached, and nothing more on that day', async () => {
  const { lay, moments, offered } = await play();
  const marks = [49, 50, 99, 100, 130].map(points => {
    lay(points);
    return offered().map(([key, { score }]) => [key, score])[0]?.[1];
  });
  // Marks are 50 and 100: 49 reaches none, 99 still gives 50, and 130 gives 100.
  expect(marks).toEqual([undefined, 50, 50, 100, 100]);
  // Offered is not seen.
  expect(offered()).toHaveLength(1);
  moments.setHasSeenDialog();
  expect(offered()).toEqual([]);
  await skip(kDayInMillis);
  // A word's mark is not remembered, so 50 is offered although 100 was reached the day before.
  lay(60);
  expect(offered()).toEqual([['shareable_moments_high_scoring_word', { score: 50 }]]);
});

it('knows nothing of what was reached before, and shows the greatest of several', async () => {
  const { accept, lay, moments, offered, opponentId, statsStore } = await play();
  // 4,560 moves and a streak of 21 days with somebody.
  lay(10);
  expect(offered()).toEqual([]);
  // 24 accepted moves and the pending one make 25.
  accept(24);
  // The last one is still on its way.
  expect(offered()).toEqual([['shareable_moments_daily_moves', { moves: 25 }]]);
  // Statistics come rarely: the mark itself was passed unseen.
  statsStore.loggedInUserStats!.totalMoves = 5003;
  // Both 25 daily moves and 5,000 lifetime moves are new now; the latter stands higher in the list
  // and wins.
  expect(offered()).toEqual([['shareable_moments_lifetime_moves', { moves: 5000 }]]);
  moments.setHasSeenDialog();

  await skip(kDayInMillis);
  lay(10);
  // The seen mark of 5,000 is passed, and the new day's count has started again from zero.
  expect(offered()).toEqual([]);
  statsStore.getRivalryStatForOpponent(opponentId)!.streak = 7;
  expect(offered()).toEqual([['shareable_moments_streak', { streak: 7, opponentId }]]);
  moments.setHasSeenDialog();
  await skip(kDayInMillis);
  expect(offered()).toEqual([]);
  // A streak that was lost begins anew.
  statsStore.getRivalryStatForOpponent(opponentId)!.streak = 1;
  // The streak must be 1 when this move is counted: only then does the remembered mark fall from 7
  // to 0, so that a streak of 8 reaches 7 anew.
  accept(1);
  statsStore.getRivalryStatForOpponent(opponentId)!.streak = 8;
  expect(offered()).toEqual([['shareable_moments_streak', { streak: 7, opponentId }]]);
});
