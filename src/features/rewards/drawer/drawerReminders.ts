import { when } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { comesTrue } from '@/core/utils/comesTrue';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import type { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import type { ScheduledPopupConfig } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import { isDrawerReplaced } from './isDrawerReplaced';

/**
 * Popups that open the drawer by itself, for something that loads with home. Other popups wait for that no longer than
 * `patience`, in milliseconds.
 */
export function drawerReminders(isLoaded: () => boolean, patience = 0) {
  let isLate = false;

  const isThere = () => DependencyContainer.find(ScreenStoreTypes.RewardDrawer)?.isMounted === true && isLoaded();

  /** On a slow line the reminder comes late, if the player is still free for it. */
  const lookAgain = async () => {
    isLate = true;
    await when(isThere);
    isLate = false;
    if (DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog) return;
    await DependencyContainer.get(ScreenStoreTypes.Popup).triggerPopupSurfacingEvent(
      PopupSurfacingEvent.NavigateToGameList,
    );
  };

  return (key: ScheduledPopup, isDue: () => boolean | undefined): ScheduledPopupConfig =>
    ScheduledPopupLocalConfig.createDrawerAutoPopupConfig({
      key,
      shouldShow: async () => {
        if (!isLate && patience) await comesTrue(() => isThere() || isDrawerReplaced(), patience);
        if (isDrawerReplaced()) return false;
        if (isThere()) return isDue() === true;
        if (!isLate) void lookAgain();
        return false;
      },
    });
}
