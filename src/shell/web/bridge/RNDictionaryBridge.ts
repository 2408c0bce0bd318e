/** The native part's dictionary. */
export interface RNDictionaryBridge {
  isValidWord(word: unknown, locale: unknown): Promise<boolean>;
}
