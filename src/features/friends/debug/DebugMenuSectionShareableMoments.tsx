import { ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { debugDialogs } from '@/debug/tools/debugDialogs';
import {
  DailyMovesMomentDialog,
  HighScoringWordDialog,
  LifetimeMovesMomentDialog,
  StreakMomentDialog,
} from '../moments/momentDialogs';

const tokens = { shareableMomentsUIStore: ScreenStoreTypes.ShareableMoments };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

debugDialogs.register(
  { name: 'High Scoring Word Dialog', dialog: () => <HighScoringWordDialog score={100} /> },
  { name: 'Lifetime Moves Dialog', dialog: () => <LifetimeMovesMomentDialog moves={1000} /> },
  { name: 'Daily Moves Dialog', dialog: () => <DailyMovesMomentDialog moves={25} /> },
  { name: 'Streak Dialog', dialog: () => <StreakMomentDialog streak={7} opponentId={102} /> },
);

/** Lets great moments come again on the same day. */
export class DebugMenuSectionShareableMoments {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Shareable Moments');
    DebugMenuSectionShareableMoments.addResetHasSeenDialog(section, stores);
    return section;
  }

  private static addResetHasSeenDialog(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    section.addCellModel({
      title: 'Reset "Has Seen Dialog"',
      onPress: () => stores.shareableMomentsUIStore.debugResetHasSeenDialog(),
    });
  }
}
