/** Runs the app's release bundles as phones get them: signs in and follows a link to every screen. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { linksTo } from './links.ts';
import { outputOf, type Platform } from './outputs.ts';
import { keysOf, type DeviceAnswer, type DeviceRequest, type Plan } from './phone/engine.ts';
import { runInHermes } from './runInHermes.ts';
import { runInNode } from './runInNode.ts';
import { openSimulator } from './simulator.ts';

const { HERMES } = process.env;
const platforms: readonly Platform[] = ['android', 'ios'];

/** In a process of its own: the bundler keeps one busy for minutes. */
async function bundle(platform: Platform): Promise<void> {
  const builder = spawn(process.execPath, [join(import.meta.dirname, 'bundle.ts'), platform], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  const [code] = (await once(builder, 'exit')) as [number | null];
  if (code !== 0) throw new Error(`There is no bundle for ${platform}`);
}

async function check(platform: Platform): Promise<boolean> {
  const { script, bytecode } = outputOf(platform);
  const recording: Record<string, DeviceAnswer[]> = {};
  const answer = async (request: DeviceRequest) => {
    const told = await simulator.answer(request);
    for (const key of keysOf(request)) (recording[key] ??= []).push(told);
    return told;
  };
  const plan: Plan = { platform, links: linksTo(simulator.screens), appMethods: simulator.appMethods };
  console.log(`\n${platform}`);
  const errors = await runInNode(script, plan, answer);
  console.log(errors.length ? `✗ ${platform}: ${errors.length} errors` : `✓ ${platform}`);
  if (errors.length > 0 || !HERMES) return errors.length === 0;
  console.log(`\n${platform}, in the engine`);
  const isWhole = await runInHermes(HERMES, bytecode, plan, recording);
  console.log(`${isWhole ? '✓' : '✗'} ${platform}, in the engine`);
  return isWhole;
}

const [simulator] = await Promise.all([openSimulator(join(import.meta.dirname, '../..')), ...platforms.map(bundle)]);
let isWhole = true;
for (const platform of platforms) if (!(await check(platform))) isWhole = false;
process.exit(isWhole ? 0 : 1);
