import { ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuChecklistCell } from '@/debug/menu/DebugMenuChecklistCell';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { RateMeDialog } from '../rating/RateMeDialog';

const tokens = { rateMeUIStore: ScreenStoreTypes.RateMe };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** Why the question for a rating would come now, or not. */
export class DebugMenuSectionRateMe {
  static createSection({ dialogUIStore, rateMeUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Rate Me');
    const { debugCriteria, debugInfo } = rateMeUIStore;
    section.addCell(() => <DebugMenuHorizontalMapCell title="Rate Me Info" data={debugInfo} />);
    section.addCell(() => <DebugMenuChecklistCell title="Surfacing Criteria" data={debugCriteria} />);
    section.addCellModel({ title: 'Reset Info', onPress: () => rateMeUIStore.debugReset() });
    const showing = (useStarsDialog?: boolean) => () =>
      dialogUIStore.show(() => <RateMeDialog {...(useStarsDialog !== undefined && { useStarsDialog })} />);
    section.addCellModel({ title: 'Show Dialog', onPress: showing() });
    section.addCellModel({ title: 'Show Stars Dialog', onPress: showing(true) });
    section.addCellModel({ title: 'Show Simple Dialog', onPress: showing(false) });
    return section;
  }
}
