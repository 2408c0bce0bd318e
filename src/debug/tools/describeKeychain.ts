import { jsonOrText } from '@/core/utils/jsonOrText';
import type { KeychainEntry } from './RNAppBridgeForDebugging';

/** Whatever lies in the keychain was put there to be kept secret: what is shown is which names have a value. */
const masked = (_name: string, value: unknown): unknown =>
  typeof value === 'object' || typeof value === 'boolean' ? value : '•••';

/** The keychain as developers may see it: an entry, a blank line, the next entry. */
export const describeKeychain = (entries: readonly string[]): string =>
  entries
    .map(entry => {
      const { key, value } = Object(jsonOrText(entry)) as Partial<KeychainEntry>;
      return `${key}\n${JSON.stringify(jsonOrText(value), masked, 2)}`;
    })
    .join('\n\n');
