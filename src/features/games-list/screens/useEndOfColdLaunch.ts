import { useEffect, useEffectEvent, useState } from 'react';
import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { whenHomeIsWhole } from './whenHomeIsWhole';

/** In milliseconds. After this the launch ends with the spinner still up. */
const kLongestWait = 10_000;

/**
 * Ends the launch as soon as the player sees a screen: the native part's picture goes, and what has waited begins. Answers
 * whether there has been enough waiting for the content.
 */
export function useEndOfColdLaunch(isReady: boolean): boolean {
  const lifeCycleStore = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
  const performanceMetricsStore = DependencyContainer.get(DomainStoreTypes.Performance);
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (isReady) return undefined;
    const timer = setTimeout(() => setLate(true), kLongestWait);
    return () => clearTimeout(timer);
  }, [isReady]);
  const isOnScreen = isReady || isLate || !isOnline;
  const endColdLaunch = useEffectEvent(() => {
    if (!isOnScreen) return undefined;
    let isHere = true;
    const reveal = () => {
      nativeModule<RNAppBridge>('RNAppBridge')?.dismissSplashScreen?.();
      if (isHere) navigationService.setHomeReady(true);
    };
    if (isReady) {
      void performanceMetricsStore.captureEndColdBootTime();
      void whenHomeIsWhole().then(reveal);
    } else reveal();
    const cancel = InteractionManager.runAfterInteractions(() => void lifeCycleStore.endColdLaunch());
    return () => {
      isHere = false;
      cancel();
      navigationService.setHomeReady(false);
    };
  });
  useEffect(() => endColdLaunch(), [isOnScreen]);
  return isLate;
}
