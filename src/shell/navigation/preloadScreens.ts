import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { routes } from './routes';

/** Home, and nothing that moves there. */
async function whenHomeRests(): Promise<void> {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  await TimeUtils.sleep(kSecondInMillis);
  await when(() => navigationService.isHomeReady && navigationService.isOnHomeScreen());
  await InteractionManager.whenInteractionsEnd();
}

/**
 * Loads the screens that players open most, one after the other while home rests: their first visit is as quick as the next
 * ones. Weak devices keep their memory for what the player does open.
 */
export async function preloadScreens(): Promise<void> {
  if (DeviceInfoService.isLowEndDevice()) return;
  await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
  for (const preload of routes.preloads()) {
    await whenHomeRests();
    await preload();
  }
}
