import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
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
        const { showRateMeDialog } = await loadedWithTexts(import('./RateMeDialog'));
        store().markDialogSeen();
        showRateMeDialog();
      },
    }),
  );
