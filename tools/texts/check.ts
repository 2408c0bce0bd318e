import { globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { parseSync } from 'vite';
import { textLanguages } from '../../src/core/text/LocaleCode.ts';
import { missingKeys, unusedKeys } from './compareKeys.ts';
import { compareTexts, type TextFolder } from './compareTexts.ts';
import { findImports } from './findImports.ts';
import { findKeys } from './findKeys.ts';
import { lateTexts } from './lateTexts.ts';

/** Compares the texts of all languages with one another and with the keys in the code. */
const root = join(import.meta.dirname, '../..');

async function readFolder(path: string): Promise<TextFolder> {
  const tables: Record<string, Readonly<Record<string, string>>> = {};
  for (const file of globSync(`${path}/{${textLanguages.join(',')}}.ts`, { cwd: root }))
    tables[file.slice(-5, -3)] = ((await import(join(root, file))) as { default: Record<string, string> }).default;
  return { path, tables };
}

const paths = new Set(globSync('src/**/texts/*.ts', { cwd: root }).map(dirname));
const folders = await Promise.all([...paths].sort().map(readFolder));
const defined = new Set(folders.flatMap(({ tables }) => Object.keys(tables.en ?? {})));

const files = new Map(
  globSync('src/**/*.{ts,tsx}', { cwd: root })
    .filter(path => !/\.test\.tsx?$/.test(path))
    .map(path => {
      const code = readFileSync(join(root, path), 'utf8');
      const { program } = parseSync(path, code);
      return [path, { ...findKeys(path, code, program), ...findImports(program) }];
    }),
);
const found = [...files].flatMap(([path, file]) => (paths.has(dirname(path)) ? [] : file));

/** The file that registers each key: it fetches the folder's other languages. */
const registrars = new Map<string, string>();
for (const [path, { fetched }] of files) {
  const table = [...fetched].find(name => name.endsWith('/de'));
  const folder = folders.find(({ path: own }) => table && own === join(dirname(path), dirname(table)));
  for (const key of Object.keys(folder?.tables.en ?? {})) registrars.set(key, path);
}

const unused = unusedKeys(found, defined);
if (unused.length) console.warn(`Keys that no code names: ${unused.join(', ')}`);

const problems = [...compareTexts(folders), ...missingKeys(found, defined), ...lateTexts(files, registrars)];
for (const problem of problems) console.error(problem);
console.log(`${defined.size} texts in ${folders.length} folders, ${problems.length} problems`);
process.exitCode = problems.length ? 1 : 0;
