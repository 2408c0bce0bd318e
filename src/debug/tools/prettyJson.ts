import { safeText } from '@/core/logging/safeText';
import { parseStored } from '@/core/storage/parseStored';

/** JSON to read, without secrets. A text that is no JSON stays as it is. */
export const prettyJson = (value: unknown): string => {
  const parsed = parseStored(safeText(value));
  return typeof parsed === 'string' ? parsed : JSON.stringify(parsed, null, 2);
};
