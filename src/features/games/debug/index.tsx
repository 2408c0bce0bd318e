import { DomainStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionGames } from './DebugMenuSectionGames';

const tokens = { gamePollingStore: DomainStoreTypes.GamePolling, gameStore: DomainStoreTypes.Game };
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
