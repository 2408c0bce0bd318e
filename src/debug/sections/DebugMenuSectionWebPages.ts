import { originOf } from '@/core/utils/addresses';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** Pages on which web developers try what the app offers them. */
export class DebugMenuSectionWebPages {
  static createSection({ configStore, navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Web Pages');
    for (const uri of configStore.getValue('WebViewTestPages')) {
      const title = originOf(uri) ?? uri;
      const page = { uri, title, hideAdBanner: true, timeout: 10_000 };
      const routeName = NavigationRouteName.WebViewWithBridge;
      const webviewProps = { ...page, shouldHandleBack: true };
      section.addCellModel({ title, onPress: () => navigationService.navigate({ routeName, params: page }) });
      section.addCellModel({
        title: `${title}, over everything`,
        onPress: () => navigationService.showWebviewModal({ webviewProps }),
      });
    }
    return section;
  }
}
