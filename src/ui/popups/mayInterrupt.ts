import { DateUtils } from '@/core/time/DateUtils';
import { kHourInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { PopupGroup } from './PopupGroup';

/** A player who plays past midnight is still on the same visit. */
const kVisit = 6 * kHourInMillis;

interface Player {
  readonly isNewcomer: boolean;
  /** Milliseconds, 0 for never. */
  readonly lastNews: number;
  readonly lastRequest: number;
}

/** Whether popups of this group come whatever else has come that day. */
export const isOwn = (group: PopupGroup): boolean => group === PopupGroup.Answer || group === PopupGroup.Owed;

/**
 * Whether a popup may come by itself. News and requests share one showing a day, so that no launch brings two. A request
 * comes once a week. Newcomers get neither: something else is new to them each day.
 */
export function mayInterrupt(group: PopupGroup, { isNewcomer, lastNews, lastRequest }: Player, now: number): boolean {
  if (isOwn(group)) return true;
  const last = Math.max(lastNews, lastRequest);
  const isNewDay = !DateUtils.sameCalendarDay(new Date(last), new Date(now)) && now - last >= kVisit;
  if (isNewcomer || !isNewDay) return false;
  return group === PopupGroup.News || now - lastRequest >= kWeekInMillis;
}
