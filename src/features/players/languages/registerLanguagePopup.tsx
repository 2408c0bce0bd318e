import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { scheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';

const onHome = { screens: [NavigationRouteName.GameList] };

/** New languages are offered once: the store remembers for which version of the app. */
export function registerLanguagePopup(): void {
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.LocLSD,
      config: { Frequency: PopupFrequency.Session, ViewCap: 1 },
      shouldShow: async () => {
        const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
        await languagesStore.whenInitialized;
        // Another device may have offered them. Where that cannot be learnt in time, the next launch asks again.
        const isShared = await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
        return isShared && languagesStore.shouldShowDialog;
      },
      // Not on the way back from the screen where they are chosen.
      surfacingRequirements: { [PopupSurfacingEvent.ColdLaunch]: onHome, [PopupSurfacingEvent.WarmLaunch]: onHome },
      show: async () => {
        const Dialog = (await loadedAtHome(import('./LocLanguageSelectionDialog')))?.default;
        return Dialog ? DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <Dialog />) : false;
      },
    }),
  );
}
