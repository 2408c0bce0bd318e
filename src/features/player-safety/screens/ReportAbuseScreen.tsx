/*
 * Shows the support site's report page in a web view, at an address made of the configured page,
 * the current locale and the name in the route.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { WebViewPage } from '@/shell/web/page/WebViewPage';
import { reportAddress } from './pageAddresses';

/** Where players tell the makers about somebody: a page of the support site. */
export default observer(function ReportAbuseScreen() {
  // Without a name in the route, the address carries an empty `username`.
  const { username = '' } = (useRoute().params ?? {}) as { readonly username?: string };
  const address = DependencyContainer.get(DomainStoreTypes.Config).getString('ReportAbuseWebsiteURL');
  return <WebViewPage uri={reportAddress(address, LocUtils.getCurrentLocaleCode(), username)} />;
});
