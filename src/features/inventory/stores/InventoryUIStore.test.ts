import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';

phone.addFeatures('profile-frames', 'stickers', 'tile-sets');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('counts kinds of goods with something new, and less once the player has seen them', async () => {
  const { app } = await play();
  const inventory = app.get(ScreenStoreTypes.Inventory);
  const stickers = app.get(ScreenStoreTypes.Stickers);
  const rows = inventory.categories.flatMap(each => each.rows.map(({ type }) => type));
  expect(rows).toEqual(['tile_styles', 'profile_frames', 'stickers']);
  expect(stickers.newestStickers.slice(0, 2).map(({ displayName }) => displayName)).toEqual(['Nap time', 'Splash']);
  expect(inventory.badgeCount.value).toBe(2);
  stickers.updateInventoryStickersStatus(true);
  expect(inventory.badgeCount.value).toBe(1);
  app.get(DomainStoreTypes.CustomTiles).acknowledgeAllTilesets();
  expect(inventory.badgeCount.value).toBe(0);

  turn('Economy', 'Product', 'sticker_ace');
  turn('Economy', 'Give it', null);
  turn('Economy', 'Product', 'sticker_bye');
  turn('Economy', 'Give it', null);
  await pass(1000);
  // The clubs' sticker waits for the clubs.
  expect([stickers.newStickersCount, inventory.badgeCount.value]).toEqual([1, 1]);
});

it('marks nothing on one device that the player has seen on another', async () => {
  const { app } = await play();
  app.get(ScreenStoreTypes.Stickers).updateInventoryStickersStatus(true);
  await pass(kMinuteInMillis);
  killApp();
  await phone.reinstall();
  const other = await playInMemory();
  void other.signIn('Maya');
  const stickers = other.app.get(ScreenStoreTypes.Stickers);
  await vi.waitFor(async () => {
    await pass(kMinuteInMillis);
    expect([stickers.newestStickers.length > 0, stickers.newStickersCount]).toEqual([true, 0]);
  });
});
