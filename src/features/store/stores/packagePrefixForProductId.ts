import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import * as ids from '@/core/catalogue/productIds';

const packagePrefixes: ReadonlyMap<string, string> = new Map([
  [ids.kStoreWordFinderProductId, 'lrm3_word_finder_'],
  [ids.kStoreHindsightProductId, 'lrm2_hindsight_'],
  [ids.kStoreHeatMapProductId, 'lrm2_heat_map_'],
  [ids.kStoreSwapPlusProductId, 'lrm2_tile_swap_plus_'],
  [ids.kStoreTileBoostPowerupProductId, 'lrm3_tile_boost_'],
  [ids.kStoreForesightPowerupProductId, 'lrm3_foresight_'],
]);

const coinPrefix = () => {
  if (AppInfoService.isLorimo2()) return isAndroid() ? 'com.vantrel.lrm2.coin.' : 'com.vantrel.newlorimo.coin.';
  return isAndroid() ? 'com.vantrel.lorimo3.coin.' : 'com.vantrel.lrm3.coin.';
};

/** How the names of packages with this product begin. Empty where they have nothing in common. */
export const packagePrefixForProductId = (productId: string): string =>
  productId === ids.kStoreCoinProductId ? coinPrefix() : (packagePrefixes.get(productId) ?? '');
