/*
 * Adds the three web screens to the navigation, two for `LoggedIn` and one for `Modals`.
 */
import { WebViewScreenOptions } from '../headers/eventScreenOptions';
import { NavigationRouteName } from '../navigation/NavigationRouteName';
import { registerRoutes } from '../navigation/registerRoutes';

const { LoggedIn, Modals, StandardWebView, WebViewModal, WebViewWithBridge } = NavigationRouteName;

/** The screens that show web pages; features open them with a `uri`. */
export function registerWebRoutes(): void {
  // The bracketed names are computed keys, so each route is registered under its value in
  // `NavigationRouteName`; its screen is imported when `load` is called.
  registerRoutes(LoggedIn, {
    [StandardWebView]: { load: () => import('./screens/StandardWebViewScreen'), options: WebViewScreenOptions },
    [WebViewWithBridge]: { load: () => import('./screens/WebViewWithBridgeScreen'), options: WebViewScreenOptions },
  });
  registerRoutes(Modals, { [WebViewModal]: { load: () => import('./screens/WebViewModalScreen') } });
}
