import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

const kRoot = join(import.meta.dirname, '../..');
/** The shared rooms, which every test has. */
export const kRooms = 'rooms';

type FeatureNeeds = Readonly<Record<string, readonly string[]>>;

const featureOf = (path: string) => /features\/([\w-]+)/.exec(path)?.[1] ?? kRooms;
const allMatches = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, found]) => found!);

/**
 * What each feature cannot do without: the features that it imports, and those that bind what its stores have in their
 * constructors.
 */
function readFeatureNeeds(): FeatureNeeds {
  const sources = globSync('src/{core,net,ui,shell,debug,features,app/placeholders}/**/*.{ts,tsx}', { cwd: kRoot })
    .filter(path => !/\.test\./.test(path))
    .map(path => ({ feature: featureOf(path), text: readFileSync(join(kRoot, path), 'utf8') }));
  const binders = new Map(
    sources.flatMap(({ feature, text }) =>
      allMatches(text, /\bbind\(\s*(\w+Types\.\w+)/g).map(token => [token, feature] as const),
    ),
  );
  const needs: Record<string, Set<string>> = {};
  for (const { feature, text } of sources) {
    const imported = allMatches(text, /^(?:import|export) (?!type)[^;]*?'@\/features\/([\w-]+)/gm);
    const injected = allMatches(text, /\binject\(\s*(\w+Types\.\w+)/g).flatMap(token => binders.get(token) ?? []);
    const own = (needs[feature] ??= new Set());
    for (const other of [...imported, ...injected]) if (other !== feature) own.add(other);
  }
  return Object.fromEntries(Object.entries(needs).map(([feature, others]) => [feature, [...others]]));
}

/** Runs once before the tests, not in each of them. */
export default function provideFeatureNeeds(project: TestProject): void {
  const provide = () => project.provide('featureNeeds', readFeatureNeeds());
  provide();
  project.onTestsRerun(async () => provide());
}

declare module 'vitest' {
  interface ProvidedContext {
    featureNeeds: FeatureNeeds;
  }
}
