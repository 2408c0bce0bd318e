import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import type { CoinProductModel } from '@/features/economy';
import { getBoxTitle, isBoxAssetName } from '@/features/rewards';

/** "Silver box", "30 coins". */
export function nameOfReward({ localizedProductName, product_identifier }: CoinProductModel, quantity: number): string {
  if (isBoxAssetName(product_identifier)) return getBoxTitle(product_identifier);
  const name = loc(product_identifier, { count: quantity, defaultValue: localizedProductName });
  return quantity > 1 ? `${quantity} ${afterNumber(name)}` : name;
}
