import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import './texts/playerTexts';

const names = { days: 'day', hours: 'hour', minutes: 'minute' } as const;

/**
 * When a player was last here, by the time that the presence store knows: "3 days ago", or as a sentence unless
 * `isShort`. Only the largest unit counts. Observers follow the clock.
 */
export function getLastPlayedText(isOnline: boolean, isShort: boolean, lastOnlineTime: number | null): string {
  if (isOnline) return loc('user_presence_online_now');
  const time = LocUtils.getTimeComponentsFromTimeInterval(TimeUtils.serverNow(kMinuteInMillis) - (lastOnlineTime ?? 0));
  const prefix = isShort ? 'short_' : '';
  if (time.weeks === 1) return loc(`${prefix}user_presence_last_played_1_week`);
  const unit = (['days', 'hours', 'minutes'] as const).find(each => time[each] > 0);
  if (time.weeks > 1 || !unit) {
    return loc(isShort ? 'short_user_presence_over_2_weeks' : 'user_presence_hasnt_played_recently');
  }
  const count = time[unit];
  return sprintf(loc(`${prefix}user_presence_last_played_${names[unit]}`, { count }), count);
}
