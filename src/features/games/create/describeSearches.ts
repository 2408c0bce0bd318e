import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import './texts/createGameTexts';

/** What the offer of a random opponent says while opponents are being looked for. */
export function describeSearches(count: number): string {
  if (count === 0) return loc('create_opponent');
  return count === 1 ? loc('create_searching') : sprintf(loc('create_searching_multiple'), count);
}
