import { observer } from 'mobx-react-lite';
import { ServiceTypes } from '@/core/container';
import { useDependency } from '../../hooks/useDependency';
import { ContentUnderlay } from './ContentUnderlay';

/** Dims the app while a web page stands above it. */
export const WebViewModalUnderlay = observer(() => {
  const { isShowingWebViewModal } = useDependency(ServiceTypes.Navigation);
  return <ContentUnderlay shouldShow={isShowingWebViewModal} />;
});
