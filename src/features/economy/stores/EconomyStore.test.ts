import { observe } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import * as ids from '@/core/catalogue/productIds';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { CustomTilesCompletedEvent } from '../models/ClaimType';
import type { ReceivedProduct } from '../models/economyAnswers';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { kDailyPack } from '@simulator/server/catalogue';
import { MemoryNetwork } from '../../../../tools/test/MemoryNetwork';
import { disturb, phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';

phone.addFeatures('store');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

const { AdsHasNoAds, AdsHasNoBannerAds, AdsHasPermanentNoAds } = BridgeObservableNames;
const heatMap = ids.kStoreHeatMapProductId;

/** The app with a player at home, whose purse the games list has brought along. */
async function play(name = 'Maya') {
  const stores = await playGame(name);
  const economy = stores.app.get(DomainStoreTypes.Economy);
  const uses = (productId: string) => economy.inventoryItemMap.get(productId)?.uses;
  const emit = (event: string, payload: unknown) => stores.app.get(ServiceTypes.EventEmitter).emit(event, payload);
  return { ...stores, economy, uses, emit };
}

/** The server does what it is asked for, and no answer arrives, however often the app asks. */
const loseAnswers = (route: string) => disturb({ route, status: 0, isDone: true, times: 4 });

const give = (product: string, to = 'Maya') => {
  turn('Economy', 'Gift for', to);
  turn('Economy', 'Product', product);
  turn('Economy', 'Give it', null);
};

/** A reward of 50 coins, the last of those that wait. */
async function promise(): Promise<void> {
  turn('Economy', 'Reward', 'daily_goal');
  turn('Economy', 'Promise it', null);
  await pass(1000);
}

describe('a newcomer', () => {
  it('is given a taste of everything, once on all devices', async () => {
    phone.server.world.reset('newcomer');
    const { economy, uses } = await play();
    expect([economy.coinBalance, uses(heatMap), uses(ids.kStoreTileBoostPowerupProductId)]).toEqual([250, 3, 2]);
    killApp();
    await phone.reinstall();
    const second = await play();
    expect([second.economy.coinBalance, second.uses(heatMap)]).toEqual([250, 3]);
    expect(countOf('POST hubix/packages/grant')).toBe(6);
  });

  it('has it in the first session, also where the first requests fail', async () => {
    phone.server.world.reset('newcomer');
    disturb({ route: 'POST hubix/packages/grant', status: 503, times: 30 });
    const { economy, uses } = await play();
    expect(economy.coinBalance).toBe(0);
    await pass(20_000);
    expect([economy.coinBalance, uses(heatMap)]).toEqual([250, 3]);
  });

  it.each([400, 412, 422, 429])('has it once where each gift is first answered with a %s', async status => {
    phone.server.world.reset('newcomer');
    disturb({ route: 'POST hubix/packages/grant', status, times: 6 });
    const { economy, uses } = await play();
    await pass(5_000);
    expect([economy.coinBalance, uses(heatMap), countOf('POST hubix/packages/grant')]).toEqual([250, 3, 12]);
  });
});

it('gives away only what is meant to be given', async () => {
  const { economy } = await play();
  const asked = economy.grantPackage('film_coins_25');
  await Promise.all([expect(asked).rejects.toMatchObject({ status: 404 }), pass(2000)]);
  expect(economy.coinBalance).toBe(1250);
});

describe('a power-up', () => {
  const use = { params: { product_identifier: heatMap, game_id: 7 }, locallyDecrement: true, queueIfNoNetwork: true };

  it('used without a network is gone at once, and the server hears of it once, also after a new start', async () => {
    const offline = await play();
    const before = offline.uses(heatMap)!;
    offline.setOnline(false);
    expect(await offline.economy.useInventoryItem(use)).toBe(true);
    expect(offline.uses(heatMap)).toBe(before - 1);
    await pass(1000);
    killApp();
    const online = await play();
    online.setOnline(true);
    await pass(5000);
    expect([online.uses(heatMap), countOf('POST hubix/inventory_items/use')]).toEqual([before - 1, 1]);
    online.setOnline(false);
    online.setOnline(true);
    await pass(5000);
    expect(countOf('POST hubix/inventory_items/use')).toBe(1);
  });

  it('is not given back by a record that was written before the server knew of its use', async () => {
    const { economy, uses, network } = await play();
    const before = uses(heatMap)!;
    const seen = new Set<number | undefined>();
    network.delay = 1000;
    await economy.useInventoryItem(use);
    economy.records.handleFetchCurrentUserInventoryResponse({ inventory_items: { [heatMap]: { uses: before } } });
    for (let wait = 0; wait < 50; wait += 1) {
      seen.add(uses(heatMap));
      await pass(100);
    }
    expect([...seen]).toEqual([before - 1]);
  });

  it.each([
    ['nothing is left', { ...use, params: { product_identifier: 'unknown' } }, true, -1],
    ['there is no network and it cannot wait', { ...use, queueIfNoNetwork: false }, false, 601],
  ])('is refused when %s', async (_why, request, isOnline, errorCode) => {
    const { economy, uses, app, setOnline } = await play();
    const callback = vi.fn();
    Object.assign((app.native.RNGameboardBridge ??= {}), { callback });
    const before = uses(heatMap);
    setOnline(isOnline);
    expect(await economy.useInventoryItem({ ...request, callbackId: 5 })).toBe(false);
    expect(callback.mock.calls).toEqual([[5, JSON.stringify({ error: { errorCode } })]]);
    expect([uses(heatMap), countOf('POST hubix/inventory_items/use')]).toEqual([before, 0]);
  });
});

describe('a waiting reward', () => {
  it('pays once, also after a double tap', async () => {
    const { economy } = await play();
    await promise();
    const { coinBalance, rewards } = economy;
    const { id } = rewards.claimableItems.at(-1)!;
    void economy.claimClaimableInventoryItems([id]);
    void economy.claimClaimableInventoryItems([id]);
    await pass(5000);
    expect([economy.coinBalance, economy.claimableItemMap.has(id)]).toEqual([coinBalance + 50, false]);
  });

  it('is paid although the answers got lost', async () => {
    const { economy } = await play();
    await promise();
    const { coinBalance, rewards } = economy;
    const { id } = rewards.claimableItems.at(-1)!;
    loseAnswers('POST hubix/inventory_items/claim');
    const claim = economy.claimClaimableInventoryItems([id]);
    await Promise.all([expect(claim).rejects.toThrow(), pass(5000)]);
    expect([economy.coinBalance, economy.claimableItemMap.has(id)]).toEqual([coinBalance + 50, false]);
    const again = economy.claimClaimableInventoryItems([id]);
    await pass(5000);
    expect([await again, economy.coinBalance]).toEqual([{}, coinBalance + 50]);
  });

  it('that makes no sense keeps no other from being paid, nor the coins from being told', async () => {
    const { app, uses, emit } = await play();
    const before = uses(heatMap)!;
    const completed = vi.fn();
    app.get(ServiceTypes.EventEmitter).addListener(CustomTilesCompletedEvent, completed);
    emit(PyxoEvent.PostHubixInventoryItemsClaim, {
      1: 'nonsense',
      2: [{ package: { [heatMap]: 2, claimed_package: 'a_package' } }],
      3: [{ data: { coin_products: { tileset_argyle_green: 100, [ids.kProductIdTilesetCompleted]: 1 } } }],
    });
    expect(uses(heatMap)).toBe(before + 2);
    expect(completed.mock.calls).toEqual([['tileset_argyle_green']]);
    const balances = countOf('GET hubix/coin_transactions/balance');
    await pass(1000);
    expect(countOf('GET hubix/coin_transactions/balance')).toBe(balances + 1);
  });
});

describe('coins', () => {
  it('that another device spends are gone here at once, and the native part knows', async () => {
    const { economy, app } = await play();
    turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 3 } });
    await pass(100);
    expect(economy.coinBalance).toBe(3);
    const bridge = app.native.RNAppBridge as RNAppBridge;
    expect(await bridge.getObservable(BridgeObservableNames.InventoryCoinBalance)).toBe(3);
  });

  it('buy a package; the server and all who look on know what it costs', async () => {
    const { economy, uses } = await play();
    const pack = economy.getPackageModel('lrm2_heat_map_5')!;
    const before = uses(heatMap)!;
    const purchase = economy.purchasePackage(pack);
    expect(economy.purchases.isPurchasePending).toBe(true);
    await pass(5000);
    expect(await purchase).toMatchObject({ package_identifier: 'lrm2_heat_map_5' });
    expect([economy.coinBalance, uses(heatMap), economy.purchases.isPurchasePending]).toEqual([
      1160,
      before + 5,
      false,
    ]);
    turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 89 } });
    const refused = economy.purchasePackage(pack);
    await Promise.all([expect(refused).rejects.toMatchObject({ response: { status: 422 } }), pass(5000)]);
    expect([economy.coinBalance, uses(heatMap)]).toEqual([89, before + 5]);
  });

  const kOrders = 'POST hubix/coin_transactions';
  const kFinders = 'lrm2_heat_map_5';
  /** Leaves nothing to see. */
  const kUpgrade = 'lrm3_heat_map_plus_dwp';
  async function shop() {
    const played = await play();
    const { economy, uses } = played;
    const before = uses(heatMap)!;
    const purse = () => [economy.coinBalance, uses(heatMap)! - before];
    const order = (id = kFinders) =>
      economy.purchasePackage(economy.getPackageModel(id)!).then(
        answer => (answer ? 'bought' : 'nothing'),
        () => 'failed',
      );
    const buy = async (id?: string) => {
      const purchase = order(id);
      await pass(10_000);
      return [await purchase, ...purse()];
    };
    return { ...played, purse, order, buy };
  }

  it('pay once for a package whose answer was lost on the way, and the player never knows', async () => {
    const { buy } = await shop();
    disturb({ route: kOrders, isDone: true, status: 0 });
    expect(await buy()).toEqual(['bought', 1160, 5]);
    expect(await buy()).toEqual(['bought', 1070, 10]);
  });

  it('pay once more only where the player has seen what the lost purchase has brought', async () => {
    const { buy, economy } = await shop();
    loseAnswers(kOrders);
    expect(await buy()).toEqual(['failed', 1160, 5]);
    // Other coins come and go meanwhile.
    await promise();
    const claim = economy.claimClaimableInventoryItems([economy.rewards.claimableItems.at(-1)!.id]);
    await pass(1000);
    await claim;
    expect(await buy()).toEqual(['bought', 1120, 10]);

    loseAnswers(kOrders);
    disturb({ route: 'GET hubix/inventory_items', status: 503, times: 99 });
    expect(await buy()).toEqual(['failed', 1120, 10]);
    phone.server.world.faults = [];
    expect(await buy()).toEqual(['bought', 1030, 15]);
  });

  it('pay once for an upgrade, which leaves nothing to see, also while the server is busy', async () => {
    const { buy } = await shop();
    loseAnswers(kOrders);
    expect(await buy('lrm3_heat_map_plus_dwp')).toEqual(['failed', 1235, 0]);
    disturb({ route: kOrders, status: 429, times: 2 });
    expect(await buy('lrm3_heat_map_plus_dwp')).toEqual(['failed', 1235, 0]);
    disturb({ route: kOrders, status: 404 });
    expect(await buy('lrm3_heat_map_plus_dwp')).toEqual(['bought', 1235, 0]);
  });

  it('pay once for an upgrade whose answer was lost before midnight', async () => {
    const midnight = Date.parse('2026-06-11T00:00:00Z');
    vi.useFakeTimers({ now: midnight - kMinuteInMillis });
    const { buy, network } = await shop();
    network.tellsTime = true;
    loseAnswers(kOrders);
    expect(await buy('lrm3_heat_map_plus_dwp')).toEqual(['failed', 1235, 0]);
    vi.setSystemTime(midnight + 3 * kMinuteInMillis);
    expect(await buy('lrm3_heat_map_plus_dwp')).toEqual(['bought', 1235, 0]);
  });

  it.each([400, 422, 429])('pay once, and buy, where the answer was lost and the repeat met a %i', async status => {
    const { buy } = await shop();
    disturb({ route: kOrders, status: 0, isDone: true, times: 1 });
    disturb({ route: kOrders, status, times: 1 });
    expect(await buy()).toEqual(['bought', 1160, 5]);
  });

  it.each([404, 429])('may be gone where the answer was lost and %i follows, and pay once', async status => {
    const { buy, economy } = await shop();
    disturb({ route: kOrders, status: 0, isDone: true });
    disturb({ route: kOrders, status, times: 2 });
    const purchase = economy.purchasePackage(economy.getPackageModel(kUpgrade)!);
    await Promise.all([expect(purchase).rejects.toMatchObject({ status, mayBeDone: true }), pass(10_000)]);
    expect(await buy(kUpgrade)).toEqual(['bought', 1235, 0]);
  });

  it('pay once where the server refuses for a moment before its answers get lost', async () => {
    const { buy } = await shop();
    disturb({ route: kOrders, status: 429 });
    expect(await buy(kUpgrade)).toEqual(['failed', 1250, 0]);
    disturb({ route: kOrders, status: 422 });
    loseAnswers(kOrders);
    expect(await buy(kUpgrade)).toEqual(['failed', 1235, 0]);
    expect(await buy(kUpgrade)).toEqual(['bought', 1235, 0]);
  });

  it('pay once where the answers are empty', async () => {
    const { buy } = await shop();
    MemoryNetwork.between = (source, content) => (source === kOrders ? '' : content);
    for (const _ of [1, 2]) expect(await buy(kUpgrade)).toEqual(['nothing', 1235, 0]);
    MemoryNetwork.between = (_source, content) => content;
    expect(await buy(kUpgrade)).toEqual(['bought', 1235, 0]);
  });

  it('pay once where the app ended before the answer came, and are never called unpaid', async () => {
    const { network, order } = await shop();
    network.delay = 5000;
    void order(kUpgrade);
    await pass(1000);
    killApp();
    const { buy, economy } = await shop();
    disturb({ route: kOrders, status: 404, times: 2 });
    const purchase = economy.purchasePackage(economy.getPackageModel(kUpgrade)!);
    await Promise.all([expect(purchase).rejects.toMatchObject({ mayBeDone: true }), pass(10_000)]);
    expect(await buy(kUpgrade)).toEqual(['bought', 1235, 0]);
  });

  it('pay for what was ordered where the server has never heard of the first order', async () => {
    const { buy } = await shop();
    disturb({ route: kOrders, status: 0, times: 4 });
    expect(await buy()).toEqual(['failed', 1250, 0]);
    expect(await buy()).toEqual(['bought', 1160, 5]);
  });

  it('pay for each of two orders, whichever answer comes first', async () => {
    const { order, purse, network } = await shop();
    network.delay = 2000;
    const orders = [order()];
    await pass(100);
    network.delay = 0;
    orders.push(order());
    await pass(5000);
    expect([await Promise.all(orders), purse()]).toEqual([
      ['bought', 'bought'],
      [1070, 10],
    ]);
  });

  it('never pay another price than the one shown, and the new one is there when the old one is refused', async () => {
    const { buy, economy } = await shop();
    turn('Economy', 'Package', { name: kFinders, fields: { Coins: 400 } });
    expect(await buy()).toEqual(['failed', 1250, 0]);
    expect(economy.getPackageModel(kFinders)?.coin_cost).toBe(400);
    expect(await buy()).toEqual(['bought', 850, 5]);
  });

  it('show new prices when the player comes back to the app', async () => {
    const { economy, setForeground } = await shop();
    setForeground(false);
    await pass(11 * kMinuteInMillis);
    turn('Economy', 'Package', { name: kFinders, fields: { Coins: 400 } });
    setForeground(true);
    await pass(5000);
    expect(economy.getPackageModel(kFinders)?.coin_cost).toBe(400);
  });

  it('are shown as they are after an answer that was written before the last purchase', async () => {
    const { app, buy, network } = await shop();
    network.delay = 8000;
    void app.get(DomainStoreTypes.Game).fetchGames({ forceRefresh: true });
    await pass(100);
    network.delay = 0;
    expect(await buy()).toEqual(['bought', 1160, 5]);
  });

  it('never go back to a balance that was asked for before the last purchase', async () => {
    const { buy, economy, network } = await shop();
    const balances: number[] = [];
    const stop = observe(economy, 'coinBalance', ({ newValue }) => void balances.push(newValue as number));
    network.delay = 3000;
    void economy.syncCoins();
    await pass(100);
    network.delay = 0;
    await buy();
    await pass(5000);
    stop();
    expect(balances).toEqual([1160]);
  });

  it('that were spent while the line was down are gone when it is back', async () => {
    const { economy, purse, setOnline } = await shop();
    setOnline(false);
    turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 7 } });
    await pass(5000);
    expect(purse()).toEqual([1250, 0]);
    setOnline(true);
    await pass(5000);
    expect(economy.coinBalance).toBe(7);
  });

  it('never buy what costs money, and money needs somebody who takes it', async () => {
    const { economy } = await play();
    const pack = economy.getPackageModel('com.vantrel.lrm3.coin.pack_coins_small')!;
    const { paymentSheet } = await import('@simulator/device/paymentSheet');
    const ask = vi.spyOn(paymentSheet, 'ask').mockResolvedValue(false);
    await expect(economy.purchasePackage(pack)).rejects.toMatchObject({ code: 'cancelled' });
    ask.mockResolvedValue(true);
    const purchase = economy.purchasePackage(pack);
    await pass(5000);
    await purchase;
    expect(economy.coinBalance).toBe(1550);
    await expect(economy.purchasePackage(economy.catalogue.getOrAddPackage('free'))).rejects.toThrow('no price');
  });

  it('are spent by the board only where there are some', async () => {
    const { economy, emit } = await play();
    for (const amount of [0, -1, 2000, 50]) emit(HybridAppEvents.LocallyDecrementCoins, { amount });
    expect(economy.coinBalance).toBe(1200);
  });
});

describe('an hour without ads', () => {
  it('ends by itself', async () => {
    const { economy, app } = await play();
    const bridge = app.native.RNAppBridge as RNAppBridge;
    const flags = async () =>
      Promise.all([AdsHasNoAds, AdsHasNoBannerAds, AdsHasPermanentNoAds].map(name => bridge.getObservable(name)));
    expect(await flags()).toEqual([false, false, false]);
    give(ids.kStoreTempNoAdsProductId);
    await pass(1000);
    expect(await flags()).toEqual([true, true, false]);
    await pass(kHourInMillis);
    expect(await flags()).toEqual([false, false, false]);
    give(ids.kStoreNoAdsProductId);
    await pass(1000);
    expect(await flags()).toEqual([true, true, true]);
    expect(economy.hasNoAds).toBe(true);
  });

  it('is put behind what is left, also before the server tells', async () => {
    const { economy } = await play();
    disturb({ route: 'GET hubix/inventory_items', status: 500, times: 99 });
    const hour = { product_identifier: ids.kStoreTempNoAdsProductId, product_type: 'stacking_expiry', quantity: 3600 };
    const end = () => Date.parse(economy.inventoryItemMap.get(ids.kStoreTempNoAdsProductId)!.expires!);
    const begin = Date.now();
    for (let hours = 1; hours <= 2; hours += 1) {
      economy.purse.updateInventoryWithPackageProducts([hour as ReceivedProduct]);
      expect(Math.round((end() - begin) / kHourInMillis)).toBe(hours);
    }
  });
});

it.each([503, 200])('asks what the player has until it is told, also in place of a status %i', async status => {
  const { economy, uses } = await play();
  const before = uses(heatMap)!;
  economy.updateBalance(heatMap, before + 7);
  disturb({ route: 'GET hubix/inventory_items', status, times: 99 });
  economy.refreshInventory();
  // No longer than until the next games, which bring the inventory along.
  await pass(15_000);
  expect(uses(heatMap)).toBe(before + 7);
  phone.server.world.faults = [];
  await pass(20_000);
  expect(uses(heatMap)).toBe(before);
});

it('lets a package rest while the player holds its cooldown', async () => {
  const { economy } = await play();
  const rests = () => [kDailyPack, 'lrm2_heat_map_1', 'unknown'].map(id => economy.isPackageOnCooldown(id));
  expect(rests()).toEqual([false, false, true]);
  expect(economy.getPackageModel(kDailyPack)?.packageProductsJSON).toHaveLength(2);
  const purchase = economy.purchasePackage(economy.getPackageModel(kDailyPack)!);
  await pass(3000);
  await purchase;
  expect(rests()).toEqual([true, false, true]);
  vi.setSystemTime(Date.now() + 25 * kHourInMillis);
  // By then the app has looked at the clock again.
  await pass(11_000);
  expect(rests()).toEqual([false, false, true]);
});

it('tells the rules of content what the player has', async () => {
  const { app, economy } = await play();
  const rules = app.get(ServiceTypes.Rules);
  const { coinBalance } = economy;
  expect(rules.validate({ haveItems: { coin: coinBalance, [heatMap]: 1 }, notHaveItems: { none: 0 } }).value).toBe(
    true,
  );
  expect(rules.validate({ haveItems: { coin: coinBalance + 1 } }).explanation).toBe('haveItem: coin');
  expect(rules.validate({ notHaveItems: { [heatMap]: 0 } }).explanation).toBe(`notHaveItem: ${heatMap}`);
  expect([rules.validate({ isAdsFree: true }).value, rules.validate({ isAdsFree: false }).value]).toEqual([
    false,
    true,
  ]);
});

it('leaves nothing of a player to the next, in memory, on the device or in requests', async () => {
  const { economy, uses, loginStore, setOnline, signIn } = await play();
  economy.markPackagesAsSeen(['lrm2_heat_map_5']);
  economy.updatePackageProperties('lrm2_heat_map_5', { purchased: true });
  economy.itemUses.queueInventoryUseRequest({ product_identifier: heatMap });
  setOnline(true);
  await pass(1000);
  expect(await phone.plainTexts()).toContain('lrm2_heat_map_5');
  void loginStore.attemptLogout();
  await pass(5000);
  expect([economy.coinBalance, economy.inventoryItemMap.size, economy.claimableItemMap.size]).toEqual([0, 0, 0]);
  expect([economy.packageMap.size, economy.hasNoAds]).toEqual([0, true]);
  expect(await phone.plainTexts()).not.toMatch(/heat_map/);

  signIn('Greta').catch(() => {});
  await pass(5000);
  expect([economy.coinBalance, economy.claimableItemMap.size]).toEqual([1250, 0]);
  expect(economy.getPackageModel('lrm2_heat_map_5')).toMatchObject({ isSeen: false, purchased: false });
  expect(uses(heatMap)).toBeGreaterThan(0);
  expect(countOf('POST hubix/inventory_items/use')).toBe(0);
});
