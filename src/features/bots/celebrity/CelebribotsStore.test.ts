/*
 * Plays whole stories of a famous bot's visit against an in-memory server, with the real app
 * stores on top. Each test starts the app through play(), changes games on the server through
 * makeMove, createGame or winOnServer, and lets the app notice by fetching or by letting time
 * pass. Expectations then compare both sides: what the server holds and what the stores show,
 * count or open. Server state outlives killApp(), so a second play() in one test stands for a
 * restart by the same player.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { codesOf } from '@simulator/rules/Move';
import { friendlyWordsOf, wordsOf } from '@simulator/rules/words/wordsOf';
import { controls } from '@simulator/server/control';
import { createGame } from '@simulator/server/games/createGame';
import { games, isOver } from '@simulator/server/games/games';
import { makeMove } from '@simulator/server/games/playMove';
import { players } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';

// What it shows is for the eye.
vi.mock('./CelebribotsVictoryDialog', () => ({
  // Keeps the call to dialogs.show, so the dialog still lands on the stack and can be counted and
  // dismissed, but renders nothing.
  showVictory: (dialogs: { show(render: () => null): unknown }) => dialogs.show(() => null),
}));

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  // Reading them takes real time.
  await Promise.all([wordsOf('en'), friendlyWordsOf('en')]);
});

const [kMaya, kLady, kCaptain] = [101, 19, 20];
/**
 * Looked up at each call and not kept, because every test begins with a reset server.
 */
const maya = () => players.now.find(({ id }) => id === kMaya)!;

async function play(name?: string) {
  vi.useRealTimers();
  const played = await playGame(name);
  // Gives the start time to finish, her first invitation included: the first test finds that game
  // right after play().
  await pass(3000);
  const { app } = played;
  const gameStore = app.get(DomainStoreTypes.Game);
  // The stub records the id and opens nothing, so opened() lists what the app wanted to open, in
  // order.
  const opened = vi.spyOn(gameStore, 'openGame').mockReturnValue();
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  return {
    ...played,
    gameStore,
    store: app.get(DomainStoreTypes.Celebribots),
    screenStore: app.get(ScreenStoreTypes.Celebribots),
    frames: app.get(ScreenStoreTypes.ProfileFrames),
    opened: () => opened.mock.calls.map(([id]) => id),
    dialogs: () => dialogUIStore.dialogsOnScreen.length,
    closeDialogs: async () => {
      // The dismissals are started without waiting; the second that passes next lets them finish.
      for (const dialog of dialogUIStore.dialogsOnScreen) void dialog.dismiss();
      await pass(1000);
    },
    fetchGames: async () => {
      void gameStore.fetchGames({ forceRefresh: true });
      await pass(3000);
    },
  };
}

const gamesWithLady = () => games.now.all.filter(({ playerIds }) => playerIds.includes(kLady));

const invitation = {
  create_type: 'ManualBotMatched',
  random_seed: 7,
  opponent_id: kLady,
  swap_creator: true,
  game: { game_data: { game_lang: 'en' } },
};

/** As on another device: she gives up in so many games. */
async function winOnServer(count: number): Promise<void> {
  // Each round ends one running game by her resignation, and makes a new one only if none runs.
  // With one open invitation, winOnServer(2) ends that one, then creates and ends a second. An
  // empty list also counts as all over, so the find below always has a game.
  for (let won = 0; won < count; won += 1) {
    if (gamesWithLady().every(isOver)) await createGame(maya(), { ...invitation, random_seed: 100 + won });
    makeMove(
      gamesWithLady().find(game => !isOver(game))!,
      kLady,
      { ...codesOf.resign(), points: 0 },
    );
  }
}

it('lets the famous bot ask for a game, and again a day after a no', async () => {
  const { fetchGames, store } = await play();
  expect(gamesWithLady()).toHaveLength(1);
  expect(store.activeGame).toMatchObject({ isLocalPlayersTurn: true, moves_count: 1 });
  makeMove(gamesWithLady()[0]!, kMaya, { ...codesOf.decline(), points: 0 });
  await fetchGames();
  // The checks stand on both sides of the one-day pause: 23 hours after the no there is still one
  // game, at 25 hours there are two.
  await pass(kDayInMillis - kHourInMillis);
  expect(gamesWithLady()).toHaveLength(1);
  await pass(2 * kHourInMillis);
  expect(gamesWithLady()).toHaveLength(2);
});

it('shows one invitation where two devices have each brought one', async () => {
  const { fetchGames, gameStore, store } = await play();
  await createGame(maya(), invitation);
  await fetchGames();
  const hidden = () =>
    gameStore.getActiveGames(game => game.isAgainstCelebribot).map(game => store.shouldHideGame(game));
  // Neither game has a move by the player, so the lower id wins and the other waits behind it.
  expect(hidden()).toEqual([false, true]);
  makeMove(gamesWithLady()[0]!, kMaya, { ...codesOf.decline(), points: 0 });
  await fetchGames();
  // The remaining invitation is older than the decline, so it stays hidden during the pause and
  // does not take the declined one's place at once.
  expect(hidden()).toEqual([true]);
  await skip(kDayInMillis);
  await pass(11_000);
  // After the pause the waiting invitation comes forward. The count stays at 2 because the bot
  // makes no third game while one is active.
  expect([hidden(), gamesWithLady().length]).toEqual([[false], 2]);
});

it('presents what three wins bring once, also after a restart and after her visit', async () => {
  const first = await play();
  await winOnServer(2);
  await first.fetchGames();
  expect([first.store.victories, first.dialogs()]).toEqual([2, 0]);
  killApp();
  // Won while no app runs, so the next start has to learn of the third win from the fetched games.
  await winOnServer(1);
  // The server has given the frame by itself; the app only presents it.
  expect(purseOf(maya()).items.has('profile_frame_lexicon')).toBe(true);

  const second = await play();
  expect([second.store.victories, second.dialogs()]).toEqual([3, 1]);
  void second.screenStore.putOn('profile_frame_lexicon');
  await second.closeDialogs();
  expect(second.frames.isWorn('profile_frame_lexicon')).toBe(true);
  killApp();

  const third = await play();
  // The wins still count as three, but the visit is stored as rewarded and the dialog was
  // dismissed, so nothing is shown again.
  expect([third.store.victories, third.dialogs()]).toEqual([3, 0]);
});

it('presents the frame at the next start when the app was closed before it could show', async () => {
  const first = await play();
  // With popups held back the reward is noted and stored but cannot appear, which gives three wins
  // and no dialog below.
  first.app.get(ScreenStoreTypes.Popup).suppressPopups(true, 'test');
  await winOnServer(3);
  await first.fetchGames();
  expect([first.store.victories, first.dialogs()]).toEqual([3, 0]);
  killApp();
  const second = await play();
  expect([second.store.victories, second.dialogs()]).toEqual([3, 1]);
  // Closed once more, before the player can have seen it.
  killApp();
  const third = await play();
  // Only a dismissed dialog clears the stored reward. The second start showed it without a
  // dismissal, so it is due again.
  expect(third.dialogs()).toBe(1);
});

it('leads a rematch to the game that runs, and begins none once the bot has gone', async () => {
  const { fetchGames, gameStore, opened, store } = await play();
  await winOnServer(1);
  await createGame(maya(), { ...invitation, random_seed: 8 });
  await fetchGames();
  // The resigned game was created first and comes first; the second is the one a rematch must lead
  // to.
  const [old, running] = gamesWithLady().map(({ id }) => gameStore.getGame(id)!);
  const rematch = () => store.startRematchFlow(old, GameCreateType.RematchChatScreen, 'Classic', old!.language);
  expect(await rematch()).toBeUndefined();
  // No new game is answered, the running one is opened, and the server still holds two.
  expect([opened(), gamesWithLady().length]).toEqual([[running!.id], 2]);

  await skip(3 * kDayInMillis);
  // The app looks at the clock every minute.
  await pass(kMinuteInMillis + kSecondInMillis);
  // Her unanswered game disappears with the visit, although it is still running on the server.
  expect([store.isEventActive, store.shouldHideGame(running!)]).toEqual([false, true]);
  expect([await rematch(), await store.createGame()]).toEqual([undefined, undefined]);
  expect(gamesWithLady()).toHaveLength(2);
});

it('follows links to the famous bot who is here, and to no other', async () => {
  const { opened, store } = await play();
  // The captain is not the bot of this visit, so his link opens nothing, while hers opens the game
  // she has already begun.
  await store.startGame(kCaptain, 'deeplink');
  expect(opened()).toEqual([]);
  await store.startGame(kLady, 'deeplink');
  expect(opened()).toEqual([store.activeGame!.id]);
});
