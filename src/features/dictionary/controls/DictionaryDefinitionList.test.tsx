// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { RequestFailure } from '@/net/request/RequestFailure';
import { DictionaryStore } from '../stores/DictionaryStore';
import { DictionaryDefinitionList } from './DictionaryDefinitionList';

/** What the server does with each word: it answers when the test says so. */
const answers = new Map<string, PromiseWithResolvers<object>>();
/**
 * Leaves the request open and keeps its resolvers under the word. A second request for the same
 * word replaces them, so answer and refuse reach the latest one.
 */
const fetchMinimalDefinition = ({ word }: { word: string }) => {
  const answer = Promise.withResolvers<object>();
  answers.set(word, answer);
  return answer.promise;
};
/**
 * Gives no similar words, so that the popularity card has nothing to add to the screen.
 */
const fetchSimilarWordRaritiesWithWord = vi.fn().mockResolvedValue({});
const logging = { info: () => {}, warn: () => {}, error: () => {} };
const attachedGame = { language: LocaleCode.EN };

// Each test gets a new DictionaryStore, so no word found or refused in one is known in the next.
// The answers map is shared and keeps its entries.
beforeEach(() => {
  const service = { fetchMinimalDefinition, fetchSimilarWordRaritiesWithWord };
  const bus = { emit: () => {} };
  DependencyContainer.override(DomainStoreTypes.WOTD, { word: '' } as never)
    .override(DomainStoreTypes.User, { getUser: () => undefined } as never)
    .override(ServiceTypes.EventEmitter, bus as never)
    .override(ScreenStoreTypes.Gameboard, { attachedGame } as never)
    .override(DomainStoreTypes.Dictionary, new DictionaryStore(service as never, bus as never, logging as never));
});

const list = (word: string) => (
  <DictionaryDefinitionList word={word} shouldShowWordsPlayedButton={false} onWordsPlayedPress={() => {}} />
);
const noun = (definition: string) => ({ definitions: { noun: [definition] } });
/**
 * Wrapped in act, so that the store's follow-up work and the rendering are done before the next
 * expectation. The word must have been requested already.
 */
const answer = (word: string, entry: object) => act(async () => answers.get(word)!.resolve(entry));
/**
 * The status alone tells the cases apart: text and data are empty.
 */
const refuse = (word: string, status: number) =>
  act(async () => answers.get(word)!.reject(new RequestFailure('', '', { status, headers: {}, data: {} })));

// HONEY is asked for first but answered last, after LEMON is on the screen.
it('shows the word asked for last, however late the others come', async () => {
  const { rerender } = render(list('HONEY'));
  rerender(list('LEMON'));
  await answer('LEMON', noun('A sour fruit.'));
  await answer('HONEY', noun('Bees make it.'));
  expect(screen.queryByText('1. A sour fruit.')).not.toBeNull();
  expect(screen.queryByText('1. Bees make it.')).toBeNull();
});

// Takes three words through one mounted list: a 404 means no word, an answer without definitions a
// valid word, and a 503 a failure that offers another try.
it('tells apart what is no word, what nobody has explained and what could not be looked up', async () => {
  const { rerender } = render(list('XQZ'));
  await refuse('XQZ', 404);
  expect(screen.queryByText('XQZ isn’t a valid word.')).not.toBeNull();
  rerender(list('AA'));
  await answer('AA', { definitions: {} });
  expect(screen.queryByText('AA is a valid word, but it has no definition.')).not.toBeNull();
  rerender(list('ROSE'));
  await refuse('ROSE', 503);
  // ROSE still has its refused request in the map. Without clearing, the wait below would end at
  // once and the answer would go to a promise already settled.
  answers.clear();
  fireEvent.click(screen.getByText('Try again'));
  await vi.waitFor(() => expect(answers.has('ROSE')).toBe(true));
  await answer('ROSE', noun('A flower.'));
  expect(screen.queryByText('1. A flower.')).not.toBeNull();
});
