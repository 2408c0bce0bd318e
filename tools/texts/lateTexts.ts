import { posix } from 'node:path';
import type { FoundImports } from './findImports.ts';
import type { FoundKeys } from './findKeys.ts';

type Paths = ReadonlySet<string>;

const union = (...sets: Paths[]): Paths => new Set(sets.flatMap(set => [...set]));
const common = ([first, ...others]: Paths[]): Paths =>
  new Set([...(first ?? [])].filter(path => others.every(other => other.has(path))));

const endings = ['.ts', '.tsx', '/index.ts', '/index.tsx', '.web.ts', '.web.tsx'];

/**
 * Texts that code may ask for before their table is there: players would read the key. `tables` names the file that
 * registers each key.
 */
export function lateTexts(
  files: ReadonlyMap<string, FoundImports & Pick<FoundKeys, 'asked'>>,
  tables: ReadonlyMap<string, string>,
): string[] {
  const namedIn = (path: string, kind: keyof FoundImports): string[] =>
    [...(files.get(path)?.[kind] ?? [])].flatMap(name => {
      const place = name.startsWith('@/') ? `src/${name.slice(2)}` : posix.join(posix.dirname(path), name);
      return endings.map(ending => place + ending).filter(file => files.has(file));
    });

  const allTables: Paths = new Set(tables.values());
  const tablesWith = (...paths: string[]): Paths => {
    const run = new Set(paths);
    for (const path of run) for (const next of namedIn(path, 'atOnce')) run.add(next);
    return common([run, allTables]);
  };
  /** Before anything is drawn. */
  const atFirst = tablesWith('src/core/text/loc.ts', 'src/app/App.tsx', 'src/app/firstFeatures.ts');
  /** Before the player can open anything. */
  const atLaunch = tablesWith(...namedIn('src/app/laterFeatures.ts', 'fetched'));

  /** A file runs only after one of its callers. */
  const callers = new Map<string, { readonly path: string; readonly more: Paths }[]>();
  for (const path of files.keys()) {
    const add = (kind: keyof FoundImports, more: Paths = new Set()) => {
      for (const next of namedIn(path, kind)) callers.set(next, [...(callers.get(next) ?? []), { path, more }]);
    };
    add('atOnce');
    add('used');
    add('fetched', atLaunch);
  }

  /** The tables that are there when a file runs: its own, and those that all its callers have. At first it says too many. */
  const there = new Map<string, Paths>();
  const own = new Map([...files.keys()].map(path => [path, tablesWith(path)]));
  for (const [path, tables] of own) there.set(path, callers.has(path) ? allTables : tables);
  for (let isSettled = false; !isSettled;) {
    isSettled = true;
    for (const [path, known] of callers) {
      const before = known.map(caller => union(there.get(caller.path)!, caller.more));
      const next = union(common(before), own.get(path)!);
      if (next.size < there.get(path)!.size) isSettled = false;
      there.set(path, next);
    }
  }

  return [...files].flatMap(([path, { asked }]) =>
    asked.flatMap(({ key, place, hasDefault }) => {
      const owners = [...tables].flatMap(([name, owner]) =>
        (typeof key === 'string' ? key === name : key.test(name)) ? owner : [],
      );
      if (hasDefault || !owners.length || owners.some(owner => atFirst.has(owner) || there.get(path)!.has(owner)))
        return [];
      return [`${place}: ${String(key)} may be asked for before ${[...new Set(owners)].join(' or ')} is there`];
    }),
  );
}
