/*
 * Builds the menu's section from the shared list of actions, one cell each and in that order, and
 * ends it with a cell for the dialog on the season itself.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { menuActions } from './debugActions';

/** The season's dialogs with sample goods, and a season to play with. */
export class DebugMenuSectionSeasonPass {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Season Pass');
    for (const { run, title } of menuActions) section.addCellModel({ title, onPress: run });
    section.addCellModel({
      title: 'More for the season',
      // The store is looked up at the press, not while the menu is built.
      onPress: () => DependencyContainer.get(ScreenStoreTypes.SeasonPass).showDebugDialog(),
    });
    return section;
  }
}
