import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { compile } from './compile.ts';
import type { Host, Plan } from './phone/engine.ts';

/** Runs a bundle without anything that phones lack. Answers what went wrong. */
export async function runInNode(
  bundle: string,
  hostPlan: Plan,
  hostAnswer: Host['hostAnswer'],
): Promise<readonly string[]> {
  const ended = Promise.withResolvers<readonly string[]>();
  const print = (line: string) => console.log(line);
  const host: Host = { print, hostTurn: setImmediate, hostAnswer, hostPlan, hostDone: ended.resolve };
  const context = vm.createContext({ ...host, TextDecoder, TextEncoder, atob, btoa });
  const run = (filename: string, code: string) => vm.runInContext(code, context, { filename });
  run('engine.js', 'globalThis.HermesInternal = { hasPromise: () => true }');
  run('likeHermes.js', await compile('likeHermes.ts'));
  run('phone.js', await compile('phone/index.ts'));
  run(bundle, readFileSync(bundle, 'utf8'));
  run('tour.js', 'beginTour()');
  return ended.promise;
}
