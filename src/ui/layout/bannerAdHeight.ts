import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';

/** What the banner ad takes of the screen: 0 without ads, and on a tablet that is held sideways. Observable. */
export function bannerAdHeight(): number {
  const height = DependencyContainer.find(ScreenStoreTypes.Ads)?.bannerAdHeight ?? 0;
  const isSideways =
    height > 0 && DeviceInfoService.usesTabletUI() && !DependencyContainer.get(ScreenStoreTypes.Tablet).isPortrait;
  return isSideways ? 0 : height;
}

/** Air below the banner. */
const kAir = 5;

/** The same with the system's bar above it, and some air. */
export function bannerAdRoom(): number {
  const height = bannerAdHeight();
  if (height === 0) return 0;
  const air = (DeviceInfoService.usesTabletUI() ? kAir : 0) + (DeviceInfoService.hasNotch() ? kAir : 0);
  return ScreenSize.topBarHeight() + height + air;
}

declare module '@/core/container/Token' {
  interface Expected {
    layout: {};
  }
}
