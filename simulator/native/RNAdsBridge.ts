import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { noteOnDevice } from '../device/DeviceChannel';

const reasons = new Set<string>();

const say = () => noteOnDevice(reasons.size > 0 ? `Ads are hidden: ${[...reasons].join(', ')}` : 'Ads may show');

/** No ad is ever there. */
const adsBridge: RNAdsBridge = {
  hideAdsWithReason(reason) {
    reasons.add(reason);
    say();
  },
  unhideAdsWithReason(reason) {
    if (reasons.delete(reason)) say();
  },
  updateBannerAdHeight: () => {},
  shouldShowPrestitial: async () => false,
  showPrestitial: async () => {},
  showInterstitialAd: async () => false,
  precacheAd: () => {},
};

export default adsBridge;
