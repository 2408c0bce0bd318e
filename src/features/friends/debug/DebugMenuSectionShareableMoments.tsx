/*
 * Makes the dialogs for great moments available to the debug tools and adds a section that clears
 * the record of having seen them. Registration happens when the module loads, while
 * `createSection` runs later with the stores that the token and the type declaration provide.
 */
import { ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { registerDebugDialogs } from '@/debug/tools/debugDialogs';

const tokens = { shareableMomentsUIStore: ScreenStoreTypes.ShareableMoments };
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

// The dialogs' module is imported through a function, so loading this one doesn't pull it in. Each
// entry picks its dialog from the loaded module and fills it with fixed sample values.
registerDebugDialogs(() => import('../moments/momentDialogs'), {
  'High Scoring Word Dialog': ({ HighScoringWordDialog }) => <HighScoringWordDialog score={100} />,
  'Lifetime Moves Dialog': ({ LifetimeMovesMomentDialog }) => <LifetimeMovesMomentDialog moves={1000} />,
  'Daily Moves Dialog': ({ DailyMovesMomentDialog }) => <DailyMovesMomentDialog moves={25} />,
  'Streak Dialog': ({ StreakMomentDialog }) => <StreakMomentDialog streak={7} opponentId={102} />,
});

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
