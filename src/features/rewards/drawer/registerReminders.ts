import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';

/** At a launch the drawer and the calendar come a moment after the games. Other popups wait no longer for them. */
const kPatience = 1.8 * kSecondInMillis;

const calendar = () => DependencyContainer.find(DomainStoreTypes.DailyLoginBonus);

const isThere = () =>
  DependencyContainer.find(ScreenStoreTypes.RewardDrawer)?.isMounted === true &&
  calendar()?.shouldDisplayFeature === true;

/** The calendar opens the drawer by itself when a day waits to be claimed. */
export function registerReminders(): void {
  let isLate = false;

  /** On a slow line the reminder comes with the calendar, if the player is still free for it. */
  const lookAgain = async () => {
    isLate = true;
    await when(isThere);
    isLate = false;
    if (DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog) return;
    await DependencyContainer.get(ScreenStoreTypes.Popup).triggerPopupSurfacingEvent(
      PopupSurfacingEvent.NavigateToGameList,
    );
  };
  const reminder = (key: ScheduledPopup, isDue: () => boolean | undefined) =>
    ScheduledPopupLocalConfig.createDrawerAutoPopupConfig({
      key,
      shouldShow: async () => {
        if (!isLate) await promiseWithTimeout(when(isThere), kPatience);
        if (isThere()) return isDue() === true;
        if (!isLate) void lookAgain();
        return false;
      },
    });
  scheduledPopups.register(
    reminder(ScheduledPopup.DailyDripDaily, () => calendar()?.shouldShowDailyDripDaily),
    reminder(ScheduledPopup.DailyDripWeekly, () => calendar()?.shouldShowDailyDripWeekly),
    reminder(ScheduledPopup.DailyDripMonthly, () => calendar()?.shouldShowDailyDripMonthly),
  );
}
