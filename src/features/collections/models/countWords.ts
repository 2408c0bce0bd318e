/*
 * Writes counts as words from one translated list split at '|', whose first entry is for 1; 0 or a
 * count past its end gives digits.
 */
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import '../texts/collectionTexts';

/** "seven"; larger numbers in digits. */
export const numberWord = (count: number): string => loc('collection_numbers').split('|')[count - 1] ?? String(count);

/** "Four to go". */
export const itemsLeft = (count: number): string => {
  if (count === 1) return loc('collection_items_left_one');
  return sprintf(loc('collection_items_left'), numberWord(count)).replace(/^./u, first => first.toLocaleUpperCase());
};
