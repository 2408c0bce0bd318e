/*
 * Follows one player through six starts, to see when the app stops relying on the server's records
 * that it has stored. `act` leaves behind work that the server has not received, and `look` and
 * `marks` take down the state that later starts are compared with. `fail` notes a failed page and
 * ends the app. The starts build on each other's storage, and the server's refusals last until
 * `mend`, so their order matters.
 */
import { runInAction } from 'mobx';
import { afterAll, expect, it } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { kFailureStore } from '@/ui/errors/FailureStore';
import { gameById } from '@simulator/server/games/games';
import { killApp, pass } from '../../tools/test/playInMemory';
import { disturb, phone } from '../../tools/test/player';
import { mend, play } from '../../tools/test/players';

afterAll(phone.server.close);

const kInes = 9106;
const kGame = 5001;
const kHiddenGame = 5002;
type Played = Awaited<ReturnType<typeof play>>;

/** What a player does and the server has not heard of when the app ends. */
async function act({ app, userStore }: Played): Promise<void> {
  // Both routes refuse far more often than the app can ask here, so the message and the move are
  // still waiting when the app ends.
  for (const route of ['POST conversations/send', 'POST hubix/moves']) disturb({ route, status: 503, times: 999 });
  void app.get(DomainStoreTypes.Conversation).sendNewMessage(kGame, userStore.getUserByPlid(kInes)!, 'Hello!');
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  gameboard.open(kGame);
  gameboard.pass();
  const { GameDataModel } = await import('@/features/games');
  const practice = { gameType: GameType.Classic, locale: 'fr' } as const;
  // This game exists on the device alone, so fetching from the server could not bring it back.
  void app.get(ScreenStoreTypes.PracticeMode).createAndCacheLocalGame(practice, GameDataModel.fromJson({}));
  app.get(DomainStoreTypes.Settings).setGlobalChatEnabled(false);
  app.get(DomainStoreTypes.Game).hideGame(app.get(DomainStoreTypes.Game).getGame(kHiddenGame)!);
  for (const challenge of app.get(DomainStoreTypes.Challenges).challenges) {
    challenge.markSeen();
    for (const goal of challenge.progress) goal.markSeen();
  }
  // The flags are set directly and not by a method of the store, so the change is wrapped in a
  // MobX action.
  runInAction(() => {
    for (const collection of app.get(DomainStoreTypes.Collections).collections.values())
      collection.hasBeenViewed = true;
  });
  app.get(DomainStoreTypes.CustomTiles).acknowledgeAllTilesets();
  // Gives the stores a second to write all this down before the app can be ended.
  await pass(kSecondInMillis);
}

const look = ({ app }: Played) => ({
  games: app.get(DomainStoreTypes.Game).games.length,
  waiting: app
    .get(DomainStoreTypes.Conversation)
    .getConversationForPartner(kInes)
    ?.unsentMessages.map(({ text }) => text),
  coins: app.get(DomainStoreTypes.Economy).coinBalance,
  club: app.get(DomainStoreTypes.Guilds).currentGuild?.name,
  chat: app.get(DomainStoreTypes.Settings).globalChatEnabled,
});

/** What only this device knows of the server's records. */
const marks = ({ app }: Played) => ({
  hiddenGames: app
    .get(DomainStoreTypes.Game)
    .games.filter(game => game.isHiddenByUser)
    .map(({ id }) => id),
  newEvents: app
    .get(DomainStoreTypes.Challenges)
    .challenges.filter(each => each.isNew || each.hasNewGoals)
    .map(({ name }) => name),
  newCollections: app.get(DomainStoreTypes.Collections).numberOfUnviewedCollections,
  newTiles: app.get(DomainStoreTypes.CustomTiles).inventoryBadgeCount,
});

/** The page fails soon after the start, and the player gives up. */
async function fail({ app }: Played): Promise<void> {
  // The failure is noted directly, without a page that really breaks; the two seconds leave time
  // for the note to be kept.
  void app.get(kFailureStore).note('GameList');
  await pass(2 * kSecondInMillis);
  killApp();
}

it('fetches all that the server has where a page fails at two starts, and loses nothing else', async () => {
  await phone.reset();
  const first = await play();
  // Counted before the player passes, to tell at the end whether the move has reached the server.
  const moves = gameById(kGame)!.moves.length;
  await act(first);
  const before = look(first);
  const marksBefore = marks(first);
  expect(before).toMatchObject({ waiting: ['Hello!'], coins: 1250, chat: false });
  await fail(first);

  const second = await play();
  // After a single failure the start still shows everything as it was.
  expect(look(second)).toEqual(before);
  await fail(second);

  // With the server refusing everything, the third start can show only what it takes from the
  // device. After two failed starts that is the player's own work: coins are at 0 and the club is
  // missing, although both had been stored.
  disturb({ route: '*', status: 503, times: 9999 });
  const third = await play();
  // The one with a move that waits, and the practice game.
  expect(look(third)).toEqual({ ...before, games: 2, coins: 0, club: undefined });
  // Being offline is kept apart from a server that refuses: the next start has no connection at
  // all.
  third.setOnline(false);
  killApp();

  const offline = await play();
  // The stored records were passed over at the third start but not deleted, so without a
  // connection they are all back, and the marks with them.
  expect([look(offline), marks(offline)]).toEqual([before, marksBefore]);
  offline.setOnline(true);
  killApp();

  mend();
  const fifth = await play();
  // Time enough for the message and the move to be sent again now that the server answers.
  await pass(2 * kMinuteInMillis);
  expect(look(fifth)).toEqual({ ...before, waiting: [] });
  // The records have come from the server once more, yet what only the device knew of them is
  // still there.
  expect(marks(fifth)).toEqual(marksBefore);
  expect(gameById(kGame)!.moves.length).toBeGreaterThan(moves);

  // One failure after a good start does not count together with the earlier two: the last start
  // still shows the stored coins and club while the server refuses everything.
  await fail(fifth);
  disturb({ route: '*', status: 503, times: 9999 });
  expect(look(await play())).toEqual({ ...before, waiting: [] });
});
