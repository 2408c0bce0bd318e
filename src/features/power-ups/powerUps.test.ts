import type { ReactElement } from 'react';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import type { HeatMapReply, PowerupGameboardRequest, SwapPlusReply } from '@/core/bridge/PowerupGameboardRequest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import * as ids from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { gameById, gamesOf } from '@simulator/server/games/games';
import { players } from '@simulator/server/players';
import { purseOf, tellPurse } from '@simulator/server/purses';
import { disturb, phone } from '../../../tools/test/player';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../tools/test/players';
import type { UpgradeTooltipProps } from './tooltips/UpgradeTooltipProps';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Maya’s turn in both, against Greta and Inês. */
const kGame = 5001;
const kOther = 5006;

const kShown: HeatMapReply = { shouldAutoPrompt: false, shouldShowHeatMap: true, shouldShowHeatMapPlus: false };
const kHidden: HeatMapReply = { ...kShown, shouldShowHeatMap: false };

async function play() {
  const stores = await playGame();
  const { app } = stores;
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { default: bridge } = await import('@simulator/native/RNGameboardBridge');
  const answers = new Map<unknown, string>();
  vi.spyOn(bridge, 'callback').mockImplementation((id, text) => void answers.set(id, text));
  gameboard.open(kGame);

  const economy = app.get(DomainStoreTypes.Economy);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  let lastId = 0;
  /** Asks as the board does. Answers how to read what has come back. */
  const ask = (request: PowerupGameboardRequest) => {
    const callbackId = `test-${++lastId}`;
    app.get(ServiceTypes.EventEmitter).emit(HybridAppEvents.PowerupGameboardRequest, { ...request, callbackId });
    return () => answers.get(callbackId);
  };
  const answerTo = async <Reply>(request: PowerupGameboardRequest): Promise<Reply> => {
    const read = ask(request);
    await pass(2 * kSecondInMillis);
    const text = read();
    return (text ? JSON.parse(text) : text) as Reply;
  };
  return {
    ...stores,
    gameboard,
    economy,
    dialogs,
    ask,
    answerTo,
    heatMapStore: app.get(DomainStoreTypes.HeatMap),
    uses: (productId: string) => economy.inventoryItemMap.get(productId)?.uses ?? 0,
    dataOf: (id: number) => app.get(DomainStoreTypes.Game).getGame(id)!.game_data,
    /** Nobody draws dialogs here: the test presses the buttons. */
    tooltip: () => (dialogs.dialogsOnScreen.at(-1)!.render() as ReactElement<UpgradeTooltipProps>).props,
    async close(result?: boolean) {
      void dialogs.dialogsOnScreen.at(-1)!.dismiss(result);
      await pass(kSecondInMillis);
    },
  };
}

const use = { table: 'powerup', action: 'usePowerUp', powerup: 'heatMap' } as const;
const usePlus = { ...use, data: { shouldSurfacePlus: true } };
const prompt = { table: 'heatMap', action: 'showAutoPrompt', data: {} } as const;
const countMove = (table: 'heatMap' | 'swapPlus') => ({ table, action: 'incrementMovesSinceLastAutoPrompt' }) as const;

describe('a heat map', () => {
  it('costs one piece a move, and is hidden and shown again for nothing', async () => {
    const { answerTo, uses, gameboard } = await play();
    const before = uses(ids.kStoreHeatMapProductId);
    expect(await answerTo(use)).toEqual(kShown);
    expect(await answerTo(use)).toEqual(kHidden);
    expect(await answerTo(use)).toEqual(kShown);
    expect(uses(ids.kStoreHeatMapProductId)).toBe(before - 1);

    gameboard.pass();
    await pass(2 * kSecondInMillis);
    turn('Games', 'Player', 'Greta');
    turn('Games', 'Moves now', null);
    await pass(3 * kSecondInMillis);
    expect(await answerTo(use)).toEqual(kShown);
    expect(uses(ids.kStoreHeatMapProductId)).toBe(before - 2);
  });

  it('follows presses as quick as a player’s', async () => {
    const { ask, answerTo } = await play();
    await answerTo(use);
    const replies = [];
    for (const _ of ['hide', 'show', 'show, by a double press']) {
      replies.push(ask(use));
      await pass(replies.length < 2 ? 400 : 100);
    }
    expect(replies.map(read => JSON.parse(read()!) as HeatMapReply)).toEqual([kHidden, kShown, kShown]);
  });

  it('costs one piece, however often and on whatever line it is pressed', async () => {
    const { ask, uses, network } = await play();
    network.delay = 3 * kSecondInMillis;
    const before = uses(ids.kStoreHeatMapProductId);
    const replies = [ask(use), ask(use), ask(use)];
    await pass(100);
    // The map does not wait for the server.
    expect(replies.map(read => read())).toEqual(Array(3).fill(JSON.stringify(kShown)));
    await pass(10 * kSecondInMillis);
    expect([uses(ids.kStoreHeatMapProductId), countOf('POST hubix/inventory_items/use')]).toEqual([before - 1, 1]);
  });

  it('costs one piece also where the answer of the server was lost', async () => {
    const first = await play();
    const before = first.uses(ids.kStoreHeatMapProductId);
    disturb({ route: 'POST hubix/inventory_items/use', isDone: true, status: 0 });
    await first.answerTo(use);
    await pass(20 * kSecondInMillis);
    expect(countOf('POST hubix/inventory_items/use')).toBe(2);
    killApp();
    const { uses } = await play();
    expect(uses(ids.kStoreHeatMapProductId)).toBe(before - 1);
  });

  it.each([400, 401, 429])('costs one piece also after one %s', async status => {
    const { answerTo, uses } = await play();
    const before = uses(ids.kStoreHeatMapProductId);
    disturb({ route: 'POST hubix/inventory_items/use', status });
    expect(await answerTo(use)).toEqual(kShown);
    await pass(5 * kSecondInMillis);
    const piece = purseOf(players.now.find(({ name }) => name === 'Maya')!).items.get(ids.kStoreHeatMapProductId);
    expect([uses(ids.kStoreHeatMapProductId), piece?.uses]).toEqual([before - 1, before - 1]);
  });

  it('costs one piece also where the word comes before the repeated request', async () => {
    const { ask, gameboard, uses } = await play();
    const before = uses(ids.kStoreHeatMapProductId);
    disturb({ route: 'POST hubix/inventory_items/use', status: 503, isDone: true, times: 3 });
    ask(use);
    await pass(100);
    gameboard.pass();
    await pass(60 * kSecondInMillis);
    expect(countOf('POST hubix/inventory_items/use')).toBe(4);
    expect(uses(ids.kStoreHeatMapProductId)).toBe(before - 1);
  });

  it('that another device uses is used here, too', async () => {
    const { heatMapStore } = await play();
    const maya = players.now.find(({ name }) => name === 'Maya')!;
    const game = gamesOf(maya).find(({ id }) => id === kGame)!;
    game.game_data = { ...game.game_data, last_heat_map_move_index: game.moves.length };
    purseOf(maya).items.get(ids.kStoreHeatMapProductId)!.uses -= 1;
    tellPurse(maya);
    await pass(3 * kSecondInMillis);
    expect(heatMapStore.isHeatMapActivated).toBe(true);
  });

  it('is used without a network, stays through a new start, and the server hears of it once', async () => {
    const offline = await play();
    const before = offline.uses(ids.kStoreHeatMapProductId);
    offline.setOnline(false);
    expect(await offline.answerTo(use)).toEqual(kShown);
    await pass(kSecondInMillis);
    killApp();
    const online = await play();
    expect(online.heatMapStore.isHeatMapActivated).toBe(true);
    online.setOnline(true);
    await pass(20 * kSecondInMillis);
    expect(online.heatMapStore.isHeatMapActivated).toBe(true);
    expect(online.dataOf(kGame).last_heat_map_move_index).toBe(14);
    expect([online.uses(ids.kStoreHeatMapProductId), countOf('POST hubix/inventory_items/use')]).toEqual([
      before - 1,
      1,
    ]);
  });

  it('shows where to get some when none is left, and the board goes on', async () => {
    const { answerTo, economy, dialogs, heatMapStore, uses } = await play();
    while (uses(ids.kStoreHeatMapProductId)) {
      economy.locallyDecrementInventoryItem({ product_identifier: ids.kStoreHeatMapProductId });
    }
    for (let moves = 0; moves < 3; moves += 1) await answerTo(countMove('heatMap'));
    expect(await answerTo(use)).toEqual({ ...kHidden, shouldAutoPrompt: true });
    // The upgrade's offer leaves the small store in sight, and comes another time.
    expect(await answerTo(prompt)).toEqual(kHidden);
    expect([dialogs.dialogsOnScreen.length, heatMapStore.isPlusPromptDue]).toEqual([1, true]);
  });

  it('of an ordinary game is none of the daily challenge’s', async () => {
    const { answerTo, heatMapStore } = await play();
    await answerTo(use);
    expect([heatMapStore.isHeatMapActivated, heatMapStore.isActiveForMove]).toEqual([true, false]);
  });

  it('is worth nothing once its own game has new tiles', async () => {
    const { app, answerTo, dataOf, gameboard, heatMapStore } = await play();
    await answerTo(use);
    gameboard.open(kOther);
    await answerTo(use);
    const answer = { product_identifier: ids.kStoreSwapPlusProductId, game_data: { game_id: kGame } };
    app.get(ServiceTypes.EventEmitter).emit('POST hubix/inventory_items/use', answer);
    await pass(2 * kSecondInMillis);
    expect([dataOf(kGame).last_heat_map_move_index, heatMapStore.isHeatMapActivated]).toEqual([-1, true]);
  });
});

describe('its upgrade', () => {
  it('costs what is shown, and lands in the game that it was bought in', async () => {
    const { ask, answerTo, gameboard, economy, heatMapStore, tooltip, dataOf, network, close } = await play();
    await answerTo(use);
    const reply = ask(usePlus);
    await pass(200);
    const { coinBalance } = economy;
    const price = tooltip().store.plusPackage!.coin_cost!;
    network.delay = 3 * kSecondInMillis;
    const bought = [tooltip().onBuyPressed(), tooltip().onBuyPressed()];
    gameboard.open(kOther);
    await pass(10 * kSecondInMillis);
    expect([await Promise.all(bought), economy.coinBalance]).toEqual([[true, true], coinBalance - price]);
    await close(true);
    expect(reply()).toBeDefined();
    expect([dataOf(kGame).last_heat_map_plus_move_index, dataOf(kOther).last_heat_map_plus_move_index]).toEqual([
      14,
      undefined,
    ]);
    expect([heatMapStore.isHeatMapPlusActivated, heatMapStore.isVisible]).toEqual([false, false]);
  });

  it('is there for players who sign out before it is paid', async () => {
    const { answerTo, ask, loginStore, tooltip } = await play();
    await answerTo(use);
    ask(usePlus);
    await pass(200);
    disturb({ route: 'POST hubix/coin_transactions', delay: 2 * kSecondInMillis, times: 1 });
    void tooltip().onBuyPressed();
    void loginStore.attemptLogout();
    await pass(10 * kSecondInMillis);
    expect(loginStore.isLoggedInToHubix).toBe(false);
    expect(gameById(kGame)!.game_data).toMatchObject({ last_heat_map_plus_move_index: 14 });
  });

  it('is counted with the word that was played with it', async () => {
    const { answerTo, ask, close, gameboard, heatMapStore, tooltip } = await play();
    await answerTo(use);
    ask(usePlus);
    await pass(200);
    const bought = tooltip().onBuyPressed();
    await pass(2 * kSecondInMillis);
    await close(await bought);
    const count = vi.spyOn(heatMapStore.names.taxonomy, 'trackWordPlayed');
    ask({ table: 'heatMap', action: 'trackMoveMade', data: { isHeatMapPlusMove: true } });
    gameboard.pass();
    await pass(kSecondInMillis);
    expect(count.mock.lastCall?.slice(1)).toEqual([true, true, true]);
  });

  it('that cannot be paid is told of, and the board has its answer', async () => {
    const { ask, answerTo, dialogs, tooltip, close } = await play();
    await answerTo(use);
    const reply = ask(usePlus);
    await pass(200);
    disturb({ route: 'POST hubix/coin_transactions', status: 422, times: 9 });
    const bought = tooltip().onBuyPressed();
    await pass(20 * kSecondInMillis);
    expect([await bought, dialogs.dialogsOnScreen.length]).toEqual([false, 2]);
    await close();
    await close(false);
    expect(JSON.parse(reply()!)).toEqual(kShown);
  });

  it('is offered after three moves, and after a refusal after five', async () => {
    const { answerTo, ask, close, heatMapStore } = await play();
    const movesUntilDue = async () => {
      for (let moves = 0; ; moves += 1) {
        if (heatMapStore.isPlusPromptDue) return moves;
        await answerTo(countMove('heatMap'));
      }
    };
    const pauses: number[] = [];
    for (const hasBought of [false, false, false, true]) {
      pauses.push(await movesUntilDue());
      const reply = ask(prompt);
      await pass(200);
      await close(hasBought);
      expect(JSON.parse(reply()!)).toEqual(kHidden);
    }
    expect([...pauses, await movesUntilDue()]).toEqual([3, 5, 3, 5, 3]);
  });
});

describe('swap plus', () => {
  it('recommends its supercharge, and sells one however often it is asked', async () => {
    const { answerTo, ask, close, economy, setOnline } = await play();
    for (let moves = 0; moves < 3; moves += 1) await answerTo(countMove('swapPlus'));
    const useSwap = { ...use, powerup: 'swapPlus' } as const;
    expect((await answerTo<SwapPlusReply>(useSwap)).shouldAutoPrompt).toBe(true);
    const offer = ask({ ...prompt, table: 'swapPlus' });
    await pass(200);
    await close(true);
    expect(JSON.parse(offer()!)).toMatchObject({ shouldShowSwapDialog: true });

    const { coinBalance } = economy;
    const buy = { table: 'swapPlus', action: 'attemptSupercharge' } as const;
    const replies = [ask(buy), ask(buy)];
    await pass(3 * kSecondInMillis);
    expect(replies.map(read => JSON.parse(read()!) as SwapPlusReply)).toEqual(
      Array(2).fill({ shouldAutoPrompt: false, shouldShowSwapDialog: false, shouldSupercharge: true }),
    );
    expect(economy.coinBalance).toBe(coinBalance - 30);
    setOnline(false);
    expect(await answerTo({ ...prompt, table: 'swapPlus' })).toEqual({
      shouldAutoPrompt: false,
      shouldShowSwapDialog: false,
    });
  });
});

it('leads each request to the power-up of its table, and answers the others with nothing', async () => {
  const { answerTo, app } = await play();
  await answerTo({ ...countMove('heatMap'), table: 'vision' });
  const stores = [app.get(DomainStoreTypes.HeatMap), app.get(DomainStoreTypes.Vision)];
  expect(stores.map(store => store.autoPromptData.classic?.numberOfMovesSinceAutoPrompt)).toEqual([0, 1]);
  expect(await answerTo({ table: 'heatMap', action: 'constructor' })).toBe('');
  expect(await answerTo({ ...use, action: 'incrementFtueSurfaceCount', powerup: 'swapPlus' })).toBe('');
});
