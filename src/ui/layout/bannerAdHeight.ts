import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** What the banner ad takes of the screen: 0 without ads, and on a tablet that is held sideways. Observable. */
export function bannerAdHeight(): number {
  const height = DependencyContainer.find(ScreenStoreTypes.Ads)?.bannerAdHeight ?? 0;
  const isSideways =
    height > 0 && DeviceInfoService.usesTabletUI() && !DependencyContainer.get(ScreenStoreTypes.Tablet).isPortrait;
  return isSideways ? 0 : height;
}

declare module '@/core/container/Token' {
  interface Expected {
    layout: {};
  }
}
