/*
 * Takes a promotion and opens its target: the outside browser, a deep link, a page inside the app
 * or a news screen. The type of the entry's call to action chooses the way. Entries that lead
 * nowhere are logged as errors and leave the player where they are; nothing is thrown for them
 * here.
 */
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { LoadCompleteType } from '@/shell/web/page/LoadingState';
import type { CommsChannelEntryModel } from '../models/CommsChannelEntryModel';
import { CommsChannelCtaType } from '../models/commsChannelNames';

const kTag = 'CommsChannelCarouseCellHelper';
const { Browser, DeepLink, ScreenConfig, WebView } = CommsChannelCtaType;

const logError = (message: string) => DependencyContainer.get(ServiceTypes.Logging).error(kTag, message);

/** Follows the makers' promotions to what they are about. */
export class CommsChannelCarouseCellHelper {
  static openCommsChannelLink(entry: CommsChannelEntryModel | undefined): void {
    // ScreenConfig alone may come without an address, because it is found by its featureId. For
    // the other types, unknown ones included, an empty address ends here, before the switch.
    if (!entry || (!entry.ctaUrl && entry.ctaType !== ScreenConfig)) return logError('Missing CTA URL');
    switch (entry.ctaType) {
      case Browser:
        return void openExternalLink(entry.ctaUrl);
      case DeepLink:
        return void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleLink(entry.ctaUrl);
      case WebView:
        // `this` is the class itself, so openCommsChannelLink has to be called on the class;
        // handed over as a bare function it would lose it.
        return this.showCommsWebView(entry);
      case ScreenConfig:
        return void DependencyContainer.get(ScreenStoreTypes.Comms).showCommsScreenByFeatureId(entry.featureId);
      default:
        return logError(`Unknown CTA Type: ${entry.ctaType}`);
    }
  }

  static showCommsWebView({ ctaUrl: uri, title: entryTitle, webviewOptions: options }: CommsChannelEntryModel): void {
    // Checked before any navigation, so an address that fails opens nothing.
    if (!isSecureAddress(uri)) return logError('Only secure pages open inside the app');
    // With || an empty title in the options also falls back to the entry's own.
    const title = options?.title || entryTitle;
    const openLinksInExternalBrowser = options?.open_links_in_browser;
    const { StandardWebView, WebViewWithBridge } = NavigationRouteName;
    const bridged = {
      uri,
      title,
      hideAdBanner: options?.hide_ad_banner,
      loadCompleteType: options?.wait_for_loaded_command ? LoadCompleteType.Bridge : LoadCompleteType.OnLoad,
      openLinksInExternalBrowser,
      timeout: options?.timeout_ms,
    };
    // Only the page with the bridge receives the banner, loading and timeout options. Without
    // use_bridge, or without any options, the standard page gets just address, title and the
    // choice about links.
    void DependencyContainer.get(ServiceTypes.Navigation).navigate(
      options?.use_bridge
        ? { routeName: WebViewWithBridge, params: bridged }
        : { routeName: StandardWebView, params: { uri, title, openLinksInExternalBrowser } },
    );
  }
}
