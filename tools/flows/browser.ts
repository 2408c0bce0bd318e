import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type Browser, type BrowserContext, type LaunchOptions } from 'playwright-core';

/** The first has no windows, and starts the app with a quarter less work. */
const names = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

/** The installed Chromium: the setting `CHROMIUM`, else the first one on the `PATH`. */
function findChromium(): string {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = names.flatMap(name => folders.map(folder => join(folder, name))).find(existsSync);
  const path = process.env.CHROMIUM || found;
  if (!path) throw new Error('No Chromium on the PATH: install one, or name it in the setting CHROMIUM.');
  return path;
}

/** Chromium refuses its sandbox to the superuser, who runs everything in most containers. */
const options = (): LaunchOptions => ({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });

export const launchBrowser = (): Promise<Browser> => chromium.launch(options());

/** One that keeps what it has loaded, in a folder of its own. */
export const launchLastingBrowser = (folder: string, args: string[]): Promise<BrowserContext> =>
  chromium.launchPersistentContext(folder, { ...options(), args, viewport: { width: 390, height: 844 } });
