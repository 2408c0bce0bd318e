import type { RNAppBridge } from '@/core/bridge/RNAppBridge';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNLocalNotifications } from '@/core/native/RNLocalNotifications';

type How = {
  /** False when it was the native part that asked, and where it is to keep what it has of the player. */
  readonly notifyNative: boolean;
  /** The player stays known to the device, which another edition of the game takes over. */
  readonly isRetiring: boolean;
  /** Whoever signs in next may be the same player. */
  readonly keepsData: boolean;
};

/**
 * Clears up after the player has been signed out: on the device, at the networks and in the native part. What fails is
 * logged and keeps nothing else from running.
 */
export async function forgetSession({ notifyNative, isRetiring, keepsData }: How): Promise<void> {
  const container = DependencyContainer;
  const navigation = container.find(ServiceTypes.Navigation);
  const appBridge = nativeModule<RNAppBridge>('RNAppBridge');
  const localStorageService = container.get(ServiceTypes.LocalStorage);
  const steps: readonly (() => unknown)[] = [
    () => container.get(ServiceTypes.RequestFreshness).reset(),
    () => nativeModule<RNLocalNotifications>('RNLocalNotifications')?.cancelAll?.(),
    () => isRetiring || container.get(DomainStoreTypes.VantrelIdentity).handleLogout(),
    // Before the native part goes on: it may begin the app anew.
    () => (keepsData ? localStorageService.flush() : localStorageService.switchPlayer(null)),
    () => isRetiring || container.get(ServiceTypes.Facebook).attemptLogout(),
    () => notifyNative && appBridge?.logout?.(true),
    () => appBridge?.finishLogout?.(),
    () => void (isAndroid() && !notifyNative && navigation?.navigate({ routeName: 'PreAuthLogin' })),
  ];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      container.get(ServiceTypes.Logging).error('LoginStore attemptLogout', error);
    }
  }
}
