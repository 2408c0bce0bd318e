import { useEffect } from 'react';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { NavigationRouteName } from '../../navigation/NavigationRouteName';

/** Keeps the banner away while a page shows that wants the whole screen. A page can also hide it by itself, and forget it. */
export function useHiddenAds(isHidden: boolean): void {
  useEffect(() => {
    const adsBridge = nativeModule<RNAdsBridge>('RNAdsBridge');
    if (isHidden) adsBridge?.hideAdsWithReason?.(NavigationRouteName.WebViewModal);
    return () => adsBridge?.unhideAdsWithReason?.(NavigationRouteName.WebViewModal);
  }, [isHidden]);
}
