import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { WebViewScreenOptions } from '../headers/eventScreenOptions';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { registerRoutes } from '../navigation/registerRoutes';
import { WebBridgeStore } from './bridge/WebBridgeStore';
import { configDefaults } from './configDefaults';

const { LoggedIn, Modals, StandardWebView, WebViewModal, WebViewWithBridge } = NavigationRouteName;

/** The screens that show web pages; features open them with a `uri`. */
export function registerWebPages(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.WebBridge, WebBridgeStore);
  registerRoutes(LoggedIn, {
    [StandardWebView]: { load: () => import('./screens/StandardWebViewScreen'), options: WebViewScreenOptions },
    [WebViewWithBridge]: { load: () => import('./screens/WebViewWithBridgeScreen'), options: WebViewScreenOptions },
  });
  registerRoutes(Modals, { [WebViewModal]: { load: () => import('./screens/WebViewModalScreen') } });
}
