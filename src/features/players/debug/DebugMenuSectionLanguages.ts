/*
 * Builds a debug menu section with a cell that opens the language screen and a cell that shows a
 * stored version.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** The languages that the player plays in, and the offer of new ones. */
export class DebugMenuSectionLanguages {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
    const section = new DebugMenuItemModel('Languages');
    section.addCellModel({
      title: 'Choose languages',
      onPress: () => navigationService.navigate({ routeName: NavigationRouteName.EnabledLanguage }),
    });
    // The version is read once, while the section is being built. The cell keeps that text until a
    // new section is created, even if the store changes meanwhile.
    section.addCellModel({ title: 'New ones last offered in version', body: String(languagesStore.lastSeenVersion) });
    return section;
  }
}
