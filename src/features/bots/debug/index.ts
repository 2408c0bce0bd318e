import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export {
  DebugMenuSectionOpenPracticePartners,
  DebugMenuSectionPracticeMode,
  DebugMenuSectionPracticePartners,
} from './sections';

const tokens = {
  basePracticePartnersStore: DomainStoreTypes.PracticePartners,
  basePracticePartnersForcedAutostartStore: ScreenStoreTypes.PracticePartnersForcedAutostart,
  openPracticePartnersUIStore: ScreenStoreTypes.OpenPracticePartners,
  practiceModeUIStore: ScreenStoreTypes.PracticeMode,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
export { DebugMenuSectionCelebribots } from '../celebrity/DebugMenuSectionCelebribots';
