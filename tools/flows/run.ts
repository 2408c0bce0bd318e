/** Plays through the app in a real browser. `npm run flows -- games links` plays the flows of these folders of `src/`. */
import { globSync, mkdirSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Browser, BrowserContext } from 'playwright-core';
import { aheadOfMachine, setClockAhead } from '../test/clock.ts';
import { launchBrowser } from './browser.ts';
import { kPatience } from './Device.ts';
import { flows, type Flow } from './flow.ts';
import { hasRoom } from './machineRoom.ts';
import { openStage } from './openStage.ts';
import { quietSwitches } from './quietSwitches.ts';
import { serveBuiltApp } from './serveBuiltApp.ts';

/** Room for the largest device at its full size, with the panel beside it. */
const kWindow = { width: 1600, height: 1060 };
const root = join(import.meta.dirname, '../..');
const pictures = join(root, 'dist/flows');
const wanted = process.argv.slice(2);
/** The game server runs in this process. */
const ahead = aheadOfMachine();
setClockAhead(ahead);

/** A browser that has never been here, with a game server that has only this visitor. */
async function openContext(browser: Browser, baseURL: string, world: string): Promise<BrowserContext> {
  const context = await browser.newContext({ baseURL, viewport: kWindow, reducedMotion: 'no-preference' });
  context.setDefaultTimeout(kPatience);
  await context.addInitScript(setClockAhead, ahead);
  // Playwright has each line taken apart and sent over, and no flow reads it.
  await context.addInitScript(() => {
    console.info = console.debug = () => {};
  });
  await context.addCookies([{ name: 'world', value: world, url: baseURL }]);
  for (const [service, name, value] of quietSwitches)
    await context.request.put('/simulator/switch', { data: { service, name, value } });
  return context;
}

const slug = (name: string) => name.toLowerCase().replaceAll(/[^a-z0-9]+/g, '-');

async function play({ name, run }: Flow, context: BrowserContext): Promise<void> {
  const page = await context.newPage();
  const folder = join(pictures, slug(name));
  const broken = new Promise<never>((_, reject) => page.on('pageerror', reject));
  try {
    await Promise.race([run(openStage(page, context, folder)), broken]);
  } catch (error) {
    // A page that has crashed has no picture, and what went wrong matters more.
    await page.screenshot({ path: `${folder}-failed.png` }).catch(() => {});
    throw error;
  }
}

/** Seconds that each flow took, the last time that it was played. */
const durations = new Map<string, number>();
const inSeconds = (name: string) => `${durations.get(name)!.toFixed(1)} s`;

async function runFlow(browser: Browser, url: string, flow: Flow, world = slug(flow.name)): Promise<boolean> {
  const begun = performance.now();
  const context = await openContext(browser, url, world);
  const seconds = () => {
    durations.set(flow.name, (performance.now() - begun) / 1000);
    return inSeconds(flow.name);
  };
  try {
    await play(flow, context);
    console.log(`✓ ${flow.name} (${seconds()})`);
    return true;
  } catch (error) {
    console.error(`✗ ${flow.name} (${seconds()})\n${error instanceof Error ? error.stack : String(error)}\n`);
    return false;
  } finally {
    await context.close();
  }
}

const files = globSync('*.flow.ts', { cwd: import.meta.dirname }).sort();
/** Part of a name will do where no file has the whole one. */
const filesOf = (word: string) =>
  files.includes(`${word}.flow.ts`) ? [`${word}.flow.ts`] : files.filter(file => file.includes(word));
for (const file of wanted.length ? new Set(wanted.flatMap(filesOf)) : files) await import(`./${file}`);

rmSync(pictures, { recursive: true, force: true });
mkdirSync(pictures, { recursive: true });
/** Each draws all its pages in one process, which would keep the others waiting. */
const kBrowsers = 3;
const [server, ...browsers] = await Promise.all([
  serveBuiltApp(root),
  ...Array.from({ length: kBrowsers }, () => launchBrowser()),
]);
let begun = 0;
const nextBrowser = (): Browser => browsers[begun++ % kBrowsers]!;
const url = server.resolvedUrls!.local[0]!;

// The server compiles itself for its first answer. Flows that wait for it would look like room for more.
await fetch(new URL('simulator/state', url)).then(answer => answer.text());

/** How many are played at a time at least, and at most: a page that starts keeps a processor for seconds. */
const kLeast = availableParallelism();
const kMost = 1.5 * kLeast;
/** Milliseconds between two looks at what the machine has to do. */
const kPulse = 250;

const waiting = [...flows];
const failed: Flow[] = [];
const running = new Set<Promise<unknown>>();
const playOnce = async (next: Flow) => {
  if (!(await runFlow(nextBrowser(), url, next))) failed.push(next);
};
while (waiting.length > 0) {
  if (running.size < kLeast || (running.size < kMost && hasRoom())) {
    const next = waiting.shift()!;
    const played = playOnce(next).finally(() => running.delete(played));
    running.add(played);
  }
  await sleep(kPulse);
}
await Promise.all(running);

// A busy machine fails flows that the app doesn't. What fails once more, alone and in a new world, is broken.
const broken: Flow[] = [];
for (const flow of failed) {
  if (!(await runFlow(nextBrowser(), url, flow, `${slug(flow.name)}-again`))) broken.push(flow);
}

const slowest = [...durations].toSorted(([, a], [, b]) => b - a).slice(0, 5);
console.log(`The slowest: ${slowest.map(([name]) => `${name} (${inSeconds(name)})`).join(', ')}`);

await Promise.all(browsers.map(browser => browser.close()));
await server.close();
for (const { name } of failed.filter(flow => !broken.includes(flow)))
  console.log(`Passed only the second time: ${name}`);
console.log(`${flows.length - broken.length} passed, ${broken.length} failed`);
process.exit(broken.length === 0 && flows.length > 0 ? 0 : 1);
