import { DomainStoreTypes, inject } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';

interface WeekNotice {
  readonly type: string;
  /** How long before the end of the week it comes, in milliseconds. */
  readonly before: number;
  /** Tells notices of one type from each other. */
  readonly contentIdentifier?: string;
}

/** Tells players on a board of its week's end. */
export class WeekNotices {
  /** The end that they were last set for, on the server's clock. An earlier launch may have set some. */
  private end = Infinity;

  constructor(
    private readonly feature: LocalNotificationFeature,
    private readonly notices: readonly WeekNotice[],
    /** Lets a notice wait for a better hour of the day. */
    private readonly dayTimeFor = (date: Date): Date => date,
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  /** The notices themselves go with the sign-out. */
  forgetPlayer(): void {
    this.end = Infinity;
  }

  /** `end` is on the server's clock, in milliseconds; 0 for none. */
  readonly schedule = (end: number): void => {
    const { serverTime } = TimeUtils;
    // The week has just ended: the notice of it is on screen, or about to come.
    if (end === 0 && this.end <= serverTime + kSecondInMillis) return;
    this.end = end || Infinity;
    for (const { before, type, contentIdentifier = kDefaultLocalNotificationContentIdentifier } of this.notices) {
      const identifier = { feature: this.feature, type, contentIdentifier };
      if (end - before > serverTime) {
        const date = this.dayTimeFor(TimeUtils.deviceDate(end - before));
        this.localNotificationStore.scheduleLocalNotification({
          date,
          end: before > 0 ? TimeUtils.deviceDate(end) : undefined,
          identifier,
        });
      } else this.localNotificationStore.cancelLocalNotification(identifier);
    }
  };
}
