import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import '../texts/economyTexts';

/** "Coins: 1,250", where a picture says what the number counts. Those of a collection are named by nothing else. */
export const spokenBalance = (productId: string, amount: number): string =>
  `${loc(productId, { count: 2, defaultValue: loc('word_coins', { count: 2 }) })}: ${numberText(amount)}`;
