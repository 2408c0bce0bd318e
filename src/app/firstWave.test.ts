// @vitest-environment node
import { readFileSync } from 'node:fs';
import { build } from 'esbuild';
import { expect, it } from 'vitest';
import budget from '../../tools/bench/budget.json';

const kMain = 'src/app/main.tsx';

/** What runs at every launch before anything is drawn, without libraries. */
async function findFirstModules(): Promise<string[]> {
  // Nothing is written to disk; the test needs just the description of the output. Splitting gives
  // code behind `import()` files of its own, which keeps it apart from what the entry loads at
  // once.
  const { metafile } = await build({
    entryPoints: [kMain],
    bundle: true,
    splitting: true,
    write: false,
    metafile: true,
    format: 'esm',
    outdir: 'dist',
    packages: 'external',
    alias: { '@': './src' },
    resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts'],
    loader: { '.webp': 'empty', '.woff2': 'empty' },
    logLevel: 'silent',
  });
  const outputs = new Map(Object.entries(metafile.outputs));
  const first = new Set([...outputs].filter(([, { entryPoint }]) => entryPoint === kMain).map(([name]) => name));
  // A `Set` also visits what is added during the loop, so this follows imports of imports to the
  // end, and a file that is reached twice is visited once.
  for (const name of first) {
    // Static imports run together with their importer. Those of the kind `dynamic-import` are left
    // out, because they wait for a call.
    for (const { kind, path } of outputs.get(name)?.imports ?? []) if (kind === 'import-statement') first.add(path);
  }
  return [...first].flatMap(name => Object.keys(outputs.get(name)?.inputs ?? {}));
}

it('leaves to the second wave, and to loaders, what the first screen can do without', async () => {
  const modules = await findFirstModules();
  // Reduces a path such as `src/features/games/later.ts` to `games`; modules outside the features
  // add nothing.
  const features = new Set(modules.flatMap(path => /^src\/features\/([^/]+)/.exec(path)?.[1] ?? []));
  // Another one here has been imported by a shared room or by one of these: see "Which wave?" in ARCHITECTURE.md.
  expect([...features].toSorted()).toEqual(['editions', 'games', 'games-list', 'players', 'sign-in']);
  expect(modules.length).toBeLessThan(budget.sources);
});

/** As `ScreenStoreTypes.Popup`. */
const tokensIn = (sources: readonly string[], call: RegExp): ReadonlySet<string> =>
  new Set(sources.flatMap(source => [...source.matchAll(call)].map(([, token]) => token!)));

it('relies on no store or service that only the second wave brings', async () => {
  const sources = (await findFirstModules())
    .filter(path => /\.tsx?$/.test(path))
    .map(path => readFileSync(path, 'utf8'));
  // The test compares source text: a token counts as bound if some first module has a `.bind(`
  // with it, wherever that line stands.
  const bound = tokensIn(sources, /\.bind\(\s*(\w+Types\.\w+)/g);
  const needed = tokensIn(sources, /\b(?:DependencyContainer\.get|inject|lazyInject)\(\s*(\w+Types\.\w+)/g);
  // Guards the check below, which would pass with an empty list if the pattern no longer matched
  // how the code asks for stores.
  expect(needed.size).toBeGreaterThan(30);
  // `DependencyContainer.find` answers nothing until the store is there.
  expect([...needed].filter(token => !bound.has(token))).toEqual([]);
});
