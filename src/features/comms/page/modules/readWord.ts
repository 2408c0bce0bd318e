import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isObject } from '@/core/utils/isObject';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { DictionaryWordModel } from '@/features/dictionary';
import type { CommsModule } from '../../models/CommsModule';

/** A page that explains the word itself does not wait long for what the dictionary adds. */
const kPatience = 3 * kSecondInMillis;

const textFrom = (value: unknown): string => (typeof value === 'string' ? value : '');

/** Meanings that the page brings itself, by kind of word where it names one. */
function ownMeanings({ allDefinitions }: CommsModule): ReadonlyMap<string, readonly string[]> {
  const lists = Array.isArray(allDefinitions) ? allDefinitions.filter(isObject) : [];
  return new Map(
    lists.map(({ definitions, type }, index) => [
      textFrom(type) || ' '.repeat(index),
      Array.isArray(definitions) ? definitions.map(textFrom) : [],
    ]),
  );
}

/** What the page says of a word, and what the dictionary adds to it. A word that the dictionary lacks stands alone. */
export async function readWord(module: CommsModule): Promise<DictionaryWordModel> {
  const word = textFrom(module.word);
  const meanings = ownMeanings(module);
  const entry = new DictionaryWordModel(word);
  if (word && !(module.discardDictionaryDefinitions === true && meanings.size > 0 && module.audioURI)) {
    const dictionaryStore = DependencyContainer.get(DomainStoreTypes.Dictionary);
    const lookUp = dictionaryStore.fetchDefinition(word);
    await (meanings.size > 0 ? promiseWithTimeout(lookUp, kPatience) : lookUp);
    Object.assign(entry, dictionaryStore.words.get(word.toLocaleUpperCase()));
  }
  // The page has its own words for it, and the dictionary only says how it sounds.
  if (module.discardDictionaryDefinitions === true) {
    entry.definitions = new Map();
    entry.example = '';
  }
  entry.definitions = new Map([...meanings, ...entry.definitions]);
  entry.example = textFrom(module.example) || entry.example;
  if (isSecureAddress(module.audioURI)) entry.audio_file = module.audioURI;
  return entry;
}
