import { useEffect } from 'react';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { LoginAttempts } from './LoginAttempts';

const kHidingReason = 'LoginScreen';

const countCancel = (route: NavigationRouteName, previous?: NavigationRouteName) => {
  const { PreAuthLogin, PreAuthEmailLogin } = NavigationRouteName;
  if (route === PreAuthLogin && previous === PreAuthEmailLogin) AuthTaxonomy.trackEmailLoginCancel();
};

/** The first screen has come up. The launch ends, and a player who is known on this device is signed in. */
export function useLoginView(attempts: LoginAttempts): void {
  const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
  const lifeCycleStore = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  const { isLorimo2Sunsetting } = DependencyContainer.get(DomainStoreTypes.Lrm2Sunset);
  useEventListener(NavigationEvent.Navigate, countCancel);
  useMountEffect(() => {
    const ads = nativeModule<RNAdsBridge>('RNAdsBridge');
    ads?.hideAdsWithReason?.(kHidingReason);
    if (!isLorimo2Sunsetting) {
      void attempts.attemptSsoLoginWhenVessikEnabled();
      void loginStore.checkAndReRenderIfSiwaAuthIsEnabled();
    }
    nativeModule<RNAppBridge>('RNAppBridge')?.dismissSplashScreen?.();
    void lifeCycleStore.endColdLaunch();
    AuthTaxonomy.trackLoginView();
    return () => ads?.unhideAdsWithReason?.(kHidingReason);
  });
  // The date may come after the screen.
  useEffect(() => {
    if (isLorimo2Sunsetting) void blockAccess();
  }, [isLorimo2Sunsetting]);
}

/** Sign-ins to the retired edition are over. */
async function blockAccess(): Promise<void> {
  await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
  await DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
  const sunsetUIStore = DependencyContainer.get(ScreenStoreTypes.Lrm2Sunset);
  await sunsetUIStore.checkIfLatestSKUInstalled();
  await sunsetUIStore.displayAccessBlockedOverlay();
}
