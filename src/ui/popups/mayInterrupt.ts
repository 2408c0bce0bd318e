import { DateUtils } from '@/core/time/DateUtils';
import { kHourInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { PopupGroup } from './PopupGroup';

/** Whoever plays past midnight is still on the same visit. */
const kVisit = 6 * kHourInMillis;

interface Player {
  readonly isOnFirstDay: boolean;
  /** Milliseconds, 0 for never. */
  readonly lastNews: number;
  readonly lastRequest: number;
}

/**
 * Whether a popup may come by itself. News and requests share one showing a day, so that no launch brings two. A request
 * comes once a week, and on the player's first day there is neither.
 */
export function mayInterrupt(group: PopupGroup, { isOnFirstDay, lastNews, lastRequest }: Player, now: number): boolean {
  if (group === PopupGroup.Owed) return true;
  const last = Math.max(lastNews, lastRequest);
  const isNewDay = !DateUtils.sameCalendarDay(new Date(last), new Date(now)) && now - last >= kVisit;
  if (isOnFirstDay || !isNewDay) return false;
  return group === PopupGroup.News || now - lastRequest >= kWeekInMillis;
}
