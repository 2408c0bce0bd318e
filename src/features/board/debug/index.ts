/*
 * Registers the two stores that the board's debug sections need, and passes those sections on.
 */
import { ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionCustomGameboard } from './custom-board/DebugMenuSectionCustomGameboard';
export { DebugMenuSectionDialogsGameboard } from './DebugMenuSectionDialogsGameboard';

const tokens = {
  gameboardDialogStore: ScreenStoreTypes.GameboardDialogs,
  practiceModeUIStore: ScreenStoreTypes.PracticeMode,
};
debugStores.register(tokens);

/**
 * Adds the same names to the type, so sections can take these stores with their types known.
 */
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
