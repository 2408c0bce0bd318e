import { DomainStoreTypes, inject } from '@/core/container';
import { kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { QuickPlayEventLocalNotificationType } from '@/shell/notifications/local/notificationTypes';

/** How many hours before the end of the week players hear of it. */
export const kEndingSoonLocalNotificationTimeOffset = 24;

const { EndingSoon, EndOfWeek } = QuickPlayEventLocalNotificationType;
/** By kind of notice, how long before the end it comes. In milliseconds. */
const notices = [
  [EndingSoon, kEndingSoonLocalNotificationTimeOffset * kHourInMillis],
  [EndOfWeek, 0],
] as const;

/** Tells players on the board of the week's end, a day before and then. */
export class WeekNotices {
  /** The end that they were last set for, on the server's clock. An earlier launch may have set some. */
  private end = Infinity;

  constructor(private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification)) {}

  /** `end` is on the server's clock, in milliseconds; 0 for none. */
  readonly schedule = (end: number): void => {
    const { serverTime } = TimeUtils;
    // The week has just ended: the notice of it is on screen, or about to come.
    if (end === 0 && this.end <= serverTime + kSecondInMillis) return;
    this.end = end;
    for (const [type, before] of notices) {
      const identifier = {
        feature: LocalNotificationFeature.QuickPlay,
        type,
        contentIdentifier: kDefaultLocalNotificationContentIdentifier,
      };
      if (end - before > serverTime) {
        this.localNotificationStore.scheduleLocalNotification({ date: TimeUtils.deviceDate(end - before), identifier });
      } else this.localNotificationStore.cancelLocalNotification(identifier);
    }
  };
}
