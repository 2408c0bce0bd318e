/*
 * Makes web pages available to the app in one call: it registers their config defaults, binds the
 * store of the web bridge and adds three screens to the routes. Two screens go under `LoggedIn`
 * and share their options, while the modal goes under `Modals` without any.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { WebViewScreenOptions } from '../headers/eventScreenOptions';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { routes } from '../navigation/routes';
import { WebBridgeStore } from './bridge/WebBridgeStore';
import { configDefaults } from './configDefaults';

const { LoggedIn, Modals, StandardWebView, WebViewModal, WebViewWithBridge } = NavigationRouteName;

/** The screens that show web pages; features open them with a `uri`. */
export function registerWebPages(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(DomainStoreTypes.WebBridge, WebBridgeStore);
  // Each `import()` sits inside a function, so registering a route does not itself load its
  // screen.
  routes.register(LoggedIn, {
    [StandardWebView]: { load: () => import('./screens/StandardWebViewScreen'), options: WebViewScreenOptions },
    [WebViewWithBridge]: { load: () => import('./screens/WebViewWithBridgeScreen'), options: WebViewScreenOptions },
  });
  routes.register(Modals, { [WebViewModal]: { load: () => import('./screens/WebViewModalScreen') } });
}
