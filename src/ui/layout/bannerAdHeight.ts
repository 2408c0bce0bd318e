import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';

import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** What the banner ad takes of the screen: 0 in an app that shows no ads. Observable. */
export const bannerAdHeight = (): number => DependencyContainer.find(ScreenStoreTypes.Ads)?.bannerAdHeight ?? 0;

/** Whether there is room for a banner at the top: not on a tablet that is held sideways. Observable. */
export const hasBannerArea = (): boolean =>
  bannerAdHeight() > 0 &&
  (!DeviceInfoService.usesTabletUI() || DependencyContainer.get(ScreenStoreTypes.Tablet).isPortrait);

declare module '@/core/container/Token' {
  interface Expected {
    layout: { AdsStore: { readonly bannerAdHeight: number } };
  }
}
