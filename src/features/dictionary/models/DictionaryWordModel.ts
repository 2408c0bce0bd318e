import { takeFields } from '@/core/model';
import { loc } from '@/core/text/loc';
import { isObject } from '@/core/utils/isObject';
import type { UserModel } from '@/features/players';
import { DictionaryWordTopScorerModel } from './DictionaryWordTopScorerModel';

/** The definitions of a word as one kind of word, such as "noun". */
interface Meaning {
  readonly title: string;
  /** Numbered. */
  readonly definitions: readonly string[];
}

/** One entry of the dictionary. Not observable: screens are drawn anew when another record takes its place. */
export class DictionaryWordModel {
  /** By kind of word, in the order in which they are shown. */
  definitions: ReadonlyMap<string, readonly string[]> = new Map();
  /** The headword, as the dictionary writes it. */
  entry_rich = '';
  pronunciation_ipa = '';
  /** The address of a recording. */
  audio_file = '';
  etymology = '';
  example = '';
  /** From 0, in everybody's mouth, to 100. */
  rarity = 0;
  top_scorer?: DictionaryWordTopScorerModel;

  constructor(public word = '') {}

  /** Takes over what fits of a server's answer, which may spell the word in its own way. */
  update(word: string, entry: object): void {
    takeFields(this, entry, textsAndNumbers);
    if (!Object.hasOwn(entry, 'word') || !this.word) this.word = word;
    if (Object.hasOwn(entry, 'definitions')) this.definitions = readDefinitions((entry as Answer).definitions);
  }

  updateTopScorer(user: UserModel, score: number): void {
    this.top_scorer ??= new DictionaryWordTopScorerModel();
    this.top_scorer.update(user, score);
  }

  get firstDefinition(): string | null {
    return [...this.definitions.values()].find(({ length }) => length > 0)?.[0] ?? null;
  }

  /** What the word means, kind by kind. */
  get meanings(): readonly Meaning[] {
    return [...this.definitions]
      .filter(([, definitions]) => definitions.length > 0)
      .map(([kind, definitions]) => ({
        title: loc(`dictionary_speech_${kind}`, { defaultValue: kind }),
        definitions: definitions.filter(Boolean).map((definition, index) => `${index + 1}. ${definition}`),
      }));
  }

  get fullDefinitions(): string {
    return this.meanings.flatMap(({ title, definitions }) => [title, ...definitions]).join('\n\n');
  }

  get topScore(): number | undefined {
    return this.top_scorer?.score;
  }

  get topScoreUser(): UserModel | undefined {
    return this.top_scorer?.user;
  }

  get dictionaryEntry(): string {
    return (this.entry_rich || this.word).toLocaleLowerCase();
  }

  get pronunciation(): string {
    return this.pronunciation_ipa ? `${this.dictionaryEntry} [ ${this.pronunciation_ipa} ]` : this.dictionaryEntry;
  }
}

interface Answer {
  readonly definitions?: unknown;
}

const textsAndNumbers = [
  'word',
  'entry_rich',
  'pronunciation_ipa',
  'audio_file',
  'etymology',
  'example',
  'rarity',
] as const;

const isText = (value: unknown): value is string => typeof value === 'string';

const readDefinitions = (received: unknown): ReadonlyMap<string, readonly string[]> =>
  new Map(
    Object.entries(isObject(received) ? received : {}).map(([kind, list]) => [
      kind,
      Array.isArray(list) ? list.filter(isText) : [],
    ]),
  );
