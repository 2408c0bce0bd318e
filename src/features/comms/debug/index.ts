/*
 * Importing this module registers the two stores with the debug menu, under the names by which the
 * sections here read them; the declaration below adds the matching types.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionCommsChannelScreen } from './DebugMenuSectionCommsChannelScreen';
export { DebugMenuSectionInAppDialogs } from './DebugMenuSectionInAppDialogs';

const tokens = { commsChannelScreenStore: ScreenStoreTypes.Comms, inAppDialogsStore: DomainStoreTypes.InAppDialogs };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
