import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { nativeModule } from '@/core/native/nativeModule';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { InteractionManager } from '@/ui/platform/InteractionManager';

/** The player sees a screen: the native part's picture goes, and what has waited for the launch begins. */
export function useEndOfColdLaunch(): void {
  const lifeCycleStore = useDependency(DomainStoreTypes.AppLifeCycle);
  useMountEffect(() => {
    nativeModule<RNAppBridge>('RNAppBridge')?.dismissSplashScreen?.();
    return InteractionManager.runAfterInteractions(() => void lifeCycleStore.endColdLaunch());
  });
}
