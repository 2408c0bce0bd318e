import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';

/** No ad is that long: the native part has forgotten to say that it is over. */
const kLongestAd = 3 * kMinuteInMillis;

/** Settles when nothing covers what the player is to see next. Never fails. */
export async function whenNoAdShows(): Promise<void> {
  const finished = nativeModule<RNAdsBridge>('RNAdsBridge')?.onAdFinished?.();
  if (finished) await promiseWithTimeout(finished, kLongestAd);
}
