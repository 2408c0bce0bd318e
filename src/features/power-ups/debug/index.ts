import { ScreenStoreTypes } from '@/core/container';
import { registerDebugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionOutOfPowerUps } from './DebugMenuSectionOutOfPowerUps';

const tokens = { outOfPowerUpsUIStore: ScreenStoreTypes.OutOfPowerUps };
registerDebugStores(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
