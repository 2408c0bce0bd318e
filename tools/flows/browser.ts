import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium, type Browser } from 'playwright-core';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The installed Chromium: the setting `CHROMIUM`, else the first one on the `PATH`. */
function findChromium(): string {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const found = names.flatMap(name => folders.map(folder => join(folder, name))).find(existsSync);
  const path = process.env.CHROMIUM || found;
  if (!path) throw new Error('No Chromium on the PATH: install one, or name it in the setting CHROMIUM.');
  return path;
}

/** Chromium refuses its sandbox to the superuser, who runs everything in most containers. */
export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0 });
