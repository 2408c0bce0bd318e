/*
 * Uses the start page of the debug menu to check what the whole app rests on: kept settings,
 * languages, errors that stay contained, the start of the stores, and devices that don't mix. The
 * flows open that page through openStartPage, and pick a letter there as a setting that is easy to
 * read back.
 */
import { ok } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import type { Device } from './Device.ts';
import { flow } from './flow.ts';

async function openStartPage(device: Device): Promise<void> {
  await openDebugSection(device, 'Start Page');
  await device.press('Stores, texts and a part that breaks');
}

flow('A setting survives a restart', async ({ play }) => {
  const device = await play();
  await openStartPage(device);
  await device.press('Q');
  // The choice has to show as made before the restart, or the app could be restarted before it has
  // taken the press.
  await device.app.getByRole('radio', { name: 'Q', checked: true }).waitFor();
  await device.restart();
  // The restart leaves the page, so it is opened again to read the choice.
  await openStartPage(device);
  await device.app.getByRole('radio', { name: 'Q', checked: true }).waitFor();
  await device.picture('kept');
});

flow('The app speaks the language of its device', async ({ play }) => {
  const device = await play('Small');
  await openStartPage(device);
  await device.sees('The app speaks your language');
  await device.set('Language', 'Deutsch');
  await device.sees('Die App spricht deine Sprache');
  await device.picture('german');
  await device.set('Language', '日本語');
  // Japanese brings the English text. As the app spoke German just before, this can't be a text
  // that was left standing.
  await device.sees('The app speaks your language');
});

flow('An error stays in its part of the page', async ({ play }) => {
  const device = await play();
  await openStartPage(device);
  await device.press('Break it');
  await device.app.getByRole('progressbar').waitFor();
  await device.seesNo('Break it');
  // The rest of the page must still answer: another letter can be chosen while the broken part
  // shows its progress bar.
  await device.press('K');
  await device.app.getByRole('radio', { name: 'K', checked: true }).waitFor();
  await device.picture('contained');
});

flow('Every store starts', async ({ play }) => {
  const device = await play('Tablet');
  await openStartPage(device);
  await device.sees(/all ready after \d+ ms/);
  // The names come in the order of the page, so a smaller index means that a store is listed
  // earlier.
  const order = await device.app.getByText(/(Store|Service)$/).allTextContents();
  ok(order.indexOf('LocalStorageService') < order.indexOf('StartPageStore'), `in the order ${order.join()}`);
  await device.seesNo('…');
  await device.picture('stores');
});

flow('Two devices share nothing but the server', async ({ play, playSecond }) => {
  const first = await play();
  await openStartPage(first);
  await first.press('Z');
  const second = await playSecond('Greta');
  await openStartPage(second);
  await second.set('Language', 'Français');
  await second.sees('L’appli parle ta langue');
  // No letter was pressed on this device, and L is chosen: the Z of the first one hasn't come
  // over.
  await second.app.getByRole('radio', { name: 'L', checked: true }).waitFor();
  // The other direction: French on the second device leaves the first one in English, with its Z.
  await first.sees('The app speaks your language');
  await first.app.getByRole('radio', { name: 'Z', checked: true }).waitFor();
  await first.page.screenshot({ path: 'dist/flows/two-devices.png' });
});
