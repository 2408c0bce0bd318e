import type { Json } from '../model/mapping';
import { TimeUtils } from '../time/TimeUtils';

/** A storage that fails is asked again once a second, and only once more for single rows while it reads others. */
const kRetries = 5;
const kRowRetries = 1;
const kPause = 1000;

/** Reads rows for stores that start, and gives up no sooner than it must: a phone may be busy, or locked. */
export class PatientReader {
  /** Something could be read: a row that cannot is broken itself. */
  hasRead = false;

  /** `getAll` answers the rows that can be read, and fails where none can. */
  constructor(private readonly getAll: (keys: readonly string[]) => Promise<Json>) {}

  /** Never fails: what cannot be read is missing. */
  async read(keys: readonly string[]): Promise<Json> {
    const found: Json = {};
    let missing = keys;
    for (let retries = 0; missing.length > 0 && retries <= (this.hasRead ? kRowRetries : kRetries); retries += 1) {
      if (retries > 0) await TimeUtils.sleep(kPause);
      try {
        Object.assign(found, await this.getAll(missing));
        this.hasRead = true;
      } catch {
        // The storage service has logged it.
      }
      missing = keys.filter(key => !Object.hasOwn(found, key));
    }
    return found;
  }
}
