import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';

const kPatience = 5 * kSecondInMillis;

const onHome = { screens: [NavigationRouteName.GameList] };

/** New languages are offered once: the store remembers for which version of the app. */
export function registerLanguagePopup(): void {
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.LocLSD,
      config: { Frequency: PopupFrequency.Session, ViewCap: 1 },
      shouldShow: async () => {
        const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
        const remoteStorageStore = DependencyContainer.get(DomainStoreTypes.RemoteStorage);
        await languagesStore.whenInitialized;
        // Another device may have offered them. Where that cannot be learnt in time, the next launch asks again.
        await promiseWithTimeout(
          when(() => remoteStorageStore.isFirstFetchComplete),
          kPatience,
        );
        return remoteStorageStore.isFirstFetchComplete && languagesStore.shouldShowDialog;
      },
      // Not on the way back from the screen where they are chosen.
      surfacingRequirements: { [PopupSurfacingEvent.ColdLaunch]: onHome, [PopupSurfacingEvent.WarmLaunch]: onHome },
      show: async () => {
        const { default: Dialog } = await loadedWithTexts(import('./LocLanguageSelectionDialog'));
        DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <Dialog />);
      },
    }),
  );
}
