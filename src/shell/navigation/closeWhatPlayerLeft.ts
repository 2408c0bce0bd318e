import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';

const kReason = 'Sign-out';

/**
 * Pages and dialogs go with their player. The popups behind them would come up now, and are forgotten a moment later.
 * Somebody who signs out before the second wave has come has no popups.
 */
export async function closeWhatPlayerLeft(): Promise<void> {
  const popupStore = DependencyContainer.find(ScreenStoreTypes.Popup);
  popupStore?.suppressPopups(true, kReason);
  try {
    DependencyContainer.get(ServiceTypes.Navigation).closeLayers();
    await DependencyContainer.get(DomainStoreTypes.Login).whenSignedOut();
  } finally {
    popupStore?.suppressPopups(false, kReason);
  }
}
