import { useState } from 'react';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { WebViewPage } from '@/shell/web/page/WebViewPage';

/** The page answers that it cannot be reached. */
const kNowhere = '';

/** A page keeps the address with which it has opened: another one would load it anew under the reader. */
export function SteadyPage({ getAddress }: { readonly getAddress: () => string }) {
  const [uri] = useState(() => {
    const address = getAddress();
    return isSecureAddress(address) ? address : kNowhere;
  });
  return <WebViewPage uri={uri} allowOfflineOverlay />;
}
