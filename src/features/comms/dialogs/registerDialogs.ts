import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { InAppDialogsLoadingDialog, InAppDialogsScreenStore } from './InAppDialogsScreenStore';
import { InAppDialogsStore } from './InAppDialogsStore';

/** The makers' dialogs: each comes once, on home. */
export function registerDialogs(): void {
  const dialogs = () => DependencyContainer.get(ScreenStoreTypes.InAppDialogs);
  DependencyContainer.bind(DomainStoreTypes.InAppDialogs, InAppDialogsStore).bind(
    ScreenStoreTypes.InAppDialogs,
    InAppDialogsScreenStore,
  );
  InAppDialogsLoadingDialog.register(() => import('./InAppDialogsLoadingDialog'));
  scheduledPopups.register({
    ...ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.InAppDialogs,
      // The store knows which have been shown.
      config: {},
      shouldShow: async () => {
        await dialogs().whenInitialized;
        // Another device may have shown them. Where that cannot be learnt in time, they come another time.
        const isShared = await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
        return isShared && dialogs().hasNews;
      },
      show: () => {},
    }),
    // It may end without a dialog.
    show: () => dialogs().showNews(),
  });
}
