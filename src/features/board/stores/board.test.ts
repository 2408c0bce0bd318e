/*
 * Runs the app against a simulated native board and checks both directions: what the store learns
 * when a board opens or closes, and what the app tells the board through the bridge. The play
 * helper starts the session and replaces the bridge's call with a recorder, so the tests read
 * parsed messages. Time moves through pass, and news both moves it and empties the record, so a
 * second call reports only what came after the first.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/**
 * Moves can hold null because JSON has no undefined: a gap in the app's list arrives that way.
 */
type Told = {
  readonly attachedGame?: {
    readonly id: number;
    readonly moves: readonly ({ readonly id: number } | null)[];
    readonly users: readonly { readonly displayName: string; readonly streakCount?: number }[];
  };
  readonly [key: string]: unknown;
};

async function play() {
  const stores = await playGame();
  const { app } = stores;
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { default: bridge } = await import('@simulator/native/RNGameboardBridge');
  const told: Told[] = [];
  // The recorder goes in after the game has started, so nothing told during the start counts as
  // news.
  vi.spyOn(bridge, 'call').mockImplementation((_, json) => void told.push(JSON.parse(json) as Told));
  return {
    ...stores,
    gameboard,
    /** What the board has heard since the last time. */
    news: async () => {
      await pass(kSecondInMillis);
      // Taking the messages out keeps the news of one step from showing up in the next.
      return told.splice(0);
    },
    boardStore: app.get(ScreenStoreTypes.Gameboard),
    gameStore: app.get(DomainStoreTypes.Game),
  };
}

it('knows the game on the native board, until it closes or the player leaves', async () => {
  const { boardStore, gameboard, loginStore } = await play();
  expect([boardStore.isAttachedToGameboard, boardStore.attachedGameId, boardStore.isGameboardBridgeReady]).toEqual([
    false,
    undefined,
    true,
  ]);
  gameboard.open(5001);
  expect([boardStore.attachedGameId, boardStore.isAttachedToClassic, boardStore.gameModeFromMatch]).toEqual([
    5001,
    true,
    'Classic',
  ]);
  expect(boardStore.gameUIState?.gameState).toBe('LocalPlayerDraftingTiles');
  gameboard.pass();
  await pass(kSecondInMillis);
  expect(boardStore.gameUIState).toMatchObject({ gameState: 'Inactive', gameStatePrevious: 'ShowingAd' });
  gameboard.close();
  // Opened again, the game goes on from the state it was left in: Inactive is now the previous
  // one.
  gameboard.open(5001);
  expect(boardStore.gameUIState?.gameStatePrevious).toBe('Inactive');
  gameboard.close();
  expect(boardStore.attachedGame).toBeUndefined();
  gameboard.open(5002);
  // The board is still open here, so it is the logout that must detach it. The call is not
  // awaited; moving the clock gives it time to finish.
  void loginStore.attemptLogout();
  await pass(5 * kSecondInMillis);
  expect(boardStore.isAttachedToGameboard).toBe(false);
});

it('tells the board everything about each game, and then only what is new', async () => {
  const { gameboard, gameStore, news } = await play();
  expect(await news()).toEqual([]);
  gameboard.open(5007);
  const [first, ...others] = await news();
  const keys = Object.keys(first!);
  // Other features add theirs.
  expect(keys).toEqual(
    expect.arrayContaining(['attachedGame', 'layoutConfig', 'localUserTilesetModel', 'opponentTilesetModel']),
  );
  expect(others).toEqual([]);
  expect(first!.attachedGame!.users.map(({ displayName }) => displayName)).toEqual(['Greta', 'Maya']);

  await turn('Games', 'Player', 'Greta');
  await turn('Games', 'Moves now', null);
  const afterMove = await news();
  // One message with one key: a move leaves the layout and the tilesets as they were told before.
  expect(afterMove.map(values => Object.keys(values))).toEqual([['attachedGame']]);
  expect(afterMove[0]!.attachedGame!.moves).toHaveLength(first!.attachedGame!.moves.length + 1);

  const game = gameStore.getGame(5007)!;
  // A copy with a gap at index 1 replaces the list, so the moves after it must keep their places
  // in the JSON.
  runInAction(() => (game.moves = game.moves.with(1, undefined)));
  expect((await news())[0]!.attachedGame!.moves[1]).toBeNull();
  // No close comes in between, yet the other game must get the full set of keys again.
  gameboard.open(5001);
  expect(Object.keys((await news())[0]!)).toEqual(keys);
  gameboard.close();
  expect(await news()).toEqual([]);
});

it('takes back what only the last game had, also on a board that is none of the player’s games', async () => {
  phone.addFeatures('ads', 'chat');
  const { app, gameboard, news } = await play();
  // With 2 unread messages here, the 0 expected later proves that the value was taken back.
  vi.spyOn(app.get(DomainStoreTypes.Conversation), 'getUnreadChatCountForUser').mockReturnValue(2);
  gameboard.open(5007);
  const [classic] = await news();
  expect(classic).toMatchObject({ unreadMsgCount: 2, watchToEarnPowerupsConfig: { isOffered: false } });
  gameboard.close();
  // Closing alone sends nothing. The leftovers are cleared with the first message for the next
  // board.
  expect(await news()).toEqual([]);
  const { default: partyBridge } = await import('@simulator/native/RNPartyBridge');
  partyBridge.navigateToPartyGame?.();
  const [match] = await news();
  expect(match).toMatchObject({
    attachedGame: null,
    layoutConfig: { showPowerupBarOnZoom: false },
    localUserTilesetModel: { id: 'default' },
    unreadMsgCount: 0,
    watchToEarnPowerupsConfig: null,
  });
  const { partyMatch } = await import('@simulator/native/parties/thePartyMatch');
  partyMatch.close();
  partyBridge.navigateToPartyGame?.();
  // The null was told with the first match, so the second one has nothing left to take back.
  expect(Object.keys((await news())[0]!)).not.toContain('watchToEarnPowerupsConfig');
});
