import { useRoute } from '@react-navigation/native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { WebViewPageWithBridge, type WebViewPageWithBridgeProps } from '../page/WebViewPageWithBridge';

/** Shows one of the game's own pages, which can speak with the app. */
export default function WebViewWithBridgeScreen() {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const leave = () => navigationService.navigateBack();
  const page = useRoute().params as WebViewPageWithBridgeProps;
  return <WebViewPageWithBridge {...page} onClose={leave} onErrorButtonPress={leave} />;
}
