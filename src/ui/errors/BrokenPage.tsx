import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '../hooks/useMountEffect';
import { kFailureStore } from './FailureStore';
import { PageError } from './PageError';

/** Takes the place of a page that could not be drawn. */
export default observer(function BrokenPage({ onRetry }: { readonly onRetry: () => void }) {
  useMountEffect(() => {
    // It may be the one that ends the launch, and lifts what covers the app until then.
    DependencyContainer.get(ServiceTypes.Navigation).setHomeReady(true);
    nativeModule<RNAppBridge>('RNAppBridge')?.dismissSplashScreen?.();
    void DependencyContainer.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
  });
  const helpsToStartAgain = DependencyContainer.find(kFailureStore)?.helpsToStartAgain;
  return (
    <PageError
      picture={Images.image_broken_page}
      title={loc('page_broken_title')}
      message={loc(helpsToStartAgain ? 'page_broken_again_message' : 'page_broken_message')}
      onRetry={onRetry}
    />
  );
});
