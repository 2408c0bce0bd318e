/*
 * Registers the word rivals store for the debug menu and derives its type from the same tokens, so
 * both agree.
 */
import { ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionWordRivals } from './DebugMenuSectionWordRivals';

const tokens = { wordRivalsUIStore: ScreenStoreTypes.WordRivals };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
