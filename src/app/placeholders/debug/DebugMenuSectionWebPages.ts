import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { originOf } from '@/core/utils/addresses';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Pages on which web developers try what the app offers them. */
export class DebugMenuSectionWebPages {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Web Pages');
    for (const uri of DependencyContainer.get(DomainStoreTypes.Config).getValue('WebViewTestPages')) {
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
