import { ScreenStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionLightningGames } from './DebugMenuSectionLightningGames';
export { DebugMenuSectionParty } from './DebugMenuSectionParty';

const tokens = { partyUIStore: ScreenStoreTypes.Party };
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
