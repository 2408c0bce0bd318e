import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { NavigationRouteName } from '../../../navigation/NavigationRouteName';
import type { WebParameters } from '../WebMessage';

/** The ad above or below a page. */
export class BannerAdWebMessageRequestCommand {
  static showOrHideBannerAd = ({ shouldShow }: WebParameters): void => {
    const adsBridge = nativeModule<RNAdsBridge>('RNAdsBridge');
    if (shouldShow) adsBridge?.unhideAdsWithReason?.(NavigationRouteName.WebViewModal);
    else adsBridge?.hideAdsWithReason?.(NavigationRouteName.WebViewModal);
  };
}
