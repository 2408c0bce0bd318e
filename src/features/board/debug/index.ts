import { ScreenStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionCustomGameboard } from './custom-board/DebugMenuSectionCustomGameboard';
export { DebugMenuSectionDialogsGameboard } from './DebugMenuSectionDialogsGameboard';

const tokens = {
  gameboardDialogStore: ScreenStoreTypes.GameboardDialogs,
  practiceModeUIStore: ScreenStoreTypes.PracticeMode,
};
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
