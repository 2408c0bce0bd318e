import { reaction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { isSoldTo } from '@simulator/rules/platformShop';
import { packages } from '@simulator/server/catalogue';
import { disturb, phone, requests } from '../../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kPack = 'lrm2_heat_map_5';
/** The phone of these tests is no Android phone, and has not the second edition. */
const offered = () => [...packages.now.keys()].filter(id => isSoldTo('2', id)).length;

async function play() {
  const stores = await playGame();
  const economy = stores.app.get(DomainStoreTypes.Economy);
  const saved = vi.spyOn(stores.app.get(ServiceTypes.LocalStorage), 'set');
  const savedKeys = () => saved.mock.calls.map(([key]) => key).filter(key => key.startsWith('Economy'));
  /** The app comes back after hours, when answers are no longer fresh. */
  const comeBack = async () => {
    stores.setOnline(false);
    await pass(2 * kHourInMillis);
    stores.setOnline(true);
    await pass(10_000);
  };
  return { ...stores, economy, saved, savedKeys, comeBack };
}
const offer = (isOffered: boolean) => turn('Economy', 'Package', { name: kPack, fields: { Offered: isOffered } });
const asked = () => requests().filter(({ title }) => title === 'GET hubix/packages/index_v2');

it('keeps all on the device, where it is written only when something has changed', async () => {
  const { economy, savedKeys, saved, comeBack } = await play();
  expect(economy.packageMap.size).toBe(offered());
  expect(economy.getPackageModel(kPack)).toMatchObject({ coin_cost: 90, isSeen: false });
  const drawn = vi.fn();
  reaction(() => economy.getPackageModel(kPack)?.toJSON(), drawn);
  await comeBack();
  expect(asked()).toHaveLength(2);
  expect([savedKeys(), drawn.mock.calls]).toEqual([[], []]);

  economy.updateCoinBalance(7);
  economy.getPackageModel(kPack)!.isSeen = true;
  await pass(1000);
  expect(savedKeys().sort()).toEqual(['EconomyMarks', 'EconomyStore']);
  expect(Math.max(...saved.mock.calls.map(([, value]) => JSON.stringify(value).length))).toBeLessThan(20_000);

  killApp();
  const later = await playInMemory();
  later.setOnline(false);
  const restored = later.app.get(DomainStoreTypes.Economy);
  await pass(1000);
  expect([restored.coinBalance, restored.packageMap.size]).toEqual([7, offered()]);
  expect(restored.getPackageModel(kPack)).toMatchObject({ isSeen: true, coin_cost: 90 });
  expect(restored.getPackageModel(kPack)?.firstProduct).toBe(restored.productMap.get('heat_map_product'));
});

it('loses a package that is no longer offered, and finds it when it comes back as it was', async () => {
  const { economy, comeBack } = await play();
  turn('Economy', 'Reward', 'daily_goal');
  turn('Economy', 'Promise it', null);
  await pass(1000);
  const promised = economy.rewards.claimableItems.at(-1)!.data.package_identifier!;
  offer(false);
  turn('Economy', 'Package', { name: promised, fields: { Offered: false } });
  await comeBack();
  expect([economy.packageMap.has(kPack), economy.packageMap.has(promised)]).toEqual([false, true]);
  offer(true);
  await comeBack();
  expect(economy.getPackageModel(kPack)).toMatchObject({ coin_cost: 90 });
});

it('has every name in English and in the player’s language, also after that has changed', async () => {
  const { economy, comeBack } = await play();
  expect(economy.catalogueFeed.latestPackageUpdatedTimestamp).toBeGreaterThan(0);
  const names = { name_localizations: { en: 'Pack', de: 'Packung', fr: 'Paquet' } };
  economy.updatePackage({ package_identifier: kPack, client_configs: names, package_products: [] });
  const { setupi18n } = await import('@/core/text/translations');
  await setupi18n('de');
  expect(economy.catalogueFeed.latestPackageUpdatedTimestamp).toBe(0);
  await comeBack();
  expect(economy.catalogueFeed.latestPackageUpdatedTimestamp).toBeGreaterThan(0);
  expect(economy.getPackageModel(kPack)?.localizedPackageName).toBe('Packung');
  expect(await phone.plainTexts()).toMatch(/Packung/);
  expect(await phone.plainTexts()).not.toMatch(/Paquet\b/);
});

it('knows that its packages are valid when the server has nothing new to tell', async () => {
  await play();
  killApp();
  const { economy } = await play();
  expect(asked().at(-1)).toMatchObject({ answer: [] });
  expect(economy.packagesValidated).toBe(true);
});

it('asks again for its packages when the server has been down', async () => {
  disturb({ route: 'GET hubix/packages/index_v2', status: 503, times: 99 });
  const { economy } = await play();
  await pass(20_000);
  // The store's page waits no longer, and says so.
  expect([economy.packagesValidated, economy.catalogueFeed.packages.isOverdue]).toEqual([false, true]);
  phone.server.world.faults = [];
  await pass(30_000);
  expect([economy.packagesValidated, economy.packageMap.size]).toEqual([true, offered()]);
});

it('does without a package or a product that makes no sense', async () => {
  Object.assign(packages.now.get(kPack)!, { coins: { odd: true } });
  const { app, economy } = await play();
  expect([economy.packagesValidated, economy.packageMap.size]).toEqual([true, offered()]);
  expect(economy.getPackageModel(kPack)?.coin_cost).toBeUndefined();

  const products = [{}, { product_identifier: 'sticker_wave' }];
  vi.spyOn(app.get(ServiceTypes.Economy), 'fetchCoinProducts').mockResolvedValue(products);
  await economy.fetchCoinProducts();
  expect(economy.productMap.has('sticker_wave')).toBe(true);
});
