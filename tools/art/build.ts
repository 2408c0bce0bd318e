/** Draws the app's pictures, or with `--check` tells which are missing. README.md beside this file says how to add one. */
import { existsSync, mkdirSync, readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { readCatalogue } from './catalogue.ts';
import type { Look } from './look.ts';
import { drawingOf, encode, hashOf } from './render.ts';
import { isCurrent, tables, writeTable } from './table.ts';

const appPictures = new URL('../../src/assets/img/', import.meta.url);
/** Players' photographs and frames, stickers, tile styles and events' pictures come from the game server, which is the simulator's part. */
const serverPictures = new URL('../../simulator/server/pictures/', import.meta.url);
const indexFile = new URL('index.json', import.meta.url);

const ofServer: readonly Look['family'][] = [
  'bot',
  'clubShield',
  'event',
  'frame',
  'paint',
  'player',
  'sticker',
  'tileStyle',
];
const isOfServer = ({ family }: Look) => ofServer.includes(family);
const fileOf = (look: Look) => new URL(`${look.name}.webp`, isOfServer(look) ? serverPictures : appPictures);

/** The drawing that each file was made from. Art from another hand stays until its entry changes. */
const readIndex = (): Record<string, string> =>
  existsSync(indexFile) ? JSON.parse(readFileSync(indexFile, 'utf8')) : {};

interface Job {
  look: Look;
  drawing: string;
  hash: string;
}

function jobOf(look: Look): Job {
  const drawing = drawingOf(look);
  return { look, drawing, hash: hashOf(drawing, look.density) };
}

function stale(looks: Look[]): Job[] {
  const index = readIndex();
  return looks.map(jobOf).filter(({ look, hash }) => index[look.name] !== hash || !existsSync(fileOf(look)));
}

const staleTables = (looks: Look[]) =>
  [...tables(looks.filter(look => !isOfServer(look)))].filter(([file, text]) => !isCurrent(file, text));

function check(looks: Look[]): void {
  const files = new Set(looks.map(look => fileOf(look).href));
  const strangers = [appPictures, serverPictures]
    .flatMap(folder => readdirSync(folder).map(file => new URL(file, folder).href))
    .filter(file => !files.has(file));
  const problems = [
    ...stale(looks).map(({ look }) => `${look.name}: ${existsSync(fileOf(look)) ? 'out of date' : 'missing'}`),
    ...strangers.map(file => `${file.split('/').at(-1)}: in no manifest`),
    ...staleTables(looks).map(([file]) => `src/assets/${file}: out of date`),
  ];
  for (const problem of problems) console.error(problem);
  if (problems.length > 0) process.exitCode = 1;
}

/** Notes what was drawn. The index is read again for it: somebody else may have drawn pictures in the meantime. */
function note(jobs: Job[], known: Set<string>): void {
  const index = { ...readIndex(), ...Object.fromEntries(jobs.map(({ look, hash }) => [look.name, hash])) };
  const entries = Object.entries(index)
    .filter(([name]) => known.has(name))
    .toSorted(([a], [b]) => (a < b ? -1 : 1));
  writeFileSync(indexFile, `${JSON.stringify(Object.fromEntries(entries), null, 2)}\n`);
}

async function build(looks: Look[], names: string[]): Promise<void> {
  const known = new Set(looks.map(({ name }) => name));
  const unknown = names.filter(name => !known.has(name));
  if (unknown.length > 0) throw new Error(`In no manifest: ${unknown.join(', ')}`);
  const jobs = names.length > 0 ? looks.filter(({ name }) => names.includes(name)).map(jobOf) : stale(looks);

  for (const folder of [appPictures, serverPictures]) mkdirSync(folder, { recursive: true });
  for (const { look, drawing } of jobs) writeFileSync(fileOf(look), await encode(drawing, look.density));
  note(jobs, known);
  for (const [file, text] of staleTables(looks)) writeTable(file, text);
  console.log(`${jobs.length} of ${looks.length} pictures drawn`);
}

const options = process.argv.slice(2);
const looks = readCatalogue();
if (options.includes('--check')) check(looks);
else await build(looks, options);
