import { WebPageFrame, type WebPageProps } from './WebPageFrame';

/** One web page inside a screen. It cannot speak with the app. */
export const WebViewPage = (props: WebPageProps) => <WebPageFrame {...props} bridge={undefined} />;
