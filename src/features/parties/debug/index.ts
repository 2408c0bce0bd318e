import { ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionLightningGames } from './DebugMenuSectionLightningGames';
export { DebugMenuSectionParty } from './DebugMenuSectionParty';

/**
 * One object feeds both the registration and the type below, so a store added here becomes known
 * to debug sections at run time and to the compiler alike.
 */
const tokens = { partyUIStore: ScreenStoreTypes.Party };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
