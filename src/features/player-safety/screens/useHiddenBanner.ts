import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

/** Keeps a phone's banner away as long as the screen is there. A tablet has room for it. */
export const useHiddenBanner = (screen: NavigationRouteName): void =>
  useMountEffect(() => {
    const ads = DeviceInfoService.usesTabletUI() ? undefined : nativeModule<RNAdsBridge>('RNAdsBridge');
    ads?.hideAdsWithReason?.(screen);
    return () => ads?.unhideAdsWithReason?.(screen);
  });
