import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Keeps a phone's banner away while the screen is in front: what opens over it has room for one. A tablet always has. */
export const useHiddenBanner = (screen: NavigationRouteName): void =>
  useFocusEffect(
    useCallback(() => {
      const ads = DeviceInfoService.usesTabletUI() ? undefined : nativeModule<RNAdsBridge>('RNAdsBridge');
      ads?.hideAdsWithReason?.(screen);
      return () => ads?.unhideAdsWithReason?.(screen);
    }, [screen]),
  );
