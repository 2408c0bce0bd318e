import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';

const kAnswerTimeout = 2 * kSecondInMillis;

/** Asks a feature about its popup. One that fails, or takes too long to answer, does not want it. */
export const isPopupWanted = ({ shouldShow }: { readonly shouldShow?: () => Promise<boolean> }): Promise<boolean> =>
  promiseWithTimeout((async () => shouldShow?.() ?? true)(), kAnswerTimeout, false);
