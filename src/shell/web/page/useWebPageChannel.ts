import { type RefObject, useEffect, useState } from 'react';
import type { WebView } from 'react-native-webview';
import { useLatest } from '@/ui/hooks/useLatest';
import { WebPageChannel } from '../bridge/WebPageChannel';

/** The channel between a web view and the app, open for as long as the view is there. */
export function useWebPageChannel(webView: RefObject<WebView | null>, onFlow: (command: unknown) => void) {
  const latest = useLatest(onFlow);
  const [channel] = useState(() => new WebPageChannel());
  useEffect(() => {
    channel.open({
      post: text => webView.current?.postMessage(text),
      onFlow: command => latest.current(command),
    });
    return () => channel.close();
  }, [channel]);
  return channel;
}
