// @vitest-environment jsdom
import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kLeft } from '@/ui/loading/hasLeft';
import { killApp, pass, turn } from '../../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../../tools/test/players';
import { disturb, phone, requests } from '../../../../../tools/test/player';
import type { CreateGameDialogProps, GameChoice } from '../dialogs/useGameChoice';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kGreta = 102;
const kLeo = 103;
const kInes = 106;
/** Against Greta, and over. */
const kFinishedGame = 5010;

/** A board without a game of its own. */
const kBoard = { isReady: true, isShowingAd: false, canShowPopups: true };

const choice: GameChoice = { gameType: GameType.Classic, locale: 'en' };

async function play() {
  const stores = await playGame();
  const { app } = stores;
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const showGame = vi.spyOn(app.get(DomainStoreTypes.Game), 'openGame').mockReturnValue();
  /** What the top dialog was given; nothing is drawn here. */
  const dialog = () => {
    const controller = dialogUIStore.dialogsOnScreen.at(-1);
    return controller && { controller, props: (controller.render() as ReactElement<Record<string, unknown>>).props };
  };
  return {
    ...stores,
    dialog,
    titles: () =>
      dialogUIStore.dialogsOnScreen.map(({ render }) => (render() as ReactElement<{ title?: string }>).props.title),
    choose(answer: GameChoice | null) {
      const { controller, props } = dialog()!;
      void controller.dismiss();
      (props as unknown as CreateGameDialogProps).callback(answer);
    },
    emit: (event: string, payload: unknown) => app.get(ServiceTypes.EventEmitter).emit(event, payload),
    gameStore: app.get(DomainStoreTypes.Game),
    smartMatchUIStore: app.get(ScreenStoreTypes.SmartMatch),
    userGameUIStore: app.get(ScreenStoreTypes.UserGame),
    opened: () => showGame.mock.calls.map(([id]) => id),
  };
}

const creations = () => requests().flatMap(({ title, body }) => (title === 'POST hubix/games' ? [body] : []));

describe('a game against a chosen player', () => {
  it('is one, whoever asks for it at once, and opens when the server has it', async () => {
    const { emit, network, opened, titles, userGameUIStore } = await play();
    network.delay = 3000;
    const games = [GameCreateType.ClubContextMenu, GameCreateType.InviteFriend].map(createType =>
      userGameUIStore.startCreateGameFlow({ createType, opponentId: kInes }),
    );
    emit(HybridAppEvents.CreateGameWithUser, { hubixId: kInes, createType: 'alpha', gameType: 'Classic' });
    await pass(2000);
    expect([titles().length, opened()]).toEqual([1, []]);
    await pass(3000);
    expect([opened().length, titles()]).toEqual([1, []]);
    const [first, second] = await Promise.all(games);
    expect([first, opened()]).toEqual([second, [first!.id]]);
    expect(creations()).toMatchObject([{ create_type: 'ClubContextMenu', game: { game_data: { game_lang: 'en' } } }]);
  });

  it('is asked for with a language that both play, once other dialogs are gone', async () => {
    const { app, choose, dialog, opened, userGameUIStore, userStore } = await play();
    const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
    userStore.getUser(kGreta)!.updateEnabledLocales(['fr', 'de']);
    const start = () => userGameUIStore.startCreateGameWithConfigDialogFlow({ opponentId: kGreta });
    const other = dialogUIStore.show(() => null);
    other.changeStatus(2);
    expect(await start()).toBeUndefined();
    void other.dismiss();
    const flow = start();
    await pass(kSecondInMillis);
    expect(dialog()!.props).toMatchObject({
      locales: ['fr', 'de'],
      defaultLocale: userStore.getUser(kGreta)!.defaultLocale,
    });
    choose({ gameType: GameType.FastPlay, locale: 'en' });
    await pass(kSecondInMillis);
    expect([creations(), opened()]).toMatchObject([[{ create_type: 'FastUnknown' }], [(await flow)!.id]]);
  });

  it.each([
    [412, 'Your table is full'],
    [409, 'Their table is full'],
    [404, 'No game here'],
    [500, undefined],
    [0, undefined],
  ])('tells the player of the status %s, and only who wants to know of a silent one', async (status, title) => {
    const { titles, userGameUIStore } = await play();
    disturb({ route: 'POST hubix/games', status, times: 2 });
    const onFailure = vi.fn();
    const options = { opponentId: kInes, createType: GameCreateType.Memories };
    void userGameUIStore.startCreateGameFlow({ ...options, suppressGameNavigation: true, onFailure });
    await pass(5000);
    expect([onFailure.mock.calls.length, titles()]).toEqual([1, []]);
    void userGameUIStore.startCreateGameFlow(options);
    await pass(5000);
    expect(titles()).toEqual([title]);
  });

  it.each([
    ['has left', kLeft],
    ['has followed a link, which closes all dialogs', undefined],
  ])('does not open over what a player does who %s', async (_case, result) => {
    const { dialog, gameStore, network, opened, titles, userGameUIStore } = await play();
    network.delay = 15 * kSecondInMillis;
    const game = userGameUIStore.startCreateGameFlow({ opponentId: kInes });
    await pass(11 * kSecondInMillis);
    void dialog()!.controller.dismiss(result);
    await pass(10 * kSecondInMillis);
    expect([gameStore.getGame((await game)!.id), opened(), titles()]).toEqual([await game, [], []]);
  });

  it('does not open for the next player', async () => {
    const { loginStore, network, opened, signIn, userGameUIStore } = await play();
    network.delay = 3000;
    void userGameUIStore.startCreateGameFlow({ opponentId: kInes });
    await pass(kSecondInMillis);
    void loginStore.attemptLogout();
    await pass(20 * kSecondInMillis);
    void signIn('Greta');
    await pass(60 * kSecondInMillis);
    expect(opened()).toEqual([]);
  });
});

it('takes native requests for a rematch that follow closely as one, and keeps language and kind', async () => {
  const { emit, gameStore, opened } = await play();
  const ask = () =>
    emit(HybridAppEvents.RematchRequested, { gameId: kFinishedGame, gameCreateType: 'rematch_chat_screen' });
  ask();
  await pass(300);
  ask();
  await pass(2000);
  expect([creations().length, opened().length]).toEqual([1, 1]);
  ask();
  await pass(2000);
  const game = gameStore.getGame(kFinishedGame)!;
  expect(game.hasPlayerSeenGameOver).toBe(true);
  const rematch = {
    create_type: 'RematchChatScreen',
    game: { game_data: { game_lang: game.language } },
    opponent_id: game.opponent!.id,
    previous_game_id: kFinishedGame,
  };
  expect(creations()).toMatchObject([rematch, rematch]);
});

it('leaves a finished game among the results until its rematch has begun', async () => {
  const { gameStore, userGameUIStore } = await play();
  const game = gameStore.getGame(kFinishedGame)!;
  const rematch = async () => {
    const next = userGameUIStore.startRematchFlow(game, GameCreateType.RematchGamesList);
    await pass(3000);
    return [(await next) !== undefined, game.hasPlayerSeenGameOver];
  };
  disturb({ route: 'POST hubix/games', status: 500, times: 1 });
  expect(await rematch()).toEqual([false, false]);
  expect(await rematch()).toEqual([true, true]);
});

describe('a random opponent', () => {
  const search = async ({ choose, smartMatchUIStore }: Awaited<ReturnType<typeof play>>) => {
    void smartMatchUIStore.showSmartMatch(GameCreateType.CreateGameSmartMatchButton);
    await pass(kSecondInMillis);
    choose(choice);
    await pass(kSecondInMillis);
  };
  const find = async (name: string) => {
    await turn('Games', 'Player', name);
    await turn('Games', 'Is found', null);
  };

  it('is ready with the very answer that tells of them, one at a time, also after a restart', async () => {
    const app = await play();
    await turn('Games', 'Search ends', 'never');
    await search(app);
    await search(app);
    expect([app.smartMatchUIStore.numGamesMatchMaking, app.opened(), app.titles()]).toEqual([2, [], []]);
    await pass(kSecondInMillis);
    killApp();

    const { dialog, gameStore, smartMatchUIStore, titles } = await play();
    const fetchGames = () => {
      void gameStore.fetchGames({ forceRefresh: true });
      return pass(500);
    };
    expect(smartMatchUIStore.gameIdsInMatching).toHaveLength(2);
    await find('Leo');
    await find('Suki');
    await fetchGames();
    expect([titles().length, smartMatchUIStore.gameIdsInMatching.length]).toEqual([1, 1]);
    void dialog()!.controller.dismiss();
    await fetchGames();
    expect([titles().length, smartMatchUIStore.gameIdsInMatching]).toEqual([1, []]);
    void dialog()!.controller.dismiss();
    await fetchGames();
    expect(titles()).toEqual([]);
  });

  it.each([GameType.LightningRound, GameType.WordRivals])('found during %s is announced after it', async match => {
    const app = await play();
    await turn('Games', 'Search ends', 'never');
    await search(app);
    const showBoard = (gameType?: GameType) => {
      app.emit(HybridAppEvents.GameboardChanged, { ...kBoard, gameType });
      return pass(500);
    };
    await showBoard(match);
    await find('Leo');
    void app.gameStore.fetchGames({ forceRefresh: true });
    await pass(500);
    expect(app.titles()).toEqual([]);
    await showBoard();
    expect(app.titles()).toHaveLength(1);
  });

  it('who is there at once needs no waiting', async () => {
    const app = await play();
    await turn('Games', 'Search ends', 'at once');
    await search(app);
    expect([app.smartMatchUIStore.numGamesMatchMaking, app.opened().length]).toEqual([0, 1]);
  });

  it('is looked for at once where there is nothing to choose: one language, and no fast games', async () => {
    const { choose, dialog, smartMatchUIStore, userStore } = await play();
    await turn('Games', 'Search ends', 'never');
    const start = async (...locales: LocaleCode[]) => {
      runInAction(() => (userStore.loggedInUser!.locale = locales[0]));
      userStore.loggedInUser!.updateEnabledLocales(locales);
      void smartMatchUIStore.showSmartMatch(GameCreateType.CreateGameSmartMatchButton);
      await pass(2 * kSecondInMillis);
    };
    await start('de');
    expect([dialog(), creations()]).toMatchObject([undefined, [{ game: { game_data: { game_lang: 'de' } } }]]);
    for (const locales of [['de', 'fr'], ['en']] as const) {
      await start(...locales);
      expect(dialog()?.props).toMatchObject({ locales });
      choose(null);
      await pass(kSecondInMillis);
    }
    expect(creations()).toHaveLength(1);
  });

  it('is looked for by five at most, and failed searches do not count', async () => {
    const app = await play();
    await turn('Games', 'Search ends', 'never');
    disturb({ route: 'POST hubix/games', status: 500 });
    await search(app);
    expect(app.smartMatchUIStore.numGamesMatchMaking).toBe(0);
    void app.dialog()!.controller.dismiss();
    for (let searches = 0; searches < 5; searches++) await search(app);
    void app.smartMatchUIStore.showSmartMatch(GameCreateType.CreateGameSmartMatchButton);
    await pass(kSecondInMillis);
    expect([app.smartMatchUIStore.numGamesMatchMaking, app.titles()]).toEqual([5, ['One at a time']]);
  });

  it.each([
    ['is one’s own turn after a move', 'YourTurn', 1, true],
    ['has gone on', 'YourTurn', 2, false],
    ['waits for the first move of the other', 'TheirTurn', 0, true],
    ['waits for another one', 'TheirTurn', 1, false],
    ['nobody knows', 'Nowhere', 0, false],
  ])('is waited for or not in a game that %s', async (_what, section, moves_count, stays) => {
    const { smartMatchUIStore } = await play();
    const gamesIn = (name: string) => (name === section ? [{ id: kLeo, moves_count }] : []) as never;
    const args = [kLeo, gamesIn('YourTurn'), gamesIn('TheirTurn')] as const;
    expect(smartMatchUIStore.shouldGameRemainInSmartMatchQueue(...args)).toBe(stays);
  });
});
