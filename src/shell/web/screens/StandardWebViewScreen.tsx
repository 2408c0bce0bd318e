import { useRoute } from '@react-navigation/native';
import type { WebPageProps } from '../page/WebPageFrame';
import { WebViewPage } from '../page/WebViewPage';

/** Shows the page that it is given. */
export default function StandardWebViewScreen() {
  return <WebViewPage {...(useRoute().params as WebPageProps)} />;
}
