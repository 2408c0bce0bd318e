import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { banner } from './ads/banner';

const say = () => {
  const reasons = [...banner.reasons];
  noteOnDevice(reasons.length > 0 ? `Ads are hidden: ${reasons.join(', ')}` : 'Ads may show');
};

const adsBridge: RNAdsBridge = {
  hideAdsWithReason(reason) {
    banner.hide(reason);
    say();
  },
  unhideAdsWithReason(reason) {
    if (banner.unhide(reason)) say();
  },
  updateBannerAdHeight: () => banner.tellHeight(),
  shouldShowPrestitial: async () => false,
  showPrestitial: async () => {},
  showInterstitialAd: async () => false,
  precacheAd: () => {},
};

export default adsBridge;
