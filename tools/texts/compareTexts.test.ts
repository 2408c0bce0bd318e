import { expect, it } from 'vitest';
import { missingKeys, unusedKeys } from './compareKeys';
import { compareTexts } from './compareTexts';
import { findKeys } from './findKeys';

const english = { hello: 'Hello %s, welcome back to the game', tile: '%d tile', tile_plural: '%d tiles' };
const german = { hello: 'Hallo %s, willkommen zurück', tile: '%d Stein', tile_plural: '%d Steine' };

it('accepts languages that agree and names every way in which they do not', () => {
  const others = { es: german, fr: german, it: german };
  expect(compareTexts([{ path: 'a', tables: { en: english, de: german, pt: german, ...others } }])).toEqual([]);

  const de = { hello: english.hello, tile: '%s Stein', extra: 'Mehr' };
  const pt = { ...german, hello: '%2$s' };
  const folders = [
    { path: 'a', tables: { en: { ...english, lone_plural: '' }, de, ...others } },
    { path: 'b', tables: { en: { tile: '%d tile' }, de: { tile: '%d Stein' }, pt, ...others } },
  ];
  const problems = compareTexts(folders);
  for (const problem of [
    'a/en.ts: lone_plural has no singular',
    'a/de.ts: extra is not in English',
    'a/de.ts: tile_plural is missing',
    'a/de.ts: hello is still English',
    'a/de.ts: tile has the placeholders "%1$s", in English "%1$d"',
    'a/pt.ts is missing',
    'b/en.ts: tile is defined in a too',
  ])
    expect(problems).toContain(problem);
});

it('finds the keys that code asks for', () => {
  const code = `
    // loc('in_a_comment')
    const Title = () => <Text title={loc(isNew ? 'hello' : 'no_arm')}>Don't {loc('hello', { count: 2 })}</Text>;
    const other = loc('no_text') + loc('no_text_yet', { defaultValue: '' }) + loc(\`tile\${suffix}\`) + loc(\`no_\${x}_1\`);
  `;
  const found = [findKeys('a.tsx', code)];
  const defined = new Set([...Object.keys(english), 'forgotten']);
  expect(missingKeys(found, defined)).toEqual([
    'a.tsx:3: no text for no_arm',
    'a.tsx:3: hello is counted but has no plural',
    'a.tsx:4: no text for no_text',
    'a.tsx:4: no text for no_*_1',
  ]);
  expect(unusedKeys(found, defined)).toEqual(['forgotten']);
});
