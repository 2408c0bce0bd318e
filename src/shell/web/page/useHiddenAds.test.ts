// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import { NativeModules } from 'react-native';
import { expect, it } from 'vitest';
import { BannerAdWebMessageRequestCommand } from '../bridge/webMessageRequestCommands';
import { useHiddenAds } from './useHiddenAds';

// With `true` the hook hides the banner, with `false` the page's command does. Both must give the
// same reason: the set then holds one entry, and unmounting removes it. Two different reasons
// would leave one behind.
it.each([false, true])('brings the banner back that a page has hidden, on its way or at once: %s', hidesAtOnce => {
  const reasons = new Set<string>();
  NativeModules.RNAdsBridge = {
    hideAdsWithReason: (reason: string) => reasons.add(reason),
    unhideAdsWithReason: (reason: string) => reasons.delete(reason),
  };
  const { unmount } = renderHook(() => useHiddenAds(hidesAtOnce));
  if (!hidesAtOnce) BannerAdWebMessageRequestCommand.showOrHideBannerAd({ shouldShow: false });
  expect(reasons.size).toBe(1);
  unmount();
  expect(reasons.size).toBe(0);
});
