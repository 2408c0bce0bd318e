import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';

const store = () => DependencyContainer.get(ScreenStoreTypes.RateMe);

export const registerRatingPopup = (): void =>
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.RateMePrompt,
      // The store knows how often.
      config: {},
      shouldShow: () => store().shouldShowDialog,
      show: async () => {
        const dialogs = await loadedAtHome(import('./RateMeDialog'));
        if (!dialogs) return false;
        store().markDialogSeen();
        return dialogs.showRateMeDialog();
      },
    }),
  );
