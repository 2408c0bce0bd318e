import { useEffect, useState } from 'react';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import type { LoginStore } from '@/net/login/LoginStore';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { LoginAttempts } from './LoginAttempts';

const kHidingReason = 'LoginScreen';

const countCancel = (route: NavigationRouteName, previous?: NavigationRouteName) => {
  const { PreAuthLogin, PreAuthEmailLogin } = NavigationRouteName;
  if (route === PreAuthLogin && previous === PreAuthEmailLogin) AuthTaxonomy.trackEmailLoginCancel();
};

/** The ways to sign in, as the player sees them. */
interface Look {
  readonly isNew: boolean;
  readonly hasApple: boolean;
}

const lookOf = ({ newCreativeEnabled, shouldShowSiwaAuth }: LoginStore): Look => ({
  isNew: newCreativeEnabled,
  hasApple: shouldShowSiwaAuth,
});

/** How long the splash waits for what the native part has to say about the screen's look. */
const kSplashPatience = kSecondInMillis;

/**
 * The first screen has come up. The launch ends, and a player who is known on this device is signed in. Once the player
 * sees the screen, nothing moves under their finger any more. For observers.
 */
export function useLoginView(attempts: LoginAttempts): Look {
  const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
  const lifeCycleStore = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  const [seen, setSeen] = useState<Look>();
  const { isLorimo2Sunsetting } = DependencyContainer.get(DomainStoreTypes.Lrm2Sunset);
  useEventListener(NavigationEvent.Navigate, countCancel);
  useMountEffect(() => {
    const ads = nativeModule<RNAdsBridge>('RNAdsBridge');
    ads?.hideAdsWithReason?.(kHidingReason);
    if (!isLorimo2Sunsetting) {
      void attempts.attemptSsoLoginWhenVessikEnabled();
      void loginStore.checkAndReRenderIfSiwaAuthIsEnabled();
    }
    void promiseWithTimeout(loginStore.whenLookKnown, kSplashPatience)
      // Until then the screen is drawn accordingly.
      .then(() => TimeUtils.sleep(0))
      .then(() => {
        nativeModule<RNAppBridge>('RNAppBridge')?.dismissSplashScreen?.();
        setSeen(lookOf(loginStore));
        // What loads then must not keep the player waiting for the first frame.
        requestAnimationFrame(() => void lifeCycleStore.endColdLaunch());
      });
    AuthTaxonomy.trackLoginView();
    return () => ads?.unhideAdsWithReason?.(kHidingReason);
  });
  // The date may come after the screen.
  useEffect(() => {
    if (isLorimo2Sunsetting) void blockAccess();
  }, [isLorimo2Sunsetting]);
  return seen ?? lookOf(loginStore);
}

/** Sign-ins to the retired edition are over. */
async function blockAccess(): Promise<void> {
  await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
  await DependencyContainer.get(ScreenStoreTypes.Dialog).dismissAll();
  const sunsetUIStore = DependencyContainer.get(ScreenStoreTypes.Lrm2Sunset);
  await sunsetUIStore.checkIfLatestSKUInstalled();
  await sunsetUIStore.displayAccessBlockedOverlay();
}
