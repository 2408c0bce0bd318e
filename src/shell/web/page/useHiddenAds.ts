import { useEffect } from 'react';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { NavigationRouteName } from '../../navigation/NavigationRouteName';

/** Keeps the banner away while a page shows that wants the whole screen. */
export function useHiddenAds(isHidden: boolean): void {
  useEffect(() => {
    if (!isHidden) return undefined;
    const adsBridge = nativeModule<RNAdsBridge>('RNAdsBridge');
    adsBridge?.hideAdsWithReason?.(NavigationRouteName.WebViewModal);
    return () => adsBridge?.unhideAdsWithReason?.(NavigationRouteName.WebViewModal);
  }, [isHidden]);
}
