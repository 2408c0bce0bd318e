/*
 * Connects profile frames to the rest of the app: registration hands over the config defaults, the
 * store, an inventory row, two screens and a debug section. The row, the screens and the debug
 * section sit behind import functions and can load later, while the store class and the exported
 * controls load together with this module.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { debugSections } from '@/debug/debugSections';
import { inventoryRows } from '@/features/inventory';
import { ProfileFramesScreenOptions } from '@/shell/headers/inventoryScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { featurePart } from '@/ui/featurePart';
import { configDefaults } from './configDefaults';
import { ProfileFramesUIStore } from './stores/ProfileFramesUIStore';
import './texts/frameTexts';

export { FramedPlayer } from './controls/FramedPlayer';
export { FrameForSale } from './controls/FrameForSale';
export { kProfileFrameIdentifier } from './stores/ProfileFramesUIStore';
export type { ProfileFramesUIStore } from './stores/ProfileFramesUIStore';

const ProfileFramesInventoryRow = featurePart(
  'ProfileFramesInventoryRow',
  () => import('./inventory/ProfileFramesInventorySection'),
);

/** What players wear around their pictures. */
export function registerProfileFrames(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.ProfileFrames, ProfileFramesUIStore);
  inventoryRows.register({
    type: 'profile_frames',
    isShown: () => true,
    // Looks the store up at each call, so registering the row does not itself ask the container
    // for it.
    newCount: () => DependencyContainer.get(ScreenStoreTypes.ProfileFrames).unseenCount,
    explanation: 'Badge(s) from profile frames section',
    height: 224,
    Row: ProfileFramesInventoryRow,
  });
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.ProfileFrames]: {
      load: () => import('./inventory/ProfileFramesScreen'),
      options: ProfileFramesScreenOptions,
    },
    [NavigationRouteName.ProfileFramesInfo]: {
      load: () => import('./inventory/ProfileFramesInfoScreen'),
      // A function, so that the title is looked up when the options are wanted and not at
      // registration, when the language might still change.
      options: () => ({ title: loc('header_how_it_works') }),
    },
  });
  debugSections.register(() => import('./debug'));
}
