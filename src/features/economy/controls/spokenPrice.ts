import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';

/** What the button of a price says to those who cannot see what it stands beside: "5 Word Finders, 200 Coins". */
export const spokenPrice = (thing: string, price: number | string): string => {
  const cost = typeof price === 'string' ? price : `${numberText(price)} ${loc(kStoreCoinProductId, { count: price })}`;
  return [thing, cost].filter(Boolean).join(', ');
};
