import type { Json } from '../model/mapping';
import { kSecondInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';

/** A phone may be busy, or locked: a storage that fails is asked again once a second, for five seconds. */
const kRetries = 5;
const kPause = kSecondInMillis;

/** How often a row must fail beside others that can be read before it counts as broken. */
const kFailures = 2;

/** Tries again what fails. All that it is asked to do shares its retries. */
export class Patience {
  private retries = kRetries;

  async with<T>(work: () => Promise<T>): Promise<T> {
    for (;;) {
      try {
        return await work();
      } catch (error) {
        if (this.retries === 0) throw error;
        this.retries -= 1;
        await TimeUtils.sleep(kPause);
      }
    }
  }
}

interface Found {
  readonly rows: Json;
  /** The storage works: what is missing is broken itself. */
  readonly isRestBroken: boolean;
}

/** Never fails. `getAll` answers the rows that can be read, and fails where none can. */
export async function readPatiently(
  getAll: (keys: readonly string[]) => Promise<Json>,
  keys: readonly string[],
): Promise<Found> {
  const rows: Json = {};
  let failures = 0;
  for (let retries = 0; ; retries += 1) {
    // All of them each time: only beside one that can be read does a failure tell anything. The service has logged it.
    const found = await getAll(keys).catch((): Json => ({}));
    Object.assign(rows, found);
    if (keys.every(key => Object.hasOwn(rows, key))) return { rows, isRestBroken: false };
    if (Object.keys(found).length > 0) failures += 1;
    const isRestBroken = failures === kFailures;
    if (isRestBroken || retries === kRetries) return { rows, isRestBroken };
    await TimeUtils.sleep(kPause);
  }
}
