import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { inject } from 'vitest';
import { kRooms } from './featureNeeds';

const kRoot = join(import.meta.dirname, '../..');
const featureOf = (path: string) => /features\/([\w-]+)/.exec(path)?.[1];

/** These features, those that they and the shared rooms import, and those whose stores theirs are built with. */
export function withNeeds(features: Iterable<string>): ReadonlySet<string> {
  const needs = inject('featureNeeds');
  const found = new Set([kRooms, ...features]);
  for (const feature of found) {
    if (!needs[feature]) throw new Error(`No feature is called ${feature}`);
    for (const other of needs[feature]) found.add(other);
  }
  return found;
}

type Register = () => void;

/** The second wave without the features that nobody needs here. */
export function neededLaterFeatures(needed: ReadonlySet<string>): (() => Promise<Register>)[] {
  const lines = readFileSync(join(kRoot, 'src/app/laterFeatures.ts'), 'utf8').matchAll(
    /(\w+): \(\) => import\('@\/([^']+)'\)/g,
  );
  return [...lines].flatMap(([, name, path]) => {
    const feature = featureOf(path!);
    if (feature && !needed.has(feature)) return [];
    const load = () => import(/* @vite-ignore */ `/src/${path}`) as Promise<Record<string, Register>>;
    return async () => (await load())[name!]!;
  });
}
