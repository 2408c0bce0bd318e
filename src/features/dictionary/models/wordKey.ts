import type { LocaleCode } from '@/core/text/LocaleCode';

/** How a word is spelled wherever it is a key or is compared: in capitals, as its language writes them. */
export const wordKey = (word: string, language: LocaleCode): string => word.toLocaleUpperCase(language);
