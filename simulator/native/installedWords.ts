/*
 * Fetches the word files of a language, one as packed numbers for the full list and one as JSON
 * for the everyday words. Neither result is kept here, so each call fetches again.
 */
import { fetchInstalled } from '../device/deviceNetwork';
import { alphabetOf, type Language } from '../rules/letters';
import { WordList } from '../rules/words/WordList';
import buildConfig from './RNBuildConfig';

const installed = (file: string) => fetchInstalled(new URL(`../simulator/${file}`, buildConfig.serverAddress));

/** All words that can be laid. */
export async function wordsFor(language: Language): Promise<WordList> {
  const file = await installed(`words/${language}`);
  // The file's length has to be a multiple of four bytes, or the array throws.
  return new WordList(alphabetOf(language), new Uint32Array(await file.arrayBuffer()));
}

/** Those that everybody knows. */
export async function everydayWordsFor(language: Language): Promise<ReadonlySet<string>> {
  const file = await installed(`everyday/${language}`);
  return new Set((await file.json()) as string[]);
}
