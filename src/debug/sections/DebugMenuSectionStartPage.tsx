import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { StartPage } from '../start/StartPage';

/** Whether the app's foundations carry. */
export class DebugMenuSectionStartPage {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Start Page');
    section.addCellModel({
      title: 'Stores, texts and a part that breaks',
      onPress: () =>
        navigationService.navigate({
          routeName: NavigationRouteName.DebugMenuData,
          params: { data: [() => <StartPage />], title: 'Start page' },
        }),
    });
    return section;
  }
}
