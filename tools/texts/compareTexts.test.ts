import { parseSync } from 'vite';
import { expect, it } from 'vitest';
import { missingKeys, unusedKeys } from './compareKeys';
import { compareTexts } from './compareTexts';
import { findImports } from './findImports';
import { findKeys } from './findKeys';
import { lateTexts } from './lateTexts';

const english = { hello: 'Hello %s, welcome back to the game', tile: '%d tile', tile_plural: '%d tiles' };
const german = { hello: 'Hallo %s, willkommen zurück', tile: '%d Stein', tile_plural: '%d Steine' };

function read(path: string, code: string) {
  const { program } = parseSync(path, code);
  return { ...findKeys(path, code, program), ...findImports(program) };
}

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
  const found = [read('a.tsx', code)];
  const defined = new Set([...Object.keys(english), 'forgotten']);
  expect(missingKeys(found, defined)).toEqual([
    'a.tsx:3: no text for no_arm',
    'a.tsx:3: hello is counted but has no plural',
    'a.tsx:4: no text for no_text',
    'a.tsx:4: no text for no_*_1',
  ]);
  expect(unusedKeys(found, defined)).toEqual(['forgotten']);
});

it('finds texts that may be asked for before their table is there', () => {
  const sources = {
    'src/app/App.tsx': `import { Home } from '@/home'; Home.draw();`,
    'src/app/laterFeatures.ts': `export const all = [() => import('@/tiles')];`,
    'src/home/index.ts': `export { Row } from './Row'; export const Home = { draw: () => loc('tile') };`,
    'src/home/Row.tsx': `import './texts'; export const Row = () => loc('hello');`,
    'src/home/texts.ts': '',
    'src/tiles/index.ts': `import { use } from './use'; export function registerTiles() { use(() => import('./Page')); }`,
    'src/tiles/use.ts': `import type { Page } from './Page'; import './texts';`,
    'src/tiles/Page.tsx': `import { Row } from '@/home/Row'; export const Page = () => <Row>{loc('tile') + loc('hello')}</Row>;`,
    'src/tiles/texts.ts': '',
  };
  const files = new Map(Object.entries(sources).map(([path, code]) => [path, read(path, code)]));
  const tables = new Map([
    ['hello', 'src/home/texts.ts'],
    ['tile', 'src/tiles/texts.ts'],
  ]);
  // A page finds what the launch has brought. What it draws itself may come too late for its own texts.
  expect(lateTexts(files, tables)).toEqual([
    'src/home/index.ts:1: tile may be asked for before src/tiles/texts.ts is there',
    'src/tiles/Page.tsx:1: hello may be asked for before src/home/texts.ts is there',
  ]);
});
