import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import type { ScheduledPopupConfig } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';

const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/** They know themselves when they are due, and when they are over: one may come to nothing, the other to two dialogs. */
const popup = (
  key: ScheduledPopup,
  shouldShow: () => Promise<boolean>,
  show: () => Promise<unknown>,
): ScheduledPopupConfig => ({
  ...ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({ key, config: {}, shouldShow, show }),
  show,
});

/** Home introduces collections, announces new ones, and calls before one ends. */
export function registerCollectionPopups(): void {
  scheduledPopups.register(
    popup(
      ScheduledPopup.CollectionsIntroFTUE,
      () => screens().tour.wantsIntroduction(),
      () => screens().tour.showMainIntroFTUEIfNeeded(),
    ),
    popup(
      ScheduledPopup.CollectionsReminder,
      () => screens().reminders.wantsReminder(),
      () => screens().showReminderDialog(),
    ),
  );
}
