import type { WebViewProps } from 'react-native-webview';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { getUrlParam, originOf } from '@/core/utils/addresses';
import { isOfAnyDomain, isOfDomain } from '../../links/DeepLinkDomains';
import { openExternalLink } from '../../links/openExternalLink';

type Request = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

/**
 * Whether a link in a page goes on inside the app, on another screen. It can spend there for the player: other sites' links
 * may not, whatever they carry.
 */
const isOfApp = (url: string): boolean =>
  isOfDomain(url, 'DynamicLink') || (isOfAnyDomain(url) && Boolean(getUrlParam('qv_action', url)));

/** Leaves the page as it is: a link of the app goes on in the app, any other in the browser. */
export function openOutsidePage(url: string): void {
  if (isOfApp(url)) void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleLink(url);
  else void openExternalLink(url);
}

/** Whether the view itself goes where a page leads. Pages start no other apps: only web pages are followed. */
export function followPageLink(
  { isTopFrame, url }: Pick<Request, 'isTopFrame' | 'url'>,
  opensOutside: boolean,
): boolean {
  if (isTopFrame === false || url === 'about:blank') return true;
  if (!isOfApp(url) && !opensOutside) return originOf(url) !== undefined;
  openOutsidePage(url);
  return false;
}
