import { globSync, readFileSync } from 'node:fs';
import { expect } from 'vitest';

const kRoot = `${import.meta.dirname}/../..`;
const featureOf = (path: string) => /features\/([\w-]+)/.exec(path)?.[1];

function importedBy(feature: string): readonly string[] {
  const files = globSync(`src/features/${feature}/**/*.{ts,tsx}`, { cwd: kRoot }).filter(
    file => !/\.test\./.test(file),
  );
  return files.flatMap(file =>
    [...readFileSync(`${kRoot}/${file}`, 'utf8').matchAll(/'@\/features\/([\w-]+)/g)].map(([, name]) => name!),
  );
}

/** The feature that is tested and all that it imports; nothing for a test of the shared rooms. */
export function neededFeatures(): ReadonlySet<string> | undefined {
  const tested = featureOf(expect.getState().testPath ?? '');
  if (!tested) return undefined;
  const needed = new Set([tested]);
  for (const feature of needed) for (const other of importedBy(feature)) needed.add(other);
  return needed;
}

/** The second wave without the features that nobody needs here. */
export async function loadNeededFeatures(needed: ReadonlySet<string>): Promise<Record<string, () => void>> {
  const lines = readFileSync(`${kRoot}/src/app/laterFeatures.ts`, 'utf8').matchAll(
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
