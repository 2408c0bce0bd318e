import { runInAction, spy } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { codesOf } from '@simulator/rules/Move';
import { createGame } from '@simulator/server/games/createGame';
import { gameById, games, gamesOf } from '@simulator/server/games/games';
import { makeMove } from '@simulator/server/games/playMove';
import { playerCalled } from '@simulator/server/players';
import { killApp, pass, turn, skip } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';
import { disturb, phone, requests } from '../../../../tools/test/player';
import { GamePollSubType } from '../models/gameFetches';
import type { GameModel } from '../models/GameModel';
import { MoveType } from '../models/moveTypes';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kMaya = 101;
const kGreta = 102;
const kFetch = 'GET hubix/games';
const kFetchByIds = 'GET hubix/games/show_multiple';

/** The ids of the games in which it is the player's turn, in which it is not, and of those that are over. */
const standings = (all: readonly GameModel[]) => {
  const idsOf = (isWanted: (game: GameModel) => boolean) => all.filter(isWanted).map(({ id }) => id);
  return {
    mine: idsOf(game => game.isLocalPlayersTurn),
    theirs: idsOf(game => game.isActive && !game.isLocalPlayersTurn),
    over: idsOf(game => game.isGameOver),
  };
};

/** The app with its games; a player signs in unless one is still there from the last launch. */
async function play(name = 'Maya') {
  const stores = await playGame(name);
  const gameStore = stores.app.get(DomainStoreTypes.Game);
  const { nativeGames } = await import('@simulator/native/nativeGames');
  const events = stores.app.get(ServiceTypes.EventEmitter);
  const emit = (event: string, payload: unknown) => events.emit(event, payload);
  return { ...stores, gameStore, nativeGames, emit };
}

const gretaMoves = async () => {
  await turn('Games', 'Player', 'Greta');
  await turn('Games', 'Moves now', null);
  await pass(kSecondInMillis);
};

describe('the games of the player', () => {
  it('arrive with the sign-in and change with each move, at once or with the next poll', async () => {
    const { gameStore } = await play();
    expect(standings(gameStore.games)).toEqual({
      mine: [5001, 5002, 5003, 5004, 5005, 5006],
      theirs: [5007, 5008, 5009],
      over: [5010, 5011, 5012, 5013, 5014],
    });
    const game = gameStore.getGame(5007)!;
    await gretaMoves();
    expect([game.isLocalPlayersTurn, game.moves.length]).toEqual([true, 9]);

    await turn('Moves', 'Hide live moves', true);
    runInAction(() => game.deleteMoves());
    gameById(5007)!.moves = gameById(5007)!.moves.slice(0, 8);
    await gretaMoves();
    expect(game.isLocalPlayersTurn).toBe(false);
    await pass(kMinuteInMillis);
    expect([game.isLocalPlayersTurn, game.moves.length, game.hasMissingMoves]).toEqual([true, 9, false]);
  });

  it('are asked for before all else that a sign-in brings: on a slow line the rest would hold them up', async () => {
    await play();
    const titles = requests().map(({ title }) => title);
    const player = titles.indexOf('GET hubix/users/matching_hubixids');
    expect(titles.indexOf(kFetch)).toBeGreaterThan(player);
    expect(titles.indexOf(kFetch)).toBeLessThan(titles.indexOf('POST hubix/push_tokens'));
  });

  it('may be few where somebody has long played, who is no beginner', async () => {
    const { gameStore } = await play('Greta');
    expect([gameStore.finishedGames.length, gameStore.isBeginner]).toEqual([1, false]);
  });

  it('have a player’s first day to themselves, however many end on it', async () => {
    await turn('Players', 'Player', { name: 'Maya', fields: { 'Joined today': true } });
    const { gameStore } = await play();
    expect([gameStore.finishedGames.length, gameStore.isBeginner]).toEqual([5, true]);
  });

  it('change at once with a move of theirs on another device', async () => {
    const { gameStore } = await play();
    const fetched = countOf(kFetch);
    makeMove(gameById(5001)!, kMaya, { ...codesOf.pass(), points: 0 });
    await pass(kSecondInMillis);
    expect([gameStore.getGame(5001)!.isLocalPlayersTurn, countOf(kFetch)]).toEqual([false, fetched]);
  });

  it('are there without network after a restart, and catch up by themselves', async () => {
    const before = await play();
    const texts = (all: readonly GameModel[]) =>
      all.map(({ id, opponent, playersScore, opponentsScore, lastWord, moveCountByLocalUser }) =>
        [id, opponent?.displayName, playersScore, opponentsScore, lastWord, moveCountByLocalUser].join(' '),
      );
    const seen = texts(before.gameStore.games);
    killApp();
    phone.server.world.faults = [{ route: '*', status: 0 }];
    const { gameStore, setOnline } = await play();
    expect(texts(gameStore.games)).toEqual(seen);
    expect(gameStore.getGame(5010)?.isAbridged).toBe(true);

    await gretaMoves();
    setOnline(false);
    phone.server.world.faults = [];
    await pass(kMinuteInMillis);
    setOnline(true);
    await pass(10 * kSecondInMillis);
    expect(gameStore.getGame(5007)?.isLocalPlayersTurn).toBe(true);
    expect(countOf(kFetchByIds)).toBe(0);
  });

  it('are only those of the next player after a change', async () => {
    const { gameStore, loginStore, signIn } = await play();
    void loginStore.attemptLogout();
    await pass(5 * kSecondInMillis);
    expect([gameStore.games, gameStore.highestMoveId, gameStore.hasFetchedGamesSinceColdLaunch]).toEqual([
      [],
      0,
      false,
    ]);
    void signIn('Greta');
    await pass(5 * kSecondInMillis);
    expect(gameStore.games.length).toBeGreaterThan(0);
    expect(gameStore.games.every(({ localPlayer }) => localPlayer?.id === kGreta)).toBe(true);
  });

  it('are not filled with the last player’s by an answer that comes late', async () => {
    const { gameStore, loginStore, signIn, network } = await play();
    network.delay = 3000;
    void gameStore.fetchGames({ forceRefresh: true });
    void gameStore.resyncGames([5012]);
    await pass(100);
    void loginStore.attemptLogout();
    await pass(5000);
    network.delay = 0;
    void signIn('Greta');
    await pass(10 * kSecondInMillis);
    expect(gameStore.getGame(5012)).toBeUndefined();
  });

  it('lose none but the one whose record cannot be read', async () => {
    const [broken, ...others] = gamesOf({ id: kMaya });
    Object.assign(broken!, { moves: [{ ...broken!.moves[0], move_index: -1 }] });
    const { gameStore } = await play();
    expect(others.filter(({ id }) => !gameStore.getGame(id)?.opponent)).toEqual([]);
  });
});

describe('a game', () => {
  it.each(['move', 'player'] as const)('that has lost a %s in the native list is mended by one request', async part => {
    const { gameStore, nativeGames } = await play();
    const [damaged] = nativeGames.all;
    const { id, moves = [], users = [] } = damaged!;
    const userIds = users.map(user => user.id);
    nativeGames.damage({ ...damaged!, ...(part === 'move' ? { moves: moves.with(1, null) } : { users: [users[0]!] }) });
    await pass(5 * kMinuteInMillis);
    const asked = phone.server.world.entries.filter(({ title }) => title === kFetchByIds);
    expect(asked.map(({ details }) => (details as { query: object }).query)).toEqual([{ ids: String(id) }]);
    const { hasMissingMoves, hasValidPvpUsers } = gameStore.getGame(id)!;
    expect([hasMissingMoves, hasValidPvpUsers]).toEqual([false, true]);
    const mended = nativeGames.all.find(game => game.id === id);
    expect([mended?.moves, mended?.users?.map(user => user.id)]).toEqual([moves, userIds]);
  });

  it('that no fetch can mend is not asked for with every poll', async () => {
    const { gameStore } = await play();
    const game = gameById(5007)!;
    game.moves = game.moves.filter(({ move_index }) => move_index !== 3);
    void gameStore.resyncGames([5007]);
    runInAction(() => gameStore.getGame(5007)!.deleteMoves());
    await pass(4 * kMinuteInMillis);
    expect(countOf(kFetchByIds)).toBeLessThan(4);
  });

  it('without a kind is an ordinary one, and asked for once', async () => {
    Object.assign(gameById(5007)!, { create_type: undefined });
    const { gameStore } = await play();
    await pass(15 * kMinuteInMillis);
    expect([gameStore.getGame(5007)!.gameType, countOf(kFetchByIds)]).toEqual(['Classic', 1]);
  });

  it('that is over has its moves again once it is opened', async () => {
    const { gameStore } = await play();
    const game = gameStore.getGame(5012)!;
    const { lastMoveType, moveCountByLocalUser, playersScore } = game;
    expect([game.isAbridged, lastMoveType]).toEqual([true, MoveType.Resign]);
    const { default: gameListBridge } = await import('@simulator/native/RNGameListBridge');
    vi.spyOn(gameListBridge, 'showGame').mockReturnValue();
    gameStore.openGame(5012);
    await pass(kSecondInMillis);
    expect([game.isAbridged, game.moves.includes(undefined)]).toEqual([false, false]);
    expect([game.moveCountByLocalUser, game.playersScore]).toEqual([moveCountByLocalUser, playersScore]);
  });

  it.each([
    { outcome: 'leads home', other: undefined },
    { outcome: 'leaves another one alone', other: GameType.SoloSeries },
  ])('that is gone $outcome once a report over its board has ended', async ({ other }) => {
    const { app, emit, gameStore } = await play();
    const navigation = app.get(ServiceTypes.Navigation);
    const dialogs = app.get(ScreenStoreTypes.Dialog);
    gameStore.openGame(5007);
    navigation.setGameboardScreenMounted(true);
    navigation.setCurrentNavigationRoute('ReportAbuse');
    await pass(kSecondInMillis);
    games.now.all = games.now.all.filter(({ id }) => id !== 5007);
    void gameStore.fetchGames({ forceRefresh: true });
    await pass(kSecondInMillis);
    expect([gameStore.getGame(5007), dialogs.isShowingDialog]).toEqual([undefined, false]);
    // A game that only the native part knows.
    if (other) emit(HybridAppEvents.GameboardChanged, { gameId: 0, gameType: other });
    navigation.setCurrentNavigationRoute('Gameboard');
    await pass(kSecondInMillis);
    expect(dialogs.isShowingDialog).toBe(!other);
  });
});

describe('a new game', () => {
  const create = ({ gameStore }: Awaited<ReturnType<typeof play>>) =>
    gameStore.createStandardGame(kGreta, GameCreateType.InviteFriend);

  it('is one, also after a double tap and when its answer was lost', async () => {
    const stores = await play();
    const before = games.now.all.length;
    disturb({ route: 'POST hubix/games', status: 0, isDone: true });
    const taps = [create(stores), create(stores)];
    await pass(10 * kSecondInMillis);
    const [game, again] = await Promise.all(taps);
    expect([games.now.all.length - before, again === game]).toEqual([1, true]);
    expect(game).toMatchObject({ id: games.now.all.at(-1)!.id, create_type: 'InviteFriend', language: 'en' });
    expect(game?.isLocalPlayersTurn).toBe(true);
  });

  it('is one for who tries again after lost answers, and another for who asks once more', async () => {
    const stores = await play();
    const before = games.now.all.length;
    const tries = () => countOf('POST hubix/games');
    const attempt = async () => {
      const game = create(stores).catch(() => undefined);
      await pass(10 * kSecondInMillis);
      return game;
    };
    disturb({ route: 'POST hubix/games', status: 0, isDone: true });
    phone.server.world.faults.push({ route: kFetch, status: 503 });
    expect([await attempt(), await attempt()]).toEqual([undefined, undefined]);
    expect(tries()).toBe(1);
    phone.server.world.faults = [];
    const { id } = (await attempt())!;
    expect([games.now.all.length - before, tries(), id]).toEqual([1, 1, games.now.all.at(-1)!.id]);
    expect((await attempt())!.id).not.toBe(id);
  });

  it('is another one for who has just given up the last', async () => {
    const stores = await play();
    const createOne = async () => {
      const game = create(stores);
      await pass(100);
      return (await game)!;
    };
    const first = await createOne();
    expect(await createOne()).toBe(first);
    runInAction(() => (first.is_over = true));
    expect((await createOne()).id).not.toBe(first.id);
  });

  const begin: Readonly<Record<string, (stores: Awaited<ReturnType<typeof play>>) => unknown>> = {
    here: create,
    'here without an answer': stores => {
      disturb({ route: 'POST hubix/games', status: 0, isDone: true });
      return create(stores);
    },
    'on another device': () =>
      createGame(playerCalled('Maya')!, {
        create_type: 'InviteFriend',
        opponent_id: kGreta,
        game: { game_data: { game_lang: 'en' } },
        random_seed: 1,
        ts: Date.now(),
      }),
  };
  it.each(Object.keys(begin))('begun %s stays, though a list that was asked for before lacks it', async where => {
    const stores = await play();
    const { gameStore, nativeGames, network } = stores;
    network.delay = 8 * kSecondInMillis;
    void gameStore.fetchGames({ forceRefresh: true, pollSubType: GamePollSubType.Timer });
    await pass(100);
    network.delay = 0;
    void begin[where]!(stores);
    await pass(3 * kSecondInMillis);
    void gameStore.fetchGames({ forceRefresh: true });
    await pass(kSecondInMillis);
    const { id } = games.now.all.at(-1)!;
    const whoHasIt = () => [
      gameStore.getGame(id) && 'script',
      nativeGames.all.some(game => game.id === id) && 'native',
    ];
    expect(whoHasIt()).toEqual(['script', 'native']);
    await pass(6 * kSecondInMillis);
    expect(whoHasIt()).toEqual(['script', 'native']);
  });

  it('goes with the first list that was asked for after it and does not have it', async () => {
    const stores = await play();
    const creation = create(stores);
    await pass(100);
    const { id } = (await creation)!;
    games.now.all = games.now.all.filter(game => game.id !== id);
    const fetched = stores.gameStore.fetchGames({ forceRefresh: true });
    await pass(100);
    await fetched;
    expect(stores.gameStore.getGame(id)).toBeUndefined();
  });

  it.each([409, 412])('is refused with the status %i, which nobody logs', async status => {
    const stores = await play();
    const warn = vi.spyOn(stores.app.get(ServiceTypes.Logging), 'warn');
    disturb({ route: 'POST hubix/games', status });
    const refused = expect(create(stores)).rejects.toMatchObject({ status });
    await pass(kSecondInMillis);
    await refused;
    expect(warn).not.toHaveBeenCalledWith('GameStore createGame', expect.anything());
  });

  it('asked for by the native part names only the player and the game that there are', async () => {
    const { emit, gameStore } = await play();
    const request = { create_type: 'InviteFriend', game: { game_data: { game_lang: 'de' } } };
    emit(HybridAppEvents.GameCreateRequested, { ...request, opponent_id: 999_999, previous_game_id: 4 });
    await pass(kSecondInMillis);
    const sent = requests().findLast(({ title }) => title === 'POST hubix/games')?.body;
    expect(sent).toEqual({ ...request, random_seed: expect.any(Number), ts: expect.any(Number) });
    expect(gameStore.games.at(-1)).toMatchObject({ language: 'de', is_matchmaking: true });
  });
});

describe('a nudge', () => {
  it('arrives once, and a second one is possible after a day', async () => {
    const { gameStore, setForeground } = await play();
    const game = gameStore.getGame(5007)!;
    const nudges = () => gameById(5007)!.game_data.nudge_count;
    expect(game.isNudgeAvailable).toBe(true);
    void gameStore.nudgeGame(5007);
    void gameStore.nudgeGame(5007);
    await pass(kSecondInMillis);
    expect([nudges(), game.isNudgeAvailable, game.game_data.nudge_count]).toEqual([1, false, 1]);
    setForeground(false);
    await skip(25 * kHourInMillis);
    setForeground(true);
    expect(game.isNudgeAvailable).toBe(true);
    void gameStore.nudgeGame(5007);
    await pass(kSecondInMillis);
    expect(nudges()).toBe(2);
  });

  it.each([
    ['a refusal', { status: 412 }, false],
    ['one of another device', { status: 409 }, true],
    ['a lost answer', { status: 0, isDone: true }, true],
    ['an outage', { status: 503 }, false],
  ])('after %s is not repeated, and knows whether it was sent', async (_what, fault, isThere) => {
    const { gameStore } = await play();
    disturb({ route: 'POST hubix/games/:id/nudge', ...fault });
    const isSent = gameStore.nudgeGame(5007);
    await pass(kSecondInMillis);
    expect([await isSent, gameStore.getGame(5007)!.isNudgeAvailable]).toEqual([isThere, false]);
  });
});

describe('polling', () => {
  it('rests in the background, and fetches at the return and once the line is back', async () => {
    const { setForeground } = await play();
    await pass(2 * kMinuteInMillis);
    const fetched = countOf(kFetch);
    // At the launch, with the first line, and each minute.
    expect(fetched).toBe(4);
    setForeground(false);
    await pass(10 * kMinuteInMillis);
    expect(countOf(kFetch)).toBe(fetched);
    setForeground(true);
    await pass(30 * kSecondInMillis);
    // The second one knows the moves that were made until messages arrive again.
    expect(countOf(kFetch)).toBe(fetched + 2);
  });

  it('does not pile up behind a server that is slow', async () => {
    const { gameStore, network } = await play();
    runInAction(() => (gameStore.getGame(5007)!.is_matchmaking = true));
    await pass(20 * kSecondInMillis);
    const fetched = countOf(kFetch);
    network.delay = 25_000;
    await pass(kMinuteInMillis);
    expect(countOf(kFetch) - fetched).toBeLessThan(4);
  });

  it('without news runs no reaction and writes nothing; a move writes the games in play', async () => {
    const { app } = await play();
    await pass(90 * kSecondInMillis);
    const set = vi.spyOn(app.get(ServiceTypes.LocalStorage), 'set');
    const written = () => set.mock.calls.map(([key]) => key);
    const ran: string[] = [];
    const stop = spy(event => {
      if (event.type === 'reaction') ran.push(event.name);
    });
    const polled = countOf(kFetch);
    await pass(kMinuteInMillis);
    stop();
    expect([countOf(kFetch) - polled, ran, written()]).toEqual([1, [], []]);
    await gretaMoves();
    expect(written()).toEqual(['GameStore']);
  });
});

it('counts each move at once, also where most were made in games that have left the device', async () => {
  const { gameStore } = await play();
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const before = gameStore.numLifetimePvpMovesMadeByLocalPlayer;
  expect(before).toBeGreaterThan(gameStore.games.flatMap(({ moves }) => moves).length);
  gameboard.open(5001);
  gameboard.pass();
  await pass(5 * kSecondInMillis);
  expect(gameStore.numLifetimePvpMovesMadeByLocalPlayer).toBe(before + 1);
});
