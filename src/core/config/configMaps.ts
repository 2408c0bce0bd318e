import { TimeUtils } from '../time/TimeUtils';
import { isObject } from '../utils/isObject';
import { readNumber, type ConfigRule } from './ConfigRule';

type NumberMap = ReadonlyMap<string, number>;

const readNumbers = (received: object): (readonly [string, number])[] =>
  Object.entries(received).flatMap(([key, value]) => {
    const number = readNumber(value);
    return number === undefined ? [] : [[key, number] as const];
  });

/** Numbers by name. The server sends all of them, or with `keepsMissing` only those that change. */
export const numberMap = (
  initial: Readonly<Record<string, number>>,
  { keepsMissing = false } = {},
): ConfigRule<NumberMap> => ({
  initial: new Map(Object.entries(initial)),
  read: (received, current) =>
    isObject(received) ? new Map([...(keepsMissing ? current : []), ...readNumbers(received)]) : undefined,
});

/** What each day has in store, by a key that names the day. */
type DatedMap<Entry> = {
  /** What the log calls it. */
  readonly title: string;
  /** With more entries, those farthest from today go. */
  readonly maxEntries: number;
  isValidDateKey(key: string): boolean;
  getDateForStringKey(key: string): Date;
  readEntry(received: unknown): Entry;
};

/** A calendar: the server adds days and changes them, but takes none back. */
export const datedMap = <Entry>(days: DatedMap<Entry>): ConfigRule<ReadonlyMap<string, Entry>> => ({
  initial: new Map(),
  read(received, current, loggingService) {
    if (!isObject(received)) return undefined;
    const entries = new Map(current);
    for (const [key, entry] of Object.entries(received)) {
      if (days.isValidDateKey(key)) entries.set(key, days.readEntry(entry));
      else loggingService.error('ConfigModel', `Invalid ${days.title} date key: ${key}`);
    }
    prune(entries, days);
    return entries;
  },
});

const prune = <Entry>(entries: Map<string, Entry>, days: DatedMap<Entry>): void => {
  const now = TimeUtils.serverTime;
  const distance = (key: string) => Math.abs(now - days.getDateForStringKey(key).getTime());
  const farthestFirst = [...entries.keys()].sort((a, b) => distance(b) - distance(a));
  for (const key of farthestFirst.slice(0, Math.max(0, entries.size - days.maxEntries))) entries.delete(key);
};
