import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { pass } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('offers the sets of live events that the player has not begun, until they end', async () => {
  const { app } = await play();
  const { CoinProductType } = await import('@/features/economy');
  const { EarnableCategory, findEarnable } = await import('@/features/inventory');
  const tiles = app.get(DomainStoreTypes.CustomTiles);
  const product_type = CoinProductType.Tileset;
  for (const { tileset_id: product_identifier } of tiles.allTilesetStaticData)
    app.get(DomainStoreTypes.Economy).updateCoinProduct({ product_identifier, product_type });
  const find = () =>
    findEarnable(product_type, EarnableCategory.LimitedTime, id => tiles.isTilesetOwned(id)).map(({ key }) => key);
  expect(find()).toEqual(['tile_events:tileset_frost']);

  // A record without paint neither begins a set nor counts as new.
  const count = tiles.inventoryBadgeCount;
  tiles.createCustomTileUserDataModel('tileset_frost');
  expect([find().length, tiles.inventoryBadgeCount]).toEqual([1, count]);

  vi.setSystemTime(Date.now() + 6 * kDayInMillis);
  await pass(kMinuteInMillis);
  expect(find()).toEqual([]);
});
