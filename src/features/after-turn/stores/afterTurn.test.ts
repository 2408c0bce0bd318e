import type { ReactElement } from 'react';
import { afterAll, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import type { InlineNotificationUIStore } from '@/ui/notices/InlineNotificationUIStore';
import { codesOf } from '@simulator/rules/Move';
import { games } from '@simulator/server/games/games';
import { makeMove } from '@simulator/server/games/playMove';
import { killApp, pass, playInMemory, skip } from '../../../../tools/test/playInMemory';
import { phone, requests } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import type { ShownCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType, AfterTurnNavigationSource } from '../models/AfterTurnCellType';

afterAll(phone.server.close);

const { Invite, Nudge, PlaySomeoneNew, PushNotification, YourMove } = AfterTurnCellType;
const { Debug, Gameboard } = AfterTurnNavigationSource;

const kMaya = 101;
/** Against Greta: it is Maya's turn. */
const kOwnTurn = 5001;
/** Against Greta too, who thinks. */
const kTheirTurn = 5007;

/** Maya on another device: nothing is stored there. */
async function playOnSecondDevice() {
  killApp();
  await phone.reinstall();
  const stores = await playInMemory();
  void stores.signIn('Maya');
  await pass(3 * kSecondInMillis);
  return stores;
}

async function play(start: () => ReturnType<typeof playInMemory> = playAs) {
  const stores = await start();
  const { app } = stores;
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const afterTurnUIStore = app.get(ScreenStoreTypes.AfterTurn);
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const { variables } = afterTurnUIStore.optimization;
  const go = (route: NavigationRouteName) => app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(route);
  go(NavigationRouteName.Gameboard);
  return {
    ...stores,
    afterTurnStore: app.get(DomainStoreTypes.AfterTurn),
    afterTurnUIStore,
    go,
    dialogUIStore,
    gameboard,
    gameStore: app.get(DomainStoreTypes.Game),
    async fetchGames() {
      void app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
      await pass(2 * kSecondInMillis);
    },
    /** The player passes on the board. */
    async move() {
      gameboard.open(kOwnTurn);
      gameboard.pass();
      await pass(2 * kSecondInMillis);
    },
    /** What the server says of the experiment. */
    vary: (changes: object) =>
      app
        .get(DomainStoreTypes.Optimization)
        .getOptimization(ColdLaunchOptimizations.AfterTurnUX)
        .updateVariables({ ...Object.fromEntries(variables), ...changes }),
    /** The drawer and its cards. */
    async open(source = Debug) {
      void afterTurnUIStore.showDialog(source);
      await pass(kSecondInMillis);
      const drawer = dialogUIStore.dialogsOnScreen.at(-1) as ContentSurfacingController | undefined;
      const props = drawer && (drawer.render() as ReactElement<{ cellData: readonly ShownCellData[] }>).props;
      return drawer && { drawer, cells: props!.cellData };
    },
  };
}

const gamesOf = (cells: readonly ShownCellData[] | undefined, wanted: AfterTurnCellType = YourMove) =>
  cells?.flatMap(({ cellType, gameId }) => (cellType === wanted ? gameId : []));

describe('whether the drawer is due', () => {
  it('is told after a move between two, under a key of its own for the first move ever', async () => {
    const { afterTurnUIStore, gameboard, gameStore, move, vary } = await play();
    expect(await afterTurnUIStore.getDialogKeyToShow()).toBeNull();
    await move();
    expect(await afterTurnUIStore.getDialogKeyToShow()).toBe('after_turn_ux');
    vi.spyOn(gameStore, 'numLifetimePvpMovesMadeByLocalPlayer', 'get').mockReturnValue(1);
    expect(await afterTurnUIStore.getDialogKeyToShow()).toBe('after_turn_ux_first_move');
    vary({ only_show_on_no_turn: true });
    expect(await afterTurnUIStore.getDialogKeyToShow()).toBeNull();
    vary({});
    const practice = vi.spyOn(gameStore.getGame(kOwnTurn)!, 'isPracticeMode', 'get').mockReturnValue(true);
    expect(await afterTurnUIStore.getDialogKeyToShow()).toBeNull();
    practice.mockRestore();
    gameboard.open(5002);
    gameboard.resign();
    await pass(2 * kSecondInMillis);
    expect(await afterTurnUIStore.getDialogKeyToShow()).toBeNull();
  });

  it('does not wait for a condition that fails or never answers', async () => {
    const { afterTurnUIStore, app, move } = await play();
    await move();
    const { config } = afterTurnUIStore;
    const only = (...enabledCardTypes: AfterTurnCellType[]) =>
      afterTurnUIStore.setConfig({
        cellOrder: config.cellOrder,
        cellPriority: config.cellPriority,
        maxPvpCells: 3,
        maxCreateGameCells: 2,
        maxPveCells: 2,
        maxActionCells: 2,
        maxMinigameCells: 1,
        pvpSortingMethod: config.pvpSortingMethod,
        enabledCardTypes,
      });
    const optIn = app.get(ScreenStoreTypes.IncentivizedNotification);
    vi.spyOn(optIn, 'getAuthorizationStatus').mockReturnValue(new Promise(() => {}));
    vi.spyOn(app.get(ScreenStoreTypes.GameList), 'getGamesInSection').mockImplementation(() => {
      throw new Error('broken');
    });
    only(YourMove, PushNotification);
    const answers: unknown[] = [];
    void afterTurnUIStore.shouldShowDialog().then(answer => answers.push(answer));
    await pass(kSecondInMillis - 1);
    expect(answers).toEqual([]);
    await pass(1);
    expect(answers).toEqual([false]);
    only(YourMove, PushNotification, Invite);
    void afterTurnUIStore.shouldShowDialog().then(answer => answers.push(answer));
    await pass(kSecondInMillis);
    expect(answers).toEqual([false, true]);
  });
});

describe('the drawer', () => {
  type Played = Awaited<ReturnType<typeof play>>;
  it.each<[title: string, happen: (played: Played) => unknown]>([
    ['the network goes', ({ setOnline }) => setOnline(false)],
    ['the player leaves the board', ({ gameboard }) => gameboard.close()],
    ['another game opens', ({ gameboard }) => gameboard.open(5002)],
    ['the board asks the player something', ({ gameboard }) => gameboard.hold('sheet', true)],
    [
      'the opponent answers',
      ({ gameStore }) => vi.spyOn(gameStore.getGame(kTheirTurn)!, 'isLocalPlayersTurn', 'get').mockReturnValue(true),
    ],
    ['another dialog comes', ({ dialogUIStore }) => dialogUIStore.show(() => null)],
  ])('stays away when %s before its cards are there', async (_title, happen) => {
    const played = await play();
    const { afterTurnUIStore, app, dialogUIStore, gameboard, open } = played;
    gameboard.open(kTheirTurn);
    const slow = Promise.withResolvers<undefined>();
    vi.spyOn(app.get(ScreenStoreTypes.IncentivizedNotification), 'getAuthorizationStatus').mockReturnValue(
      slow.promise,
    );
    void afterTurnUIStore.showDialog(Gameboard);
    await happen(played);
    slow.resolve(undefined);
    await pass(kSecondInMillis);
    const blockers = dialogUIStore.dialogsOnScreen.map(({ requestParams }) => requestParams.blockerType);
    expect(blockers).not.toContain('gameboard');
    if (dialogUIStore.isShowingDialog) return;
    played.setOnline(true);
    await pass(kSecondInMillis);
    expect(await open()).toBeDefined();
  });

  it('does not come when the opponent has answered before the board asks for it, nor over the chat', async () => {
    const { gameboard, go, open } = await play();
    gameboard.open(kOwnTurn);
    expect(await open(Gameboard)).toBeUndefined();
    gameboard.open(kTheirTurn);
    go(NavigationRouteName.Conversation);
    expect(await open(Gameboard)).toBeUndefined();
    go(NavigationRouteName.Gameboard);
    expect(await open(Gameboard)).toBeDefined();
  });

  it('does not come over a popup of the native part', async () => {
    const { open } = await play();
    const { changeObservable } = await import('@simulator/native/RNAppBridge');
    changeObservable('IsNativeShowingPopup', true);
    expect(await open()).toBeUndefined();
    changeObservable('IsNativeShowingPopup', false);
    expect(await open()).toBeDefined();
  });

  it('waits until the last notice of what the move has brought is gone', async () => {
    const { app, dialogUIStore, open } = await play();
    const notices = app.get(ScreenStoreTypes.InlineNotification) as InlineNotificationUIStore;
    const notice = { kind: 'answer', uniqueIdentifier: 'reached', renderContent: () => null } as const;
    notices.showInlineNotification(notice);
    expect(await open()).toBeUndefined();
    notices.removeNotification(notice);
    await pass(kSecondInMillis);
    expect(dialogUIStore.dialogsOnScreen).toHaveLength(1);
  });

  it('does not come without a card', async () => {
    const { open, vary } = await play();
    vary({ pvp_section_length: 0, create_game_section_length: 0, action_section_length: 0 });
    expect(await open()).toBeUndefined();
  });

  it('leaves a game out that was passed over three times, on all devices, until a day has gone', async () => {
    const { afterTurnStore, open } = await play();
    const first = (await open())!;
    // The time for the first one runs out within the day.
    const [, ignored] = gamesOf(first.cells)!;
    // Nobody has passed it over when the opponent closes the drawer.
    await first.drawer.dismiss('interrupted');
    expect(afterTurnStore.ignoredGames.size).toBe(0);
    for (const _ of [1, 2, 3]) {
      expect(gamesOf((await open())!.cells)).toContain(ignored);
      void (await open())!.drawer.dismiss();
      await pass(kSecondInMillis);
    }
    expect(gamesOf((await open())!.cells)).not.toContain(ignored);
    await pass(10 * kSecondInMillis);

    const second = await play(playOnSecondDevice);
    expect(gamesOf((await second.open())!.cells)).not.toContain(ignored);
    (await second.open())!.drawer.forceDismiss();
    await skip(kDayInMillis + kMinuteInMillis);
    expect(gamesOf((await second.open())!.cells)).toContain(ignored);
  });

  it('brings all games back when all were left out', async () => {
    const { afterTurnStore, gameStore, open } = await play();
    const waiting = gameStore.getActiveGames(game => game.isLocalPlayersTurn).map(({ id }) => id);
    for (const _ of [1, 2, 3]) afterTurnStore.incrementIgnoreCount(waiting);
    expect(gamesOf((await open())!.cells)).not.toEqual([]);
    expect(afterTurnStore.ignoredGames.size).toBe(0);
  });

  it('does once what a card says, and closes before a game opens', async () => {
    const { afterTurnStore, afterTurnUIStore, dialogUIStore, gameStore, open } = await play();
    const openGame = vi.spyOn(gameStore, 'openGame').mockImplementation(() => {
      expect(dialogUIStore.isShowingDialog).toBe(false);
    });
    const { cells } = (await open())!;
    const nudge = cells.find(({ cellType }) => cellType === Nudge)!;
    const [move, other] = cells.filter(({ cellType }) => cellType === YourMove);
    for (const cell of [nudge, nudge, move!, move!, other!]) void afterTurnUIStore.onCellPress(cell);
    await pass(kSecondInMillis);
    expect(openGame.mock.calls).toEqual([[move!.gameId]]);
    expect(requests().filter(({ title }) => title.includes('nudge'))).toHaveLength(1);
    expect([...afterTurnStore.ignoredGames.keys()]).toEqual([other!.gameId]);
  });

  it('knows which cards have had their time, and counts none of those as passed over', async () => {
    const { afterTurnStore, afterTurnUIStore, fetchGames, open } = await play();
    const { cells, drawer } = (await open())!;
    const [first, second] = cells.filter(({ cellType }) => cellType === YourMove);
    const game = games.now.all.find(({ id }) => id === first!.gameId)!;
    makeMove(
      game,
      game.playerIds.find(id => id !== kMaya)!,
      { ...codesOf.resign(), points: 0 },
    );
    await fetchGames();
    expect([first, second].map(cell => afterTurnUIStore.isCardOver(cell!))).toEqual([true, false]);
    const count = vi.spyOn(afterTurnStore, 'incrementIgnoreCount');
    void drawer.dismiss();
    await pass(kSecondInMillis);
    expect(count.mock.calls[0]![0]).not.toContain(first!.gameId);
  });

  it('comes back with the same cards when no game could begin, and the player has read why', async () => {
    const { afterTurnUIStore, app, dialogUIStore, open } = await play();
    const { cells } = (await open())!;
    const refusal = Promise.withResolvers<ContentSurfacingController>();
    vi.spyOn(app.get(ScreenStoreTypes.UserGame), 'startCreateGameFlow').mockImplementation(async () => {
      refusal.resolve(dialogUIStore.show(() => null));
      return undefined;
    });
    void afterTurnUIStore.onCellPress(cells.find(({ cellType }) => cellType === PlaySomeoneNew)!);
    await pass(kSecondInMillis);
    expect(dialogUIStore.dialogsOnScreen).toEqual([await refusal.promise]);
    void (await refusal.promise).dismiss();
    await pass(kSecondInMillis);
    const drawers = dialogUIStore.dialogsOnScreen.map(
      ({ render }) => (render() as ReactElement<{ cellData: unknown }>).props,
    );
    expect(drawers).toMatchObject([{ cellData: cells }]);
  });

  it('is the board’s to draw where the app does not', async () => {
    const { afterTurnUIStore, dialogUIStore, gameboard } = await play();
    gameboard.open(kTheirTurn);
    const { default: bridge } = await import('@simulator/native/RNGameboardBridge');
    const call = vi.spyOn(bridge, 'call');
    afterTurnUIStore.isRNEnabled = false;
    await afterTurnUIStore.showDialog(Gameboard);
    expect(dialogUIStore.isShowingDialog).toBe(false);
    const [name, json] = call.mock.lastCall!;
    expect(name).toBe('AfterTurn.ShowDialog');
    const { cellData, ...rest } = JSON.parse(json) as { cellData: readonly ShownCellData[] };
    expect(rest).toEqual({});
    const [first] = cellData;
    expect(first).toMatchObject({ cellType: YourMove, index: 0, buttonText: 'Play' });
    expect(first!.user!.rivalryStats).toMatchObject({ userId: first!.user!.hubixId, streak: expect.any(Number) });
    expect(cellData.map(({ cellType }) => cellType)).not.toContain(PushNotification);
  });

  it('suggests other players each time', async () => {
    const { app, open } = await play();
    const all = app.get(DomainStoreTypes.Discover).discoverUsers.map(({ id }) => id);
    const seen: unknown[] = [];
    for (const _ of [1, 2]) {
      const { cells, drawer } = (await open())!;
      seen.push(...cells.filter(({ cellType }) => cellType === PlaySomeoneNew).map(({ user }) => user!.hubixId));
      drawer.forceDismiss();
      await pass(kSecondInMillis);
    }
    expect(seen.length).toBeGreaterThan(1);
    expect(seen).toEqual(all.slice(0, seen.length));
  });
});
