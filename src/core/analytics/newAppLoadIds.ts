import { nativeModule } from '../native/nativeModule';
import { kSecondInMillis } from '../time/TimeConstants';
import { uniqueId } from '../utils/identifiers';
import { promiseWithTimeout } from '../utils/promiseWithTimeout';
import type { AppLoadIds, RNAppLoadId } from './RNAppLoadId';

/** Start-up waits for these ids: where the native part gives none, or not soon, they are our own. */
export async function newAppLoadIds(): Promise<AppLoadIds> {
  const answer = nativeModule<RNAppLoadId>('RNAppLoadId')?.generateAppLoadIds?.();
  return (await promiseWithTimeout(Promise.resolve(answer), kSecondInMillis)) ?? [uniqueId(), uniqueId()];
}
