/*
 * Plays the ads of a phone: the banner keeps the reasons for hiding, filmScreen runs the
 * full-screen ads, and each change of visibility is noted on the device.
 */
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { noteOnDevice } from '../device/DeviceChannel';
import { simulatedDevice } from '../device/simulatedDevice';
import { filmScreen } from './ads/filmScreen';
import { banner } from './ads/banner';
import { sharedValue, watchObservable } from './RNAppBridge';

/** Whom the script spares has no ads, whatever shows. */
const say = () => {
  // Anything but an explicit false spares the player, including the undefined before the script
  // has set a value.
  const isSpared = sharedValue('AdsHasNoAds') !== false;
  const reasons = [...banner.reasons, ...(isSpared ? ['the player is spared'] : [])];
  noteOnDevice(reasons.length > 0 ? `Ads are hidden: ${reasons.join(', ')}` : 'Ads may show');
};

watchObservable('AdsHasNoAds', say);

const adsBridge: RNAdsBridge = {
  hideAdsWithReason(reason) {
    banner.hide(reason);
    say();
  },
  unhideAdsWithReason(reason) {
    // Notes only when the banner reports a change.
    if (banner.unhide(reason)) say();
  },
  updateBannerAdHeight: () => banner.tellHeight(),
  shouldShowPrestitial: async () => simulatedDevice.settings.isPrestitialDue,
  async showPrestitial() {
    // Cleared before the film, so a question asked during playback no longer finds one due.
    simulatedDevice.change({ isPrestitialDue: false });
    await filmScreen.play();
  },
  /** A short one between two rounds. */
  async showInterstitialAd() {
    await filmScreen.play(2, 'The game');
    return true;
  },
  async onAdFinished() {
    await filmScreen.finished;
  },
  precacheAd: () => {},
};

export default adsBridge;
