import { expect, it } from 'vitest';
import '../texts/dictionaryTexts';
import { DictionaryWordModel } from './DictionaryWordModel';

const read = (entry: object) => {
  const model = new DictionaryWordModel();
  model.update('ROSE', entry);
  return model;
};

it('takes what it declares, each of its own type, whatever the server sends', () => {
  const hostile = JSON.parse(`{
    "word": "Rose", "rarity": 12, "example": 7, "leaderboard": [], "firstDefinition": "mine",
    "__proto__": { "fullDefinitions": "mine" }, "definitions": { "noun": ["A flower.", 5], "verb": "none" }
  }`) as object;
  const model = read(hostile);
  expect(model).toMatchObject({ word: 'Rose', rarity: 12, example: '', firstDefinition: 'A flower.' });
  expect(model.fullDefinitions).toBe('Noun\n\n1. A flower.');
  expect(model).not.toHaveProperty('leaderboard');
});

it('numbers the definitions of each kind, without gaps', () => {
  const model = read({ definitions: { noun: [], verb: ['To rise.', '', 'To get up.'], adjective: ['', 'Pink.'] } });
  expect(model.fullDefinitions).toBe('Verb\n\n1. To rise.\n\n2. To get up.\n\nAdjective\n\n1. Pink.');
  expect([read({}).firstDefinition, read({}).fullDefinitions]).toEqual([null, '']);
});

it.each([
  [{}, 'rose'],
  [{ word: null }, 'rose'],
  [{ entry_rich: 'Rose', pronunciation_ipa: 'roʊz' }, 'rose [ roʊz ]'],
])('writes how it sounds: %j', (entry, expected) => expect(read(entry).pronunciation).toBe(expected));
