import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';

/** No ad is that long: the native part has forgotten to say that it is over. */
const kLongestAd = 3 * kMinuteInMillis;

/** Settles when nothing covers what the player is to see next: false where it has waited too long. Never fails. */
export async function whenNoAdShows(): Promise<boolean> {
  const finished = nativeModule<RNAdsBridge>('RNAdsBridge')?.onAdFinished?.();
  const isFree = () => true;
  return finished ? promiseWithTimeout(finished.then(isFree, isFree), kLongestAd, false) : true;
}
