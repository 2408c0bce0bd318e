/*
 * Checks what a collection tells its views: its running time and completion, the addresses of its
 * pictures, its colours, and the counts and order of its things. thing and collectionOf build real
 * models from a few chosen values, and the cases read the models' getters. The clock and the
 * language are shared by all cases, so both are put back after use.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { setupi18n } from '@/core/text/translations';
import { CoinProductType } from '@/features/economy';
import { pickItems } from '../stores/itemPreviews';
import { CollectionCoinCostModel, CollectionItemModel } from './CollectionItemModel';
import { type CollectionConfigs, CollectionModel } from './CollectionModel';

// Stands in for the logger with an error method that only records its calls, so no real service is
// needed.
DependencyContainer.override(ServiceTypes.Logging, { error: vi.fn() });
// Runs after a failed case too, so the fake clock of one case cannot leak into the next.
afterEach(() => void vi.useRealTimers());

const { ProfileFrame, Sticker, Tileset } = CoinProductType;

const thing = (product_identifier: string, product_type: CoinProductType, price = 10, since?: number) => {
  const item = new CollectionItemModel();
  const cost = new CollectionCoinCostModel();
  cost.cost = price;
  Object.assign(item, { product_identifier, product_type, cost });
  // Without a time, or with 0, the thing stays locked.
  if (since) item.unlock(since);
  return item;
};

function collectionOf(
  items: CollectionItemModel[],
  configs: CollectionConfigs = {},
  capstone = thing('prize', Sticker),
) {
  const collection = new CollectionModel();
  collection.id = '5';
  // Runs from second 1000 to second 2000, the limits that the first case steps across.
  collection.update({
    items,
    capstone,
    collection_coins: [],
    client_configs: configs,
    min_versions: {},
    started_at: 1000,
    expiry_at: 2000,
  });
  return collection;
}

it('runs from its first second to the last, and is complete with its last thing', () => {
  // The times are out of order on purpose: the prize is owned since 250, the latest of them,
  // though that thing stands second.
  const all = collectionOf([thing('a', Sticker, 1, 100), thing('b', Sticker, 1, 250), thing('c', Tileset, 1, 180)]);
  const some = collectionOf([thing('a', Sticker, 1, 100), thing('b', Sticker)]);
  const at = (seconds: number) => {
    vi.useFakeTimers({ now: seconds * 1000 });
    return [all.isActive, all.status, some.status, all.timeRemainingInMillis, all.expiryTimeInMillis];
  };
  expect(at(999)[0]).toBe(false);
  // At second 1000 there are 2000 - 1000 = 1000 seconds left, given in milliseconds. Past the end,
  // at 2030, the time left turns negative and the time since expiry is 30_000.
  expect(at(1000)).toEqual([true, 'complete', 'in_progress', 1_000_000, 0]);
  expect(at(2000).slice(0, 3)).toEqual([false, 'expired_complete', 'expired_incomplete']);
  expect(at(2030).slice(3)).toEqual([-30_000, 30_000]);
  expect([all.capstoneOwnedSince, some.capstoneOwnedSince]).toEqual([250, null]);
});

it('takes pictures only from where it is safe, in the player’s language, and colours that are some', async () => {
  const base_url = 'https://pictures.example/orbit/';
  const assets = { base_url, asset_keys: { logo: 'name', odd: '../../secrets' }, localized_keys: ['logo'] };
  const addressOf = (more: object, key = 'logo') =>
    collectionOf([], { assets: { ...assets, ...more } }).getAssetSourceByKey(key)?.uri;
  expect(addressOf({})).toMatch(/orbit\/name@[23]x\.webp$/);
  await setupi18n('de-DE');
  expect(addressOf({})).toMatch(/orbit\/name_de@[23]x\.webp$/);
  await setupi18n('en-US');
  expect([
    addressOf({}, 'odd'),
    addressOf({ localized_keys: undefined }),
    addressOf({ base_url: 'http://a.example/' }),
  ]).toEqual([undefined, undefined, undefined]);
  const { dialogBorder, theme } = collectionOf([], { dialog_border: 'url(x)', theme: 'light' }).collectionThemeConfig;
  expect([dialogBorder, theme]).toEqual(['#e76969', 'light']);
});

it('counts its things, and shows the dearest of each kind in its own place', () => {
  const frames = [thing('f2', ProfileFrame, 20), thing('f1', ProfileFrame, 40)];
  const collection = collectionOf([...frames, thing('t1', Tileset, 30)]);
  const { localizedProfileFrameCount, localizedStickerNamePlural, localizedTilesetCount } = collection;
  expect([localizedProfileFrameCount, localizedTilesetCount, localizedStickerNamePlural]).toEqual([
    '2 profile frames',
    '1 tile style',
    'Stickers',
  ]);
  const picked = pickItems({ collection, inventoryPreviewConfig: {} }).map(item => item.product_identifier);
  expect(picked).toEqual(['f1', 't1', 'f2']);
  expect(collection.sortedItems[0]?.product_identifier).toBe('f2');
  // Choosing the previews puts f1 first, but must not reorder the collection's own list, which
  // began with f2.
  expect(collection.items[0]?.product_identifier).toBe('f2');
});
