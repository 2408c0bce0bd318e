import type { Language } from '../../rules/letters';
import { friendlyWordsOf, wordsOf } from '../../rules/words/wordsOf';

/** The letters around a wheel, and the words that are to be found with them. */
export interface Wheel {
  readonly letters: string;
  readonly words: readonly string[];
}

const [kLetters, kShortest, kWords] = [6, 4, 9];
/** Names and short forms that the lists hold, too. */
const odd = new Set(
  'ACER CRISTO DEAN ERIC ERNIE HART MARIO MISS NORA PARIS PICS RUTH SARA SATO SRTA THOU THRU'.split(' '),
);
/** The very first words are too small a challenge. */
const kSkipped = 5;

const sorted = (word: string) => Array.from(word).sort().join('');

function canSpell(letters: string, word: string): boolean {
  let rest = letters;
  return Array.from(word).every(letter => {
    const place = rest.indexOf(letter);
    rest = rest.slice(0, place) + rest.slice(place + 1);
    return place >= 0;
  });
}

const made = new Map<Language, Promise<readonly Wheel[]>>();

/** Each has one word with all letters, and eight shorter ones that everybody knows. */
async function make(language: Language): Promise<readonly Wheel[]> {
  const [friendly, known] = await Promise.all([friendlyWordsOf(language), wordsOf(language)]);
  const isFit = (word: string) =>
    word.length >= kShortest && word.length <= kLetters && known.has(word) && !odd.has(word);
  const words = [...friendly].filter(isFit);
  const short = words.filter(({ length }) => length < kLetters);
  const wheels = new Map<string, Wheel>();
  for (const letters of words.filter(({ length }) => length === kLetters)) {
    const inside = [...short.filter(({ length }) => length > kShortest), ...short]
      .filter(word => canSpell(letters, word))
      .filter((word, index, all) => all.indexOf(word) === index)
      .slice(0, kWords - 1);
    const byLength = [...inside, letters].sort((one, other) => one.length - other.length);
    if (inside.length === kWords - 1 && !wheels.has(sorted(letters)))
      wheels.set(sorted(letters), { letters, words: byLength });
  }
  return [...wheels.values()].slice(kSkipped);
}

/** After the last wheel the first one comes again. */
export async function wheelAt(language: Language, index: number): Promise<Wheel> {
  const wheels = made.get(language) ?? make(language);
  made.set(language, wheels);
  const all = await wheels;
  return all[index % all.length]!;
}
