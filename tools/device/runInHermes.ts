import { spawnSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { compile } from './compile.ts';
import type { Plan } from './phone/engine.ts';
import type { Recording } from './phone/replay.ts';

/** Runs a bundle's bytecode in the engine's command line, with recorded answers. Tells whether all went well. */
export async function runInHermes(
  engine: string,
  bytecode: string,
  hostPlan: Plan,
  hostRecording: Recording,
): Promise<boolean> {
  const parts = [
    // The app is given timers of its own.
    'globalThis.hostTurn = setTimeout;',
    `Object.assign(globalThis, ${JSON.stringify({ hostPlan, hostRecording })});`,
    await compile('phone/linuxIntl.ts'),
    await compile('phone/replay.ts'),
    await compile('phone/index.ts'),
    `hermescli.loadHBC(hermescli.loadFile(${JSON.stringify(resolve(bytecode))}));`,
    'beginTour();',
  ];
  const folder = mkdtempSync(join(tmpdir(), 'hermes-'));
  const file = join(folder, 'all.js');
  writeFileSync(file, parts.join('\n'));
  const { status, error } = spawnSync(engine, ['-w', '-Xhermes-internal-test-methods', file], { stdio: 'inherit' });
  rmSync(folder, { recursive: true });
  if (error) throw error;
  return status === 0;
}
