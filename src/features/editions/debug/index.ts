import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionLrm2Sunset } from './DebugMenuSectionLrm2Sunset';
export { DebugMenuSectionLrm2SunsetFinal } from './DebugMenuSectionLrm2SunsetFinal';

const tokens = { lrm2FinalSunsetStore: DomainStoreTypes.Lrm2Sunset, lrm2SunsetUIStore: ScreenStoreTypes.Lrm2Sunset };
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
