import { DomainStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionGames } from './DebugMenuSectionGames';

const tokens = { gamePollingStore: DomainStoreTypes.GamePolling, gameStore: DomainStoreTypes.Game };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
