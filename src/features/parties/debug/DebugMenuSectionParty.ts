/*
 * Builds a debug menu section with a single cell, which leads to the party debug screen through
 * the navigation service; the screen itself is registered under the same route name elsewhere.
 */
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

export class DebugMenuSectionParty {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Party Game');
    section.addCellModel({
      title: 'View Debug Party Screen',
      onPress: () => void navigationService.navigate({ routeName: NavigationRouteName.PartyDebug }),
    });
    return section;
  }
}
