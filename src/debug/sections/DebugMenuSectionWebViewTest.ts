import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** The web view's engine ends its process at this address. */
const kCrashAddress = 'chrome://crash';

/** Shows what the app does when it loses a web view. */
export class DebugMenuSectionWebViewTest {
  static createSection({ navigationService }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('WebView Tests');
    this.createChromeCrashCell(section, navigationService);
    return section;
  }

  private static createChromeCrashCell(
    section: DebugMenuItemModel,
    navigationService: DebugMenuStores['navigationService'],
  ): void {
    const webviewProps = { allowOfflineOverlay: true, shouldHandleBack: true, timeout: 10_000, uri: kCrashAddress };
    const onPress = () => navigationService.showWebviewModal({ shouldWrapInSafeAreaView: false, webviewProps });
    section.addCellModel({ title: kCrashAddress, onPress });
  }
}
