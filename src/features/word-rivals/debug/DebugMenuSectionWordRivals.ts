/*
 * Builds the debug menu's section for word rivals, whose one cell asks the store to go to the
 * start of a game.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** What players see before a game. */
export class DebugMenuSectionWordRivals {
  static createSection({ wordRivalsUIStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Word Rivals');
    section.addCellModel({ title: 'Start of Game', onPress: () => wordRivalsUIStore.navigateToStartOfGame() });
    return section;
  }
}
