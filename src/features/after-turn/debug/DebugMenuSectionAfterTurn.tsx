/*
 * Adds the after-turn entries to the debug menu. Importing the module registers the two store
 * tokens, and createSection later receives the stores and builds a section whose items open
 * dialogs or clear the ignored games.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import { DebugMenuAfterTurnDialog } from './DebugMenuAfterTurnDialog';

const tokens = { afterTurnStore: DomainStoreTypes.AfterTurn, afterTurnUIStore: ScreenStoreTypes.AfterTurn };
debugStores.register(tokens);
/**
 * Types only: the merged interface takes its members from the tokens above, so a token added there
 * shows up here too, while the register call does the work at run time. The dialogUIStore used
 * below is not among these tokens.
 */
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** What is suggested after a move. */
export class DebugMenuSectionAfterTurn {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('After Turn');
    DebugMenuSectionAfterTurn.addDialog(section, stores);
    return section;
  }

  static addDialog(
    section: DebugMenuItemModel,
    { afterTurnStore, afterTurnUIStore, dialogUIStore }: DebugMenuStores,
  ): void {
    section.addCellModel({
      title: 'After Turn UX Dialog',
      onPress: () => void afterTurnUIStore.showDialog(AfterTurnNavigationSource.Debug),
    });
    section.addCellModel({
      title: 'Debug Tool',
      onPress: () => void dialogUIStore.show(() => <DebugMenuAfterTurnDialog />),
    });
    section.addCellModel({ title: 'Clear Ignored Games', onPress: () => afterTurnStore.clearIgnoredGames() });
  }
}
