import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView, type WebViewNavigation } from 'react-native-webview';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { originOf } from '@/core/utils/addresses';
import { PageError } from '@/ui/errors/PageError';
import { FadingOverlay } from '@/ui/loading/FadingOverlay';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { Offline } from '@/ui/loading/Offline';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { MainColors } from '@/ui/theme/tokens';
import { WebMessageFlowCommand } from '../bridge/WebMessage';
import { followPageLink, openOutsidePage } from './followPageLink';
import { LoadCompleteType, LoadingState } from './LoadingState';

import { useHiddenAds } from './useHiddenAds';
import { useLoadingState } from './useLoadingState';
import { useWebPageChannel } from './useWebPageChannel';

export interface WebPageProps {
  readonly uri: string;
  /** Milliseconds after which a page that does not come is given up. */
  readonly timeout?: number | undefined;
  readonly hideAdBanner?: boolean | undefined;
  /** Links that the player follows open in the browser. */
  readonly openLinksInExternalBrowser?: boolean | undefined;
  /** The offline screen lies over the page while there is no network. */
  readonly allowOfflineOverlay?: boolean | undefined;
  /** How much of the frame lies under the system's bar. */
  readonly coveredTop?: number | undefined;
  /** The hardware back button goes back within the page first. */
  readonly shouldHandleBack?: boolean | undefined;
  readonly onLoad?: ((state: LoadingState) => void) | undefined;
  /** Leads away from a page that does not come. */
  readonly onErrorButtonPress?: (() => void) | undefined;
}

interface WebPageFrameProps extends WebPageProps {
  /** What the game's own pages may do besides showing something. Without it no page can speak with the app. */
  readonly bridge?:
    | {
        readonly loadCompleteType?: LoadCompleteType | undefined;
        readonly onClose?: (() => void) | undefined;
        readonly onLoadComplete?: (() => void) | undefined;
      }
    | undefined;
}

/** Besides web addresses the engine's own, such as chrome://crash, with which developers test the end of its process. */
const isPage = (uri: string) => originOf(uri) !== undefined || uri.startsWith('chrome://');

/** A web page with all that surrounds it: it loads, fails, is offline, and leads elsewhere. */
export const WebPageFrame = observer(function WebPageFrame({ bridge, uri, ...props }: WebPageFrameProps) {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const webView = useRef<WebView>(null);
  const canGoBack = useRef(false);
  const { state, attempt, end, fail, retry } = useLoadingState(props.timeout, props.onLoad);
  const waitsForPage = bridge?.loadCompleteType === LoadCompleteType.Bridge;

  const channel = useWebPageChannel(webView, command => {
    if (command === WebMessageFlowCommand.Close) bridge?.onClose?.();
    if (command !== WebMessageFlowCommand.LoadComplete) return;
    if (waitsForPage) end(LoadingState.Loaded);
    bridge?.onLoadComplete?.();
  });
  const noteNavigation = (navigation: Pick<WebViewNavigation, 'canGoBack' | 'url'>) => {
    canGoBack.current = navigation.canGoBack;
    channel.noteLocation(navigation.url);
  };

  useHiddenAds(props.hideAdBanner ?? false);
  useHardwareBack(() => {
    const goesBack = Boolean(props.shouldHandleBack) && canGoBack.current;
    if (goesBack) webView.current?.goBack();
    return goesBack;
  });

  const isLost = state === LoadingState.Failed || state === LoadingState.TimedOut || !isPage(uri);
  return (
    <View style={styles.frame}>
      {!isLost && (
        <WebView
          key={attempt}
          ref={webView}
          source={{ uri }}
          // The list of the library would hand every other address to the system.
          originWhitelist={['*']}
          onShouldStartLoadWithRequest={request =>
            followPageLink(request, Boolean(props.openLinksInExternalBrowser) && state === LoadingState.Loaded)
          }
          // The app has no further windows.
          onOpenWindow={({ nativeEvent }) => openOutsidePage(nativeEvent.targetUrl)}
          onNavigationStateChange={noteNavigation}
          onLoadProgress={({ nativeEvent }) => noteNavigation(nativeEvent)}
          onLoad={() => !waitsForPage && end(LoadingState.Loaded)}
          onError={fail}
          // The server's own words would stand in the page's place.
          onHttpError={() => end(LoadingState.Failed)}
          onRenderProcessGone={fail}
          onContentProcessDidTerminate={fail}
          onMessage={bridge && (({ nativeEvent }) => void channel.receive(nativeEvent))}
          style={styles.page}
        />
      )}
      <FadingOverlay showOverlay={!isLost && state === LoadingState.Loading}>
        <LoadingPage />
      </FadingOverlay>
      {isLost && <PageError onRetry={retry} onLeave={props.onErrorButtonPress} />}
      <FadingOverlay
        showOverlay={Boolean(props.allowOfflineOverlay) && !isOnline}
        fadeInOverlay
        style={{ paddingTop: props.coveredTop, backgroundColor: MainColors.offlineBar }}
      >
        <Offline />
      </FadingOverlay>
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: MainColors.screenBackground },
  page: { flex: 1, backgroundColor: 'transparent' },
});
