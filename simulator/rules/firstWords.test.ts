/*
 * Tests the word lists together with the deal for a first move. Every listed first word must be
 * known, both seats must find a play in games marked as easy to begin, and common words must be in
 * each list. Expecting an empty list makes a failure name the words or seeds at fault.
 */
import { expect, it } from 'vitest';
import { findPlays } from './findPlays';
import { firstWords } from './firstWords';
import { languages } from './letters';
import { replay } from './replay';
import { wordsOf } from './words/wordsOf';

it.each(languages)('deals both players a first word (%s)', async language => {
  const words = await wordsOf(language);
  expect(firstWords[language].filter(word => !words.has(word))).toEqual([]);
  const hasWord = (random_seed: number) => {
    const game = { random_seed, is_easy_to_begin: true, created_by_user_id: 1, game_data: { game_lang: language } };
    const position = replay(game);
    return findPlays(position, 0, words).length > 0 && findPlays(position, 1, words).length > 0;
  };
  // Sixty fixed seeds from 0 to 467221, so each run deals the same racks.
  const seeds = Array.from({ length: 60 }, (_, index) => index * 7919);
  expect(seeds.filter(seed => !hasWord(seed))).toEqual([]);
});

it.each([
  ['en', 'THE ONE IS'],
  ['de', 'UND EIN IST'],
  ['es', 'QUE UNA ES'],
  ['fr', 'LES UNE EST'],
  ['it', 'CHE UNA SONO'],
  ['pt', 'QUE UMA SER'],
] as const)('knows the first words that players of “%s” think of', async (language, usual) => {
  const words = await wordsOf(language);
  expect(usual.split(' ').filter(word => !words.has(word))).toEqual([]);
});
