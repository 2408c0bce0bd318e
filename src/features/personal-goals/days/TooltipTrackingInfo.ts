import { action, observable } from 'mobx';
import { Model, serialisable } from '@/core/model';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { DaysInRow } from './DaysInRow';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';

/** When the tooltip of days in a row has opened by itself, so that it does not do so too often. */
export class TooltipTrackingInfo extends Model {
  @serialisable() @observable accessor lastSeenDailyChallengeId = 0;
  /** How often the player has seen the days while those goals were there. */
  @serialisable() @observable accessor todayStreakUIViewCount = 0;
  /** The start of the goals of that day. */
  @serialisable() @observable accessor lastReminderSeenTimestamp = 0;
  /** By the server's clock, as all times. */
  @serialisable() @observable accessor lastExpirySeenTimestamp = 0;

  @action markView(challengeId: number): void {
    if (challengeId !== this.lastSeenDailyChallengeId) this.todayStreakUIViewCount = 0;
    this.lastSeenDailyChallengeId = challengeId;
    this.todayStreakUIViewCount += 1;
  }

  isDue({ challenge, settings, todayStatus }: DaysInRow): boolean {
    if (todayStatus === Status.Completed) return false;
    if (todayStatus === Status.Expiring) {
      const pause = settings.getVariable('days_tooltip_expiry_hours') * kHourInMillis;
      return this.lastExpirySeenTimestamp + pause < TimeUtils.serverTime;
    }
    if (!challenge || challenge.id !== this.lastSeenDailyChallengeId || this.todayStreakUIViewCount < 1) return false;
    const pause = settings.getVariable('days_tooltip_reminder_days') * kDayInMillis;
    return this.lastReminderSeenTimestamp + pause <= challenge.startTime;
  }

  @action markSeen({ challenge, todayStatus }: DaysInRow): void {
    if (todayStatus === Status.Expiring) this.lastExpirySeenTimestamp = TimeUtils.serverTime;
    if (todayStatus === Status.InProgress && challenge) this.lastReminderSeenTimestamp = challenge.startTime;
  }
}
