import { mkdir, readFile, rename, stat, writeFile } from 'node:fs/promises';
import { alphabetOf, type Language } from '../letters';
import { classicLayout } from '../Layout';
import { everydayFiles, sources, usualWords } from './sources';
import { rudeWords } from './rudeWords';
import { buildWordList, WordList } from './WordList';

/** As it can be laid: in capitals, without the accents that no tile bears. */
const onTiles = (word: string, alphabet: string): string =>
  word
    .toUpperCase()
    .replaceAll(/[^A-Z]/g, letter => (alphabet.includes(letter) ? letter : letter.normalize('NFD').slice(0, 1)));

/** Abbreviations have capitals inside. */
const isAbbreviation = (word: string) => /.\p{Lu}/u.test(word);

function build(language: Language, text: string, spoken: string): WordList {
  const alphabet = alphabetOf(language);
  const fits = new RegExp(`^[${alphabet}]{2,${classicLayout.width}}$`);
  const words = [...sources[language].read(text), ...(usualWords[language]?.(spoken) ?? [])]
    .filter(word => !isAbbreviation(word))
    .map(word => onTiles(word, alphabet))
    .filter(word => fits.test(word));
  return buildWordList(alphabet, [...new Set(words)].sort());
}

const kPlace = '../../../node_modules/.cache/words/';
/** Written in one piece, it would be a web address in tests with a DOM: the bundler takes such for pictures. */
const kept = new URL(kPlace, import.meta.url);
/** Raised when lists are built in another way. */
const kEdition = 3;

/** Building takes seconds, so the list stays beside the libraries until its source is another. */
async function load(language: Language): Promise<WordList> {
  const { file } = sources[language];
  const place = new URL(`${language}-${(await stat(file)).size}-${kEdition}`, kept);
  const found = await readFile(place).catch(() => undefined);
  if (found) return new WordList(alphabetOf(language), new Uint32Array(new Uint8Array(found).buffer));
  const words = build(language, await readFile(file, 'utf8'), await readFile(everydayFiles[language], 'utf8'));
  // Several runs may do this at once: each moves a whole file into place.
  const draft = new URL(`${place.href}-${process.pid}-${Math.random()}`);
  await mkdir(kept, { recursive: true });
  await writeFile(draft, words.edges);
  await rename(draft, place);
  return words;
}

/** Made when first asked for, and then kept. */
function keeping<T>(make: (language: Language) => Promise<T>) {
  const made = new Map<Language, Promise<T>>();
  return (language: Language): Promise<T> => {
    const known = made.get(language) ?? make(language);
    made.set(language, known);
    return known;
  };
}

/** The one list of a language for server, board and bots. */
export const wordsOf = keeping(load);

/** Everyday words that nobody minds: those that bots lay for players. */
export const friendlyWordsOf = keeping(async language => {
  const words = await everydayWordsOf(language);
  return new Set([...words].filter(word => !rudeWords[language].test(word)));
});

/** What people say every day: bots that know more are no fun. */
export const everydayWordsOf = keeping(async language => {
  const words = (await readFile(everydayFiles[language], 'utf8')).split('\n');
  return new Set(words.map(word => onTiles(word, alphabetOf(language))));
});
