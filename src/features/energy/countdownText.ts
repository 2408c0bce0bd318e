import { LocUtils } from '@/core/text/LocUtils';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

/** How often a countdown is drawn anew: the nearer its end, the more often. */
const resolutionFor = (remaining: number, isLong: boolean): number => {
  if (isLong && remaining > kDayInMillis) return kHourInMillis;
  return remaining > kHourInMillis ? kMinuteInMillis : kSecondInMillis;
};

/** The time until `end`, as a clock; nothing when it has passed. Waits of days are `isLong`: their minutes don't count. */
export function countdownText(end: number, isLong = false): string {
  const remaining = end - TimeUtils.serverNow(resolutionFor(end - TimeUtils.serverTime, isLong));
  return remaining >= 0 ? LocUtils.getStringFromTimeInterval(remaining, '%1$s', 2) : '';
}
