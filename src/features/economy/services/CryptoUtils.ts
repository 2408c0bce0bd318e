import { cbc } from '@noble/ciphers/aes.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { sha256 } from '@noble/hashes/sha2.js';
// Devices lack the source of random bytes that browsers have.
import 'react-native-get-random-values';
import { AppInfoService } from '@/core/build/AppInfoService';
import { TimeUtils } from '@/core/time/TimeUtils';

const kKeyLength = 16;
const kVectorLength = 16;
const kDateLength = 'yyyy-MM-dd'.length;

const base64 = (bytes: Uint8Array): string => btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));

/**
 * Wraps what the player buys or is granted for its way to the server. This only hides it: the app itself holds all that
 * makes the key. The server checks price, contents and player.
 */
export class CryptoUtils {
  /** Base64 of a random vector and the JSON, enciphered with AES-128 in CBC mode. */
  static encryptData(payload: object): string {
    const vector = randomBytes(kVectorLength);
    const text = utf8ToBytes(JSON.stringify(payload));
    return base64(concatBytes(vector, cbc(CryptoUtils.getAESKey(), vector).encrypt(text)));
  }

  /** Today's key. The day is the server's, in UTC. Players whose device has a wrong date can buy all the same. */
  static getAESKey(): Uint8Array {
    const day = TimeUtils.serverDateString.slice(0, kDateLength);
    return sha256(utf8ToBytes(AppInfoService.gameType() + day)).slice(0, kKeyLength);
  }

  static base64encode = (text: string): string => base64(utf8ToBytes(text));
}
