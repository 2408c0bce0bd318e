import { createDecipheriv, createHash } from 'node:crypto';
import { now } from './service';

const kGame = 'WordGame';
/** A device's clock may be that far off around midnight. */
const kTolerance = 5 * 60_000;

const keyOf = (time: number): Buffer =>
  createHash('sha256')
    .update(kGame + new Date(time).toISOString().slice(0, 10))
    .digest()
    .subarray(0, 16);

/** Opens what the app sends of purchases and grants; nothing where no key of the day fits. */
export function unseal(text: unknown): Readonly<Record<string, unknown>> | undefined {
  const bytes = Buffer.from(String(text), 'base64');
  for (const time of [now(), now() - kTolerance, now() + kTolerance]) {
    try {
      const cipher = createDecipheriv('aes-128-cbc', keyOf(time), bytes.subarray(0, 16));
      return JSON.parse(
        Buffer.concat([cipher.update(bytes.subarray(16)), cipher.final()]).toString(),
      ) as object as Record<string, unknown>;
    } catch {
      // Another day's.
    }
  }
  return undefined;
}
