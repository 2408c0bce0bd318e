import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { PersonalDailyGoalsStreaksNotificationType as Type } from '@/shell/notifications/local/notificationTypes';
import type { DaysInRow } from './DaysInRow';
import { DGStreaksFeatureTaxonomy } from './PersonalDailyGoalsStreaksTaxonomy';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';

const feature = LocalNotificationFeature.PersonalDailyGoalStreaks;

/** Reminds players in the last hours of a day that has yet to count. */
export class DayReminders {
  readonly maintenanceNotification: LocalNotificationConfig = {
    info: () => {
      const days = this.days.currentCumulativeStreak;
      return { message: sprintf(loc('personal_daily_goals_streaks_maintain_notif', { count: days }), days) };
    },
    action: () => this.personalGoalsUIStore.showPersonalGoals(DGStreaksFeatureTaxonomy.maintenanceNotif),
  };
  readonly expirationNotification: LocalNotificationConfig = {
    info: () => ({ message: loc('personal_daily_goals_streaks_expiry_notif') }),
    action: () => this.personalGoalsUIStore.showPersonalGoals(DGStreaksFeatureTaxonomy.expiryNotif),
  };

  constructor(
    private readonly days: DaysInRow,
    private readonly personalGoalsUIStore = inject(ScreenStoreTypes.PersonalGoals),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  cancel(): void {
    this.localNotificationStore.cancelLocalNotificationsByType(feature);
  }

  readonly tryScheduleMaintenanceNotif = (): void => {
    const { settings } = this.days;
    const [minutes] = settings.getVariable('days_reminder_minutes');
    if (minutes !== undefined && settings.getVariable('days_maintain_reminder')) this.remind(Type.Maintain, 0, minutes);
  };

  readonly tryScheduleExpiryNotif = (): void => {
    const { settings } = this.days;
    if (!settings.getVariable('days_expiry_reminder')) return;
    for (const [place, minutes] of settings.getVariable('days_reminder_minutes').entries()) {
      if (place > 0) this.remind(Type.Expiry, place, minutes);
    }
  };

  /** Tomorrow once today counts. What is past would be due at once. */
  private remind(type: string, place: number, minutesBeforeEnd: number): void {
    const { challenge, currentCumulativeStreak, todayStatus } = this.days;
    if (!challenge || currentCumulativeStreak === 0) return;
    const end = challenge.endTime + (todayStatus === Status.Completed ? kDayInMillis : 0);
    const time = end - minutesBeforeEnd * kMinuteInMillis;
    if (time <= TimeUtils.serverTime) return;
    this.localNotificationStore.scheduleLocalNotification({
      date: TimeUtils.deviceDate(time),
      end: TimeUtils.deviceDate(end),
      identifier: { feature, type, contentIdentifier: String(place) },
    });
  }
}
