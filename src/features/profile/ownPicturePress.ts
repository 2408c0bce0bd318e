import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { InventoryTaxonomy } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

const navigate = (routeName: NavigationRouteName, params?: object) =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName, params });

/** Frames are sold in the store's tab for what is dear. */
const openStore = () =>
  navigate(NavigationRouteName.SecondaryStore, {
    hideHeader: true,
    isSecondaryScreen: true,
    tabKey: 'premiums',
    taxonomyContext: 'choose_frame',
  });

function openFrames(): void {
  InventoryTaxonomy.trackProfileScreenAvatarClicked();
  navigate(NavigationRouteName.ProfileFrames);
}

/** What a press on the player's own picture does; null while there is no frame to choose. Observable. */
export function ownPicturePress(): (() => void) | null {
  const inventoryUIStore = DependencyContainer.find(ScreenStoreTypes.Inventory);
  if (!inventoryUIStore) return null;
  if (!inventoryUIStore.isV2Enabled) return openStore;
  return DependencyContainer.find(ScreenStoreTypes.ProfileFrames)?.isProfileFramesV2 ? openFrames : null;
}
