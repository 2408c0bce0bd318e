import { nativeModule } from '@/core/native/nativeModule';
import type { RNDictionaryBridge } from '../RNDictionaryBridge';
import type { WebParameters } from '../WebMessage';

export class DictionaryWebMessageRequestCommand {
  static isValidWord = async ({ locale, word }: WebParameters) => {
    const valid = await nativeModule<RNDictionaryBridge>('RNDictionaryBridge')?.isValidWord?.(word, locale);
    return { locale, valid: valid ?? false, word };
  };
}
