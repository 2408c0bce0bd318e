import { afterAll, expect, it, vi } from 'vitest';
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
type Played = Awaited<ReturnType<typeof play>>;

/** What a player does and the server has not heard of when the app ends. */
async function act({ app, userStore }: Played): Promise<void> {
  for (const route of ['POST conversations/send', 'POST hubix/moves']) disturb({ route, status: 503, times: 999 });
  void app.get(DomainStoreTypes.Conversation).sendNewMessage(kGame, userStore.getUserByPlid(kInes)!, 'Hello!');
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  gameboard.open(kGame);
  gameboard.pass();
  const { GameDataModel } = await import('@/features/games');
  const practice = { gameType: GameType.Classic, locale: 'fr' } as const;
  void app.get(ScreenStoreTypes.PracticeMode).createAndCacheLocalGame(practice, GameDataModel.fromJson({}));
  app.get(DomainStoreTypes.Settings).setGlobalChatEnabled(false);
  await pass(kSecondInMillis);
}

const look = ({ app }: Played) => ({
  games: app.get(DomainStoreTypes.Game).games.length,
  waiting: app
    .get(DomainStoreTypes.Conversation)
    .getConversationForPartner(kInes)
    ?.unsentMessages.map(({ text }) => text),
  coins: app.get(DomainStoreTypes.Economy).coinBalance,
  chat: app.get(DomainStoreTypes.Settings).globalChatEnabled,
});

/** The page fails soon after the start, and the player gives up. */
async function fail({ app }: Played): Promise<void> {
  void app.get(kFailureStore).note('GameList');
  await pass(2 * kSecondInMillis);
  killApp();
}

it('fetches all that the server has where a page fails at two starts, and loses nothing else', async () => {
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => setTimeout(run));
  await phone.reset();
  const first = await play();
  const moves = gameById(kGame)!.moves.length;
  await act(first);
  const before = look(first);
  expect(before).toMatchObject({ waiting: ['Hello!'], coins: 1250, chat: false });
  await fail(first);

  const second = await play();
  expect(look(second)).toEqual(before);
  await fail(second);

  disturb({ route: '*', status: 503, times: 9999 });
  const third = await play();
  // The one with a move that waits, and the practice game.
  expect(look(third)).toEqual({ ...before, games: 2, coins: 0 });
  mend();
  await pass(2 * kMinuteInMillis);
  expect(look(third)).toEqual({ ...before, waiting: [] });
  expect(gameById(kGame)!.moves.length).toBeGreaterThan(moves);

  await fail(third);
  disturb({ route: '*', status: 503, times: 9999 });
  expect(look(await play())).toEqual({ ...before, waiting: [] });
});
