import { observer } from 'mobx-react-lite';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { ContentUnderlay } from './ContentUnderlay';

/** Dims the app while a web page stands above it. */
export const WebViewModalUnderlay = observer(() => {
  const { isShowingWebViewModal } = DependencyContainer.get(ServiceTypes.Navigation);
  return <ContentUnderlay shouldShow={isShowingWebViewModal} />;
});
