import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** What the app tells analytics. */
export class DebugMenuSectionTrack {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Track');
    this.addServiceNameCells(section, stores);
    return section;
  }

  private static addServiceNameCells(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    const { analyticsStore, navigationService } = stores;
    const { isDebugModeActive } = analyticsStore;
    section.addCellModel({
      title: `${isDebugModeActive ? 'Disable' : 'Enable'} debug mode`,
      onPress: () => {
        analyticsStore.setDebugMode(!isDebugModeActive);
        navigationService.navigateToRoot();
      },
    });
    section.addCellModel({
      title: 'Track Calls Ledger',
      onPress: () => navigationService.navigate({ routeName: NavigationRouteName.TrackCalls }),
    });
    section.addCellModel({
      title: 'Track Calls Ledger -- table view',
      onPress: () => navigationService.navigate({ routeName: NavigationRouteName.TrackCallsTable }),
    });
  }
}
