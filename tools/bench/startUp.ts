import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext } from 'playwright-core';
import { launchLastingBrowser } from '../flows/browser';
import { medians, type Bench } from './Bench';
import budget from './budget.json';
import { kFirstScreen } from './start-up/kFirstScreen';
import { pages, servePages, type Page } from './start-up/servePages';

/** Devices get their script compiled. Chromium compiles it in two visits, and only where it does not stream it. */
const kCompiledBeforehand = ['--disable-features=BackgroundResourceFetch'];

/** When the first screen was there, in milliseconds, and which files the page had asked for by then. */
async function visit(browser: BrowserContext, url: string, stay = 0) {
  const page = await browser.newPage();
  await page.goto(url);
  const visited = await page.evaluate(async mark => {
    const markedAt = () => performance.getEntriesByName(mark)[0]?.startTime;
    while (markedAt() === undefined) await new Promise(resolve => setTimeout(resolve, 20));
    const time = markedAt()!;
    const files = performance.getEntriesByType('resource').filter(({ startTime }) => startTime < time);
    return { time, paths: files.map(({ name }) => new URL(name).pathname) };
  }, kFirstScreen);
  await page.waitForTimeout(stay);
  await page.close();
  return visited;
}

async function measure() {
  const folder = await mkdtemp(join(tmpdir(), 'start-up-'));
  const { url, scripts } = await servePages(process.cwd(), join(folder, 'pages'));
  const browser = await launchLastingBrowser(join(folder, 'browser'), kCompiledBeforehand);
  const open = (page: Page, stay?: number) => visit(browser, `${url}${page}/`, stay);
  for (let time = 0; time < 3; time += 1) {
    await Promise.all(pages.map(page => open(page, 2000)));
  }
  const timeOf = (page: Page) => async () => (await open(page)).time;
  const times = await medians(20, {
    empty: timeOf('empty'),
    foundations: timeOf('foundations'),
    stores: timeOf('stores'),
    app: timeOf('app'),
  });
  /** What comes right after the first screen, such as its animations, is now and then asked for a moment before it. */
  const pathsOf = async (page: Page) => {
    const visits: string[][] = [];
    while (visits.length < 5) visits.push((await open(page)).paths);
    return visits.reduce((common, paths) => common.filter(path => paths.includes(path)));
  };
  const weigh = async (page: Page) => {
    const loaded = (await pathsOf(page)).flatMap(path => scripts.get(path) ?? []);
    return {
      modules: loaded.reduce((count, { modules }) => count + Object.keys(modules).length, 0),
      kilobytes: loaded.reduce((size, { code }) => size + code.length, 0) / 1024,
    };
  };
  const [app, empty] = [await weigh('app'), await weigh('empty')];
  await browser.close();
  await rm(folder, { recursive: true });
  return { times, modules: app.modules - empty.modules, kilobytes: app.kilobytes - empty.kilobytes };
}

let measured: ReturnType<typeof measure> | undefined;
const measureOnce = () => (measured ??= measure());

const startUp = (name: string, page: Page, aim: number): Bench => ({
  name,
  baseline: 'an empty React Native page',
  aim,
  run: async () => {
    const { times } = await measureOnce();
    return { ours: times[page], baseline: times.empty };
  },
});

/**
 * What runs before a new player sees the first screen, without React Native and the simulator, which an empty page loads
 * too. What a feature adds here belongs behind a loader or into the second wave.
 */
const limited = (name: string, unit: 'modules' | 'kilobytes'): Bench => ({
  name,
  baseline: 'the budget in budget.json',
  aim: 1.05,
  isLimit: true,
  unit,
  run: async () => ({ ours: (await measureOnce())[unit], baseline: budget[unit] }),
});

export default [
  startUp('Start-up with the foundations to an empty screen', 'foundations', 1.5),
  startUp('Start-up with every store to an empty screen', 'stores', 2),
  startUp('Start-up to the sign-in screen', 'app', 5),
  limited('Modules before the first screen', 'modules'),
  limited('Script before the first screen', 'kilobytes'),
] satisfies Bench[];
