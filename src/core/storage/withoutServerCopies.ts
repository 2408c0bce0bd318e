import type { Json } from '../model/mapping';
import type { Field } from '../model/serialisable';
import { isObject } from '../utils/isObject';

/** What a store has kept that the server doesn't have. */
export function withoutServerCopies(fields: readonly Field[], blob: unknown): unknown {
  if (!isObject(blob)) return blob;
  const own: Json = { ...blob };
  for (const { jsonName, serverCopy } of fields) {
    if (serverCopy === true) delete own[jsonName];
    else if (serverCopy && Array.isArray(own[jsonName])) own[jsonName] = serverCopy(own[jsonName]);
  }
  return own;
}
