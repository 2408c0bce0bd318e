/*
 * Puts the phone invitation into the app: its experiment defaults, its two stores and its
 * scheduled popup. When the popup's turn comes, shouldShow decides, and show opens the dialog and
 * holds the turn until the screen is free.
 */
import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { mayAskPlayer } from '../mayAskPlayer';
import { experimentDefaults } from './experimentDefaults';
import { PhoneCollectionStore } from './PhoneCollectionStore';
import { PhoneCollectionUIStore } from './PhoneCollectionUIStore';

export function registerPhone(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.PhoneCollection, PhoneCollectionStore).bind(
    ScreenStoreTypes.PhoneCollection,
    PhoneCollectionUIStore,
  );
  // Looked up at each call, so registering does not create the store.
  const store = () => DependencyContainer.get(ScreenStoreTypes.PhoneCollection);
  const popup = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key: ScheduledPopup.PhoneCollection,
    config: { ViewCap: 1, Cooldown: 7 },
    shouldShow: async () => {
      if (!mayAskPlayer() || !store().shouldShowDialog) return false;
      // The player may have been invited elsewhere.
      const isShared = await DependencyContainer.get(DomainStoreTypes.RemoteStorage).knowsOtherDevices();
      // Asked a second time, since the news from other devices may have raised the count or
      // brought a submitted number.
      return isShared && store().shouldShowDialog;
    },
    show: () => {},
  });
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const show = async () => {
    // By now the player may have given their number elsewhere.
    await store().showDialog();
    // Resolves at once if showDialog decided against showing and no other dialog is open.
    await when(() => !dialogUIStore.isShowingDialog);
  };
  // The spread comes first, so this `show` replaces the empty one in the config.
  scheduledPopups.register({ ...popup, show });
}
