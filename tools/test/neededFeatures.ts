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

/** The second wave without the features that nobody needs here. */
export async function loadLaterFeatures(needed: ReadonlySet<string>): Promise<Record<string, () => void>> {
  const lines = readFileSync(join(kRoot, 'src/app/laterFeatures.ts'), 'utf8').matchAll(
    /export \{ ([\w, ]+) \} from '([^']+)'/g,
  );
  const found: Record<string, () => void> = {};
  for (const [, names, path] of lines) {
    const feature = featureOf(path!);
    if (feature && !needed.has(feature)) continue;
    const file = path!.startsWith('@/') ? `/src/${path!.slice(2)}` : `/src/app/${path!.slice(2)}`;
    const module = (await import(/* @vite-ignore */ file)) as Record<string, () => void>;
    for (const name of names!.split(', ')) found[name] = module[name]!;
  }
  return found;
}
