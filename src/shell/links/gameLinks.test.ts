import { runInAction } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { phone, signInAs } from '../../../tools/test/player';
import { launchWithPopups, standInForScreens } from '../../../tools/test/popups';
import type { LinkedGame } from './LinkedGame';
import type { DeepLinkParameters } from './vocabulary/DeepLinkParameters';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kMaya = 101;
const kGreta = 102;
const kStranger = 501;
const kNobody = 999;

const game = (id: number, opponentId: number, moves = 0): LinkedGame => ({
  id,
  opponent: { id: opponentId },
  moves: Array(moves).fill({}),
  isLocalPlayersTurn: id !== 13,
});
const games = [game(11, kGreta), game(12, kGreta, 2), game(13, kGreta), game(14, kMaya)];

/** The app with Maya signed in, some games, and a native list that opens them. */
async function start(createStandardGame: () => Promise<LinkedGame | undefined> = async () => game(20, kGreta)) {
  const shownGames: number[] = [];
  const stores = await launchWithPopups(native =>
    Object.assign(native, { RNGameListBridge: { showGame: (id: number) => shownGames.push(id) } }),
  );
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  const { linkDialogs } = await import('./linkDialogs');
  linkDialogs.register({ GameInviteRecipientDialog: async () => ({ default: () => null }) });
  const gameStore = {
    hasFetchedGamesSinceColdLaunch: true,
    firstWeek: { hasMet: () => true },
    games: [],
    getGame: (id: number) => games.find(each => each.id === id),
    getActiveGames: (isWanted: (game: LinkedGame) => boolean = () => true) => games.filter(isWanted),
    createStandardGame,
    openGame: (id: number) => shownGames.push(id),
  };
  DependencyContainer.override(DomainStoreTypes.Game, gameStore as never);
  const { app, dialogUIStore } = stores;
  standInForScreens(app);
  await stores.arrive();
  await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
  await stores.userStore.whenLoggedInUser;
  const logged = ['warn', 'error'].map(level => vi.spyOn(app.get(ServiceTypes.Logging), level as 'warn'));
  return {
    app,
    shownGames,
    follow: (parameters: DeepLinkParameters) => app.get(ScreenStoreTypes.DeepLink).handleParameters(parameters),
    openDialogs: () =>
      dialogUIStore.dialogsOnScreen.filter(({ isOnScreen, isAnimatingOut }) => isOnScreen && !isAnimatingOut),
    failures: () => logged.flatMap(({ mock }) => mock.calls.map(call => call.join(' '))),
  };
}

describe('a link to a game', () => {
  it.each<[string, DeepLinkParameters, number[]]>([
    ['opens it', { qv_game_id: 11 }, [11]],
    ['opens one that the device does not know yet', { qv_game_id: 99 }, [99]],
    ['opens one that is in play against a player', { qv_opponent_id: kGreta, qv_find_game: true }, [11]],
    ['opens one that has yet to begin for the player', { qv_opponent_id: kGreta }, [11]],
    ['begins none against the player themselves', { qv_opponent_id: kMaya }, []],
    ['means nothing without a game and a player', {}, []],
  ])('%s', async (_what, parameters, expected) => {
    const { follow, openDialogs, shownGames } = await start();
    await follow({ qv_action: 'game', ...parameters });
    expect(shownGames).toEqual(expected);
    expect(openDialogs()).toHaveLength(parameters.qv_opponent_id === kMaya ? 1 : 0);
  });

  it('begins one game with a stranger, once the player has said so, however often it is pressed', async () => {
    const createStandardGame = vi.fn(async () => game(20, kStranger));
    const { follow, openDialogs, shownGames } = await start(createStandardGame);
    const answer = async (isWanted: boolean) => {
      const following = [1, 2, 3].map(() => follow({ qv_action: 'game', qv_opponent_id: kStranger }));
      await vi.waitFor(() => expect(openDialogs()).toHaveLength(1));
      const [question] = openDialogs();
      question!.setResult(isWanted);
      void question!.dismiss();
      await Promise.all(following);
    };
    await answer(false);
    expect(createStandardGame).not.toHaveBeenCalled();
    await answer(true);
    expect([createStandardGame.mock.calls.length, shownGames]).toEqual([1, [20]]);
  });

  it('names nobody whom the player has blocked', async () => {
    const refuse = vi.fn(async () => {
      throw new Error('Nobody is there');
    });
    const { app, follow, openDialogs } = await start(refuse);
    const userStore = app.get(DomainStoreTypes.User);
    vi.spyOn(userStore.getOrAddUser(kStranger), 'isBlockedUser', 'get').mockReturnValue(true);
    await follow({ qv_action: 'game', qv_opponent_id: kStranger });
    expect([refuse.mock.calls.length, openDialogs()]).toEqual([1, []]);
  });

  it('begins none where the player signs out while it looks the stranger up', async () => {
    const createStandardGame = vi.fn(async () => game(20, kStranger));
    const { app, follow, openDialogs } = await start(createStandardGame);
    const lookup = Promise.withResolvers<null>();
    const find = vi.spyOn(app.get(DomainStoreTypes.User), 'findUserByHubixId').mockReturnValue(lookup.promise);
    const following = follow({ qv_action: 'game', qv_opponent_id: kNobody });
    await vi.waitFor(() => expect(find).toHaveBeenCalled());
    await app.get(DomainStoreTypes.Login).attemptLogout();
    const dialogs = openDialogs();
    lookup.resolve(null);
    await following;
    expect([createStandardGame.mock.calls.length, openDialogs()]).toEqual([0, dialogs]);
  });

  it('takes the new game from the server’s answer where the store does not tell', async () => {
    const { app, follow, shownGames } = await start(async () => {
      app.get(ServiceTypes.EventEmitter).emit(PyxoEvent.PostHubixGames, { id: 21 });
      return undefined;
    });
    await follow({ qv_action: 'game', qv_opponent_id: kNobody });
    expect(shownGames).toEqual([21]);
  });

  it('leaves no spinner behind when the server refuses the game', async () => {
    const { failures, follow, openDialogs, shownGames } = await start(async () => {
      throw new Error('Too many games');
    });
    await follow({ qv_action: 'game', qv_opponent_id: kNobody });
    expect([shownGames, openDialogs()]).toEqual([[], []]);
    expect(failures()).toEqual([expect.stringContaining('failed to create game via deeplink')]);
  });
});

it.each([
  [11, undefined],
  [12, 'game already has 2 moves'],
  [13, 'currently not your turn for game: 13'],
  [14, 'game opponent has the same id as the logged in user: 101'],
  [15, 'game cannot be found for 15'],
])('an invitation to the game %i shows, unless it is too late: %s', async (qv_game_id, reason) => {
  const { failures, follow, openDialogs } = await start();
  await follow({ qv_action: 'navigate', qv_screen: 'game_invite_dialog', qv_game_id });
  expect(openDialogs()).toHaveLength(reason ? 0 : 1);
  expect(failures()).toEqual(reason ? [expect.stringContaining(reason)] : []);
});

it('an invitation that starts the app without a network says why nothing shows', async () => {
  const { app, follow, openDialogs } = await start();
  Object.assign(app.get(DomainStoreTypes.Game), { hasFetchedGamesSinceColdLaunch: false });
  runInAction(() => (app.get(DomainStoreTypes.Connectivity).isOnline = false));
  const following = follow({ qv_action: 'navigate', qv_screen: 'game_invite_dialog', qv_game_id: 11 });
  await vi.waitFor(() => expect(openDialogs()).toHaveLength(1));
  await openDialogs()[0]!.dismiss();
  await following;
  expect(openDialogs()).toEqual([]);
});
