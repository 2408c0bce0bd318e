import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import type { WebView } from 'react-native-webview';
import { WebPageChannel } from '../bridge/WebPageChannel';

/** The channel between a web view and the app, open for as long as the view is there. */
export function useWebPageChannel(webView: RefObject<WebView | null>, onFlow: (command: unknown) => void) {
  const follow = useEffectEvent(onFlow);
  const [channel] = useState(() => new WebPageChannel());
  useEffect(() => {
    channel.open({
      post: text => webView.current?.postMessage(text),
      onFlow: command => follow(command),
    });
    return () => channel.close();
  }, [channel, webView]);
  return channel;
}
