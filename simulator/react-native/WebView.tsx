import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native-web';
import type { WebViewProps } from 'react-native-webview';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { simulatedDevice } from '../device/simulatedDevice';
import { sendEvent } from '../native/sendEvent';

type Handle = { postMessage(text: string): void; goBack(): void };
type Props = WebViewProps & { readonly ref?: Ref<Handle> };

/** In a frame a page has no hold on the workbench around the device. */
const kAllowed = 'allow-scripts allow-same-origin allow-forms allow-modals allow-popups';

/** An address of the web view's engine, at which its process ends. */
const kCrash = 'chrome://crash';

const eventOf = (nativeEvent: object) => ({ nativeEvent }) as never;

/** The page's document, where this page may look into it. */
function documentOf(frame: HTMLIFrameElement): Document | null {
  try {
    return frame.contentDocument;
  } catch {
    return null;
  }
}

/** The status with which the server has sent a page; 0 where this page may not know. */
function statusOf(page: Document | null): number {
  const [navigation] = page?.defaultView?.performance?.getEntriesByType?.('navigation') ?? [];
  return (navigation as PerformanceNavigationTiming | undefined)?.responseStatus ?? 0;
}

/**
 * `react-native-webview` in a browser: a frame. Only pages of the app's own origin can be followed from link to link; any
 * other tells where it is with its first message.
 */
export function WebView({ ref, source, style, ...props }: Props) {
  const frame = useRef<HTMLIFrameElement>(null);
  const uri = source && 'uri' in source ? source.uri : '';
  const isWebPage = /^https?:\/\//.test(uri);
  const latest = useLatest(props);
  /** The origin of the document in the frame, as far as it is known. */
  const origin = useRef(isWebPage ? new URL(uri).origin : '');

  const navigate = (url: string, loading: boolean) => {
    origin.current = new URL(url).origin;
    latest.current.onNavigationStateChange?.({ url, loading, canGoBack: false } as never);
  };

  useMountEffect(() => {
    if (isWebPage) navigate(uri, true);
    if (!simulatedDevice.settings.online) latest.current.onError?.(eventOf({ url: uri, description: 'No network' }));
    if (uri !== kCrash) return;
    sendEvent('onRenderProcessGoneEvent', true);
    latest.current.onRenderProcessGone?.(eventOf({ didCrash: true }));
  });

  useMountEffect(() => {
    const receive = ({ data, origin: sender, source: from }: MessageEvent) => {
      if (from !== frame.current?.contentWindow) return;
      if (sender !== origin.current) navigate(sender, false);
      latest.current.onMessage?.(eventOf({ data: String(data), url: sender }));
    };
    addEventListener('message', receive);
    return () => removeEventListener('message', receive);
  });

  useImperativeHandle(ref, () => ({
    postMessage: text => frame.current?.contentWindow?.postMessage(text, origin.current),
    goBack() {},
  }));

  const follow = (event: MouseEvent) => {
    const link = (event.target as Element).closest('a');
    if (!link?.href) return;
    if (link.target === '_blank') latest.current.onOpenWindow?.(eventOf({ targetUrl: link.href }));
    else if (latest.current.onShouldStartLoadWithRequest?.({ url: link.href, isTopFrame: true } as never) ?? true)
      return;
    event.preventDefault();
  };
  const finish = () => {
    const page = documentOf(frame.current!);
    page?.addEventListener('click', follow);
    const url = page?.URL ?? uri;
    if (page) navigate(url, false);
    const statusCode = statusOf(page);
    if (statusCode >= 400) latest.current.onHttpError?.(eventOf({ url, statusCode }));
    latest.current.onLoad?.(eventOf({ url }));
  };

  return (
    <View style={style}>
      {isWebPage && (
        <iframe
          ref={frame}
          title="Web page"
          src={uri}
          sandbox={kAllowed}
          onLoad={finish}
          style={{ width: '100%', height: '100%', border: 0 }}
        />
      )}
    </View>
  );
}

export default WebView;
