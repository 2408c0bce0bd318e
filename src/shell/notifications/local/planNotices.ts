import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';

/** From this hour of the evening until this one of the morning no notice comes. By the device's clock. */
const kEvening = 21;
const kMorning = 9;
/** How long before the evening those come that cannot wait until the next day. */
const kBeforeEvening = 15 * kMinuteInMillis;
/** The least time that players have left when they are told of an end. */
const kTimeToAct = kHourInMillis;
const kMostADay = 3;

/** Times are in milliseconds of the device's clock. */
export interface NoticeTimes {
  readonly date: number;
  /** After it the notice is of no use. */
  readonly end?: number | undefined;
  /** The owner of the notice: the night may bring two to the same moment, and one is enough. */
  readonly feature?: string | undefined;
}

const atHour = (time: number, hour: number, days = 0): number => {
  const date = new Date(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hour).getTime();
};

/** At night a notice waits for the morning, or comes before the evening if that is too late. Nothing if that has passed. */
export function daytimeOf({ date, end = Infinity }: NoticeTimes, now = Date.now()): number | undefined {
  const [morning, evening] = [atHour(date, kMorning), atHour(date, kEvening)];
  if (date >= morning && date < evening) return date;
  const nextMorning = date < morning ? morning : atHour(date, kMorning, 1);
  if (nextMorning + kTimeToAct <= end) return nextMorning;
  const lastEvening = (date < morning ? atHour(date, kEvening, -1) : evening) - kBeforeEvening;
  return lastEvening > now ? lastEvening : undefined;
}

/**
 * When each notice comes: no more than three a day, and of more those that end first. `given` are the times of notices
 * that players have seen already. What is missing from the answer does not come.
 */
export function planNotices<Key>(
  notices: ReadonlyMap<Key, NoticeTimes>,
  given: readonly number[] = [],
  now = Date.now(),
): ReadonlyMap<Key, number> {
  const counts = new Map<number, number>();
  const take = (time: number): boolean => {
    const day = atHour(time, 0);
    const count = (counts.get(day) ?? 0) + 1;
    counts.set(day, count);
    return count <= kMostADay;
  };
  given.forEach(take);
  const moments = new Set<string>();
  const isFirst = ({ date, feature }: NoticeTimes, time: number): boolean => {
    if (time === date || feature === undefined) return true;
    const moment = `${feature} ${time}`;
    const isNew = !moments.has(moment);
    moments.add(moment);
    return isNew;
  };
  return new Map(
    [...notices]
      .toSorted(([, a], [, b]) => compare(a.end ?? Infinity, b.end ?? Infinity) || a.date - b.date)
      .flatMap(([key, notice]) => {
        const time = daytimeOf(notice, now);
        return time !== undefined && isFirst(notice, time) && take(time) ? [[key, time] as const] : [];
      }),
  );
}

const compare = (a: number, b: number): number => (a === b ? 0 : a - b);
