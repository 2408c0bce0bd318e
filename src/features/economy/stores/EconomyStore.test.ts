import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import * as ids from '@/core/catalogue/productIds';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { disturb, phone, requests } from '../../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** The app with a player at home, as the games list would have told it of the purse. */
async function play(name = 'Maya') {
  const stores = await playInMemory();
  if (!stores.loginStore.isLoggedInToHubix) stores.signIn(name).catch(() => {});
  await pass(3000);
  const economy = stores.app.get(DomainStoreTypes.Economy);
  // Loaded when first needed, which no clock of a test can wait for.
  await import('../services/CryptoUtils');
  void economy.fetchCurrentUserInventory();
  await pass(2000);
  const uses = (productId: string) => economy.inventoryItemMap.get(productId)?.uses;
  return { ...stores, economy, uses };
}
const countOf = (title: string) => requests().filter(request => request.title === title).length;

describe('a newcomer', () => {
  it('is given a taste of everything, once on all devices', async () => {
    phone.server.world.reset('newcomer');
    const { economy, uses } = await play();
    const taste = () => [
      economy.coinBalance,
      uses(ids.kStoreHeatMapProductId),
      uses(ids.kStoreTileBoostPowerupProductId),
    ];
    expect(taste()).toEqual([250, 3, 2]);
    killApp();
    await phone.reinstall();
    const second = await play();
    expect([second.economy.coinBalance, second.uses(ids.kStoreHeatMapProductId)]).toEqual([250, 3]);
    expect(countOf('POST hubix/packages/grant')).toBe(6);
  });
});
