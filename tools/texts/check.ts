import { globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { textLanguages } from '../../src/core/text/LocaleCode.ts';
import { missingKeys, unusedKeys } from './compareKeys.ts';
import { compareTexts, type TextFolder } from './compareTexts.ts';
import { findKeys } from './findKeys.ts';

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

const found = globSync('src/**/*.{ts,tsx}', { cwd: root })
  .filter(path => !paths.has(dirname(path)) && !/\.test\.tsx?$/.test(path))
  .map(path => findKeys(path, readFileSync(join(root, path), 'utf8')));

const unused = unusedKeys(found, defined);
if (unused.length) console.warn(`Keys that no code names: ${unused.join(', ')}`);

const problems = [...compareTexts(folders), ...missingKeys(found, defined)];
for (const problem of problems) console.error(problem);
console.log(`${defined.size} texts in ${folders.length} folders, ${problems.length} problems`);
process.exitCode = problems.length ? 1 : 0;
