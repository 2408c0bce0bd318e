import { ScreenStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionGameList } from './DebugMenuSectionGameList';

const tokens = { gameListStore: ScreenStoreTypes.GameList };
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
