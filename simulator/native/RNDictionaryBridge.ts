import { languageNamed } from '../rules/letters';
import { wordsFor } from './installedWords';

/** The words of each language are opened once. A failure is forgotten, and the next question tries again. */
const opened = new Map<string, ReturnType<typeof wordsFor>>();

function open(locale: string): ReturnType<typeof wordsFor> {
  const language = languageNamed(locale);
  const known = opened.get(language);
  if (known) return known;
  const words = wordsFor(language);
  opened.set(language, words);
  words.catch(() => opened.delete(language));
  return words;
}

export default {
  isValidWord: async (word: string, locale: string): Promise<boolean> => (await open(locale)).has(word.toUpperCase()),
};
