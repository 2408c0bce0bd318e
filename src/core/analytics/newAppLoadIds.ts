import { nativeModule } from '../native/nativeModule';
import { kSecondInMillis } from '../time/TimeConstants';
import { uniqueId } from '../utils/identifiers';
import { promiseWithTimeout } from '../utils/promiseWithTimeout';

/** The ids of one launch, or of one return to the app: our own, and the one that requests carry. */
type AppLoadIds = readonly [appLoadId: string, serverAppLoadId: string];

/** Makes the ids by which the native part's records and ours are put together. */
export interface RNAppLoadId {
  generateAppLoadIds(): Promise<AppLoadIds>;
}

/** Start-up waits for these ids: where the native part gives none, or not soon, they are our own. */
export async function newAppLoadIds(): Promise<AppLoadIds> {
  const answer = nativeModule<RNAppLoadId>('RNAppLoadId')?.generateAppLoadIds?.();
  return (await promiseWithTimeout(Promise.resolve(answer), kSecondInMillis)) ?? [uniqueId(), uniqueId()];
}
