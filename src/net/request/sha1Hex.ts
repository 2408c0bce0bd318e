import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The SHA-1 digest of a text, as 40 hexadecimal digits in lower case. For telling things apart, never for secrets. */
export const sha1Hex = (text: string): string => bytesToHex(sha1(utf8ToBytes(text)));
