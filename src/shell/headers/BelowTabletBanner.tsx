import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback } from 'react';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import type { NavigationRouteName } from '../navigation/NavigationRouteName';
import { BelowBanner } from './BelowBanner';

interface BelowTabletBannerProps {
  /** The name of the screen. */
  name: NavigationRouteName;
  children: ReactNode;
}

/** A whole screen that has no room for ads on phones. On tablets it lies below the banner. */
export function BelowTabletBanner({ children, name }: BelowTabletBannerProps) {
  const hasBanner = DeviceInfoService.usesTabletUI();
  useFocusEffect(
    useCallback(() => {
      const ads = hasBanner ? undefined : nativeModule<RNAdsBridge>('RNAdsBridge');
      ads?.hideAdsWithReason?.(name);
      return () => ads?.unhideAdsWithReason?.(name);
    }, [hasBanner, name]),
  );
  return hasBanner ? <BelowBanner>{children}</BelowBanner> : children;
}
