import { ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionOutOfPowerUps } from './DebugMenuSectionOutOfPowerUps';

const tokens = { outOfPowerUpsUIStore: ScreenStoreTypes.OutOfPowerUps };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
