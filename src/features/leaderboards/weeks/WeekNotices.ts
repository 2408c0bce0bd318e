import { DomainStoreTypes, inject } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isNoticeDue } from '@/shell/notifications/local/isNoticeDue';
import type { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import {
  kDefaultLocalNotificationContentIdentifier,
  type LocalNotificationIdentifier,
} from '@/shell/notifications/local/LocalNotificationIdentifier';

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

  /**
   * `end` is on the server's clock, in milliseconds; 0 where there is nothing to tell of, null where the player wants no
   * notices. As long as it is unknown, those of the last launch stay.
   */
  readonly schedule = (end: number | null | undefined): void => {
    if (end === undefined) return;
    for (const { before, type, contentIdentifier = kDefaultLocalNotificationContentIdentifier } of this.notices) {
      const identifier = { feature: this.feature, type, contentIdentifier };
      const date = end && this.dayTimeFor(TimeUtils.deviceDate(end - before));
      if (date && date.getTime() > Date.now()) {
        const mustPrecede = before > 0 ? TimeUtils.deviceDate(end) : undefined;
        this.localNotificationStore.scheduleLocalNotification({ date, end: mustPrecede, identifier });
      } else if (end === null || !this.isDue(identifier, before, end)) {
        this.localNotificationStore.cancelLocalNotification(identifier);
      }
    }
    this.end = end || Infinity;
  };

  /** Whether its time has come, and it still tells the truth: it is on screen, or waits for the morning. */
  private isDue(identifier: LocalNotificationIdentifier, before: number, end: number): boolean {
    const { serverTime } = TimeUtils;
    if (before > 0) return end > serverTime;
    return end > 0 || this.end <= serverTime + kSecondInMillis || isNoticeDue(identifier);
  }
}
