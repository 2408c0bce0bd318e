import { observableRef, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { LocaleCode } from '@/core/text/LocaleCode';
import { isObject } from '@/core/utils/isObject';
import { RequestFailure } from '@/net/request/RequestFailure';
import { DictionaryWordModel } from '../models/DictionaryWordModel';
import { wordKey } from '../models/wordKey';
import { languageOf } from './languageOf';

export const DictionaryStoreEvent = {
  /** With the record that has just come. */
  FetchedDefinition: 'DictionaryStoreEvent.FetchedDefinition',
} as const;

type Words<Value> = ReadonlyMap<string, Value>;

/** Looks words up and remembers what it has found. */
export class DictionaryStore extends InjectableBase {
  /** By the word in capitals. A word that is spelled alike in two languages is there in the one asked for last. */
  @observableRef accessor words: Words<DictionaryWordModel> = new Map();
  /** To compare a word's rarity with, by that word in capitals. */
  @observableRef private accessor similarWords: Words<readonly DictionaryWordModel[]> = new Map();

  private readonly languages = new Map<string, LocaleCode>();
  /** What the server has called no word, in which language. */
  private readonly invalidWords = new Set<string>();
  private readonly running = new Map<string, Promise<void>>();

  constructor(
    private readonly dictionaryService = inject(ServiceTypes.Dictionary),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.Dictionary);
    this.awaitDependenciesAndInit();
  }

  /** Records name the players with the best scores. */
  override forgetPlayer(): void {
    this.words = new Map();
    this.similarWords = new Map();
    this.languages.clear();
    this.invalidWords.clear();
  }

  /** Never fails. Where the word is valid, its record is in `words` when this settles. */
  async fetchDefinition(word: string, language = languageOf(word)): Promise<void> {
    const key = wordKey(word, language);
    const isKnown = this.languages.get(key) === language || this.invalidWords.has(`${language} ${key}`);
    if (key && !isKnown) await this.once(`${language} ${key}`, () => this.lookUp(key, language));
  }

  /** Whether the server has said so. A word that could not be looked up may be one. */
  isInvalid(word: string, language = languageOf(word)): boolean {
    return this.invalidWords.has(`${language} ${wordKey(word, language)}`);
  }

  /** Asks for words to compare an English word with. Never fails. */
  async fetchSimilarWords(word: string): Promise<void> {
    const key = wordKey(word, LocaleCode.EN);
    if (!this.similarWords.has(key)) await this.once(`similar ${key}`, () => this.compare(key));
  }

  getSimilarWords(word: string): readonly DictionaryWordModel[] {
    return this.similarWords.get(wordKey(word, LocaleCode.EN)) ?? [];
  }

  /** Callers that ask while an answer is on its way get the same one. */
  private once(question: string, ask: () => Promise<void>): Promise<void> {
    const running =
      this.running.get(question) ??
      ask()
        .catch((error: unknown) => this.loggingService.warn(`${this.name} ${question}`, error))
        .finally(() => this.running.delete(question));
    this.running.set(question, running);
    return running;
  }

  private async lookUp(key: string, language: LocaleCode): Promise<void> {
    const entry = await this.dictionaryService
      .fetchMinimalDefinition({ word: key, locale: language }, 0)
      .catch((error: unknown) => {
        if (!(error instanceof RequestFailure) || error.response?.status !== HttpStatusCodes.NotFound404) throw error;
        this.invalidWords.add(`${language} ${key}`);
      });
    if (!isObject(entry)) return;
    const record = new DictionaryWordModel();
    record.update(key, entry);
    nameTopScorer(record, entry);
    this.languages.set(key, language);
    runInAction(() => (this.words = new Map(this.words).set(key, record)));
    this.eventEmitterService.emit(DictionaryStoreEvent.FetchedDefinition, record);
  }

  private async compare(key: string): Promise<void> {
    const answer = await this.dictionaryService.fetchSimilarWordRaritiesWithWord({ word: key });
    const { words }: { words?: unknown } = answer ?? {};
    if (!Array.isArray(words)) return;
    const similar = words.filter(isObject).map(entry => {
      const record = new DictionaryWordModel();
      record.update('', entry);
      return record;
    });
    runInAction(() => (this.similarWords = new Map(this.similarWords).set(key, similar)));
  }
}

interface Score {
  readonly user_id?: unknown;
  readonly score?: unknown;
}

/** Names the best among the players whom the app knows. */
function nameTopScorer(record: DictionaryWordModel, { leaderboard }: { leaderboard?: unknown }): void {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  for (const { user_id, score } of Array.isArray(leaderboard) ? (leaderboard as Score[]) : []) {
    const user = typeof user_id === 'number' ? userStore.getUser(user_id) : undefined;
    if (user && typeof score === 'number' && score > (record.topScore ?? 0)) record.updateTopScorer(user, score);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DictionaryStore: DictionaryStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [DictionaryStoreEvent.FetchedDefinition]: [word: DictionaryWordModel];
  }
}
