import { safeText } from '@/core/logging/safeText';
import { jsonOrText } from '@/core/utils/jsonOrText';

/** JSON to read, without secrets. A text that is no JSON stays as it is. */
export const prettyJson = (value: unknown): string => {
  const parsed = jsonOrText(safeText(value));
  return typeof parsed === 'string' ? parsed : JSON.stringify(parsed, null, 2);
};
