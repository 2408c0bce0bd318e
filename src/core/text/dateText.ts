import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/**
 * A date from outside, in the player's language and by a pattern of the date library: nothing for a date that is none. The
 * library itself throws there.
 */
export const dateText = (date: Date | number, pattern: string): string => (isValid(date) ? format(date, pattern) : '');

/** Signs with which servers mean another part of the date than the date library does. */
const serversSigns: Readonly<Record<string, string>> = {
  YYYY: 'yyyy',
  YY: 'yy',
  Do: 'do',
  DD: 'dd',
  D: 'd',
  dddd: 'EEEE',
  ddd: 'EEE',
};
const kSignsAndQuotes = /'[^']*'|\[([^\]]*)\]|YYYY|YY|Do|DD|D|dddd|ddd/g;

const libraryPatternOf = (pattern: string): string =>
  pattern.replace(kSignsAndQuotes, (found, quoted?: string) =>
    quoted === undefined ? (serversSigns[found] ?? found) : `'${quoted}'`,
  );

/** Like `dateText`, by a pattern of a server's: "MMMM D, YYYY". One that means nothing leaves the date to `ownPattern`. */
export function dateTextBy(serversPattern: string, date: Date | number, ownPattern: string): string {
  try {
    return dateText(date, libraryPatternOf(serversPattern)) || dateText(date, ownPattern);
  } catch {
    return dateText(date, ownPattern);
  }
}
