import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { numberText } from '@/core/text/numberText';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { CoinProductType } from '../models/CoinProductType';
import { productNaming } from '../slots';

/** Goods for a time are counted in seconds, and those for ever not at all. */
export function amountOfGoods(id: string, count: number | undefined): number | string | undefined {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isForTime = economyStore.productMap.get(id)?.product_type === CoinProductType.StackingExpiry;
  if (isForTime && count) return LocUtils.getStringFromTimeInterval(count * kSecondInMillis);
  return economyStore.isProductNoAds(id) ? undefined : count;
}

/** "5 Coins", where a picture says what the number counts. */
export function spokenGoods(id: string, count: number): string {
  const amount = amountOfGoods(id, count);
  const number = typeof amount === 'number' ? numberText(amount) : amount;
  return [number, id && productNaming.get()(id, count)].filter(Boolean).join(' ');
}
