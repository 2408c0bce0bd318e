import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { countedText } from '@/core/text/countedText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { EconomyStore, PackageModel } from '@/features/economy';

/** Products that a description names, in this order. */
const listed: readonly string[] = [
  ids.kStoreCoinProductId,
  ids.kMysteryBoxCoinProductId,
  ids.kStoreWordFinderProductId,
  ids.kStoreHindsightProductId,
  ids.kStoreHeatMapProductId,
  ids.kStoreSwapPlusProductId,
  ids.kStoreTileBoostPowerupProductId,
  ids.kSoloSeriesEnergyProductId,
];

interface Options {
  readonly listProducts: boolean;
  readonly ignoresNoAds: boolean;
  readonly baseKey: string;
}

/** What a bundle or an offer holds, in a sentence. */
export function describeContents(economyStore: EconomyStore, { package_products }: PackageModel, options: Options) {
  const products = package_products
    .map(({ product, quantity }) => ({ id: product.product_identifier, quantity }))
    .filter(({ id, quantity }) => quantity > 0 && !economyStore.isProductCooldown(id));
  const goods = products
    .filter(({ id }) => options.listProducts && listed.includes(id))
    .toSorted((a, b) => listed.indexOf(a.id) - listed.indexOf(b.id))
    .map(({ id, quantity }) => countedText(id, quantity));
  const tileSet = products.findLast(({ id }) => economyStore.isProductCustomTile(id));
  const items = inWords(tileSet ? [nameOfTileSet(tileSet.id), ...goods] : goods);

  const secondsWithoutAds = products
    .filter(({ id }) => economyStore.isProductNoAds(id))
    .reduce((sum, { quantity }) => sum + quantity, 0);
  if (secondsWithoutAds === 0 || options.ignoresNoAds) {
    return items ? sprintf(loc(options.baseKey), items) : loc(`${options.baseKey}_single`);
  }
  const duration = TimeUtils.getLocalizedLongTimeIntervalText(secondsWithoutAds * kSecondInMillis);
  return items
    ? sprintf(loc('lrm3_bundle_description_no_ads'), duration, items)
    : sprintf(loc('lrm3_bundle_description_no_ads_single'), duration);
}

function inWords(items: readonly string[]): string {
  const last = items.at(-1) ?? '';
  return items.length < 2 ? last : sprintf(loc('endOfList'), items.slice(0, -1).join(', '), last);
}

function nameOfTileSet(tilesetId: string): string {
  const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  const name = tileSets?.nameOfTileset(tilesetId) ?? '';
  return sprintf(loc('lrm3_custom_tiles_description'), name);
}
