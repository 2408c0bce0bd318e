import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { drawerReminders } from './drawerReminders';

/** At a launch the drawer and the calendar come a moment after the games. */
const kPatience = 1.8 * kSecondInMillis;

const calendar = () => DependencyContainer.find(DomainStoreTypes.DailyLoginBonus);

/** The calendar opens the drawer by itself when a day waits to be claimed. */
export function registerReminders(): void {
  const reminder = drawerReminders(() => calendar()?.shouldDisplayFeature === true, kPatience);
  scheduledPopups.register(
    reminder(ScheduledPopup.DailyDripDaily, () => calendar()?.shouldShowDailyDripDaily),
    reminder(ScheduledPopup.DailyDripWeekly, () => calendar()?.shouldShowDailyDripWeekly),
    reminder(ScheduledPopup.DailyDripMonthly, () => calendar()?.shouldShowDailyDripMonthly),
  );
}
