import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { RequestFailure } from '@/net/request/RequestFailure';
import { DictionaryStore } from './DictionaryStore';

const fetchMinimalDefinition = vi.fn();
const fetchSimilarWordRaritiesWithWord = vi.fn();
const emit = vi.fn();
const logging = { info: () => {}, warn: () => {}, error: () => {} };
DependencyContainer.override(DomainStoreTypes.User, { getUser: () => undefined } as never);

const { DE, EN } = LocaleCode;
let store: DictionaryStore;
beforeEach(() => {
  vi.resetAllMocks();
  const service = { fetchMinimalDefinition, fetchSimilarWordRaritiesWithWord };
  store = new DictionaryStore(service as never, { emit } as never, logging as never);
});

const refusal = (status: number) => new RequestFailure('refused', 'dictionary', { status, headers: {}, data: {} });

it('has the meaning for all who ask, also while it is on its way, and asks once', async () => {
  let answer = (_entry: object) => {};
  fetchMinimalDefinition.mockReturnValue(new Promise(resolve => (answer = resolve)));
  const meanings = ['rose', 'ROSE'].map(async word => {
    await store.fetchDefinition(word, EN);
    return store.words.get('ROSE')?.firstDefinition;
  });
  answer({ word: 'rose', definitions: { noun: ['A flower.'] } });
  expect(await Promise.all([...meanings, store.fetchDefinition('Rose', EN)])).toMatchObject([
    'A flower.',
    'A flower.',
    undefined,
  ]);
  expect(fetchMinimalDefinition).toHaveBeenCalledOnce();
  expect(emit).toHaveBeenCalledExactlyOnceWith('DictionaryStoreEvent.FetchedDefinition', store.words.get('ROSE'));
});

it('calls only that no word which the server calls none, and asks again after any other failure', async () => {
  fetchMinimalDefinition.mockRejectedValueOnce(refusal(404)).mockRejectedValueOnce(refusal(503));
  await store.fetchDefinition('xqz', EN);
  await store.fetchDefinition('rose', EN);
  expect([store.isInvalid('XQZ', EN), store.isInvalid('ROSE', EN)]).toEqual([true, false]);
  fetchMinimalDefinition.mockResolvedValue({ definitions: {} });
  await store.fetchDefinition('rose', EN);
  expect(store.words.get('ROSE')).toMatchObject({ word: 'ROSE', firstDefinition: null });
});

it('keeps words apart that two languages spell alike', async () => {
  fetchMinimalDefinition.mockImplementation(async ({ locale }) => ({ definitions: { noun: [`${locale} gift`] } }));
  const look = async (language: LocaleCode) => {
    await store.fetchDefinition('gift', language);
    return store.words.get('GIFT')?.firstDefinition;
  };
  expect([await look(EN), await look(DE), await look(DE), await look(EN)]).toEqual([
    'en gift',
    'de gift',
    'de gift',
    'en gift',
  ]);
});

it('asks for words to compare with once a word', async () => {
  fetchSimilarWordRaritiesWithWord.mockResolvedValue({ words: [{ word: 'STONE', rarity: 40 }, null] });
  await Promise.all([store.fetchSimilarWords('ROSE'), store.fetchSimilarWords('rose')]);
  await store.fetchSimilarWords('Rose');
  expect(store.getSimilarWords('rose')).toMatchObject([{ word: 'STONE', rarity: 40 }]);
  expect(fetchSimilarWordRaritiesWithWord).toHaveBeenCalledOnce();
});
