/*
 * Importing this registers the games list's store with the debug menu, and the declaration below
 * adds the matching type to DebugMenuStores.
 */
import { ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionGameList } from './DebugMenuSectionGameList';

const tokens = { gameListStore: ScreenStoreTypes.GameList };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
