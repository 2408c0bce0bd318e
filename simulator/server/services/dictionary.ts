/*
 * Explains words and picks others to compare them with by rarity. A word is looked up in capitals
 * in the word list of its language first; an English one then gets a chosen entry if there is one,
 * or else what `findMeanings` knows. Words of other languages come back with blank fields, so the
 * shape of the answer stays the same.
 */
import { languageNamed } from '../../rules/letters';
import { wordsOf } from '../../rules/words/wordsOf';
import { chosenEntries } from '../dictionary/chosenEntries';
import { friendlyWords } from '../dictionary/friendlyWords';
import { findMeanings, rarityOf } from '../dictionary/wordNet';
import { refuse, service } from '../service';

/** The device reads aloud what the address names. */
const audioOf = (word: string) => `https://sounds.lorimo.example/words/${word.toLowerCase()}.mp3`;

const blankEntry = {
  definitions: {},
  entry_rich: '',
  pronunciation_ipa: '',
  audio_file: '',
  etymology: '',
  example: '',
};

/**
 * Expects the word in capitals, as `chosenEntries` is asked with it unchanged, while rarity and
 * meanings are looked up in small letters. A word without meanings keeps its rarity and has no
 * audio address.
 */
async function describe(word: string) {
  const rarity = await rarityOf(word.toLowerCase());
  const chosen = chosenEntries[word];
  if (chosen) {
    return {
      definitions: { [chosen.kind ?? 'noun']: chosen.definitions },
      entry_rich: word.toLowerCase(),
      pronunciation_ipa: chosen.ipa,
      audio_file: audioOf(word),
      etymology: chosen.origin,
      example: chosen.example,
      rarity,
    };
  }
  const meanings = await findMeanings(word.toLowerCase());
  if (!meanings) return { ...blankEntry, rarity };
  const { definitions, example, headword } = meanings;
  return { ...blankEntry, definitions, example, entry_rich: headword, audio_file: audioOf(word), rarity };
}

const kCompared = 5;

/** Others for each word, and always the same. */
function comparedWith(word: string): readonly string[] {
  // The letters make a number that fixes the start: "A" gives 7 * 31 + 65 = 282, taken modulo the
  // length of the list. No chance is involved, so a word keeps its companions.
  const start = Array.from(word).reduce((sum, letter) => sum * 31 + letter.charCodeAt(0), 7) % friendlyWords.length;
  // As 61 is prime, the steps reach the whole list unless its length is a multiple of 61. The set
  // below drops what comes up twice.
  const step = 61;
  const others = Array.from(
    friendlyWords,
    (_word, index) => friendlyWords[(start + index * step) % friendlyWords.length]!,
  );
  // The word itself is left out, and the others have at most five letters.
  return [...new Set(others)].filter(other => other !== word && other.length < 6).slice(0, kCompared);
}

export default service({
  title: 'Dictionary',
  routes: {
    'GET hubix/dictionary': async ({ query }) => {
      const word = String(query.word ?? '').toUpperCase();
      const language = languageNamed(query.locale);
      if (!word) return refuse(400, { message: 'Name a word' });
      // Existence is decided by the word list, not by the explanations: a valid word that nobody
      // has explained still gets an answer.
      if (!(await wordsOf(language)).has(word)) return refuse(404, { message: 'No such word' });
      // Nobody has explained the words of other languages yet.
      const entry = language === 'en' ? await describe(word) : { ...blankEntry, rarity: 0 };
      return { word, leaderboard: [], ...entry };
    },
    'POST hubix/random_word_frequencies': async ({ body }) => {
      if (typeof body?.word !== 'string') return refuse(400, { message: 'Name the word to compare with' });
      const words = comparedWith(body.word.toUpperCase());
      const compare = async (word: string) => ({ word, rarity: await rarityOf(word.toLowerCase()) });
      return { words: await Promise.all(words.map(compare)) };
    },
  },
});
