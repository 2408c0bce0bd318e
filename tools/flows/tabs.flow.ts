/*
 * Walks through the tab bar by press, by swipe and by the back action, and compares the bar's
 * titles across editions. After a move, the flows wait for a heading before they go on, because
 * the titles and the mouse act on whatever is on screen at that moment.
 */
import { deepEqual } from 'node:assert/strict';
import type { Device } from './Device.ts';
import { flow, type Model } from './flow.ts';
import { heading, openTab } from './tabs.ts';

const tabs = (device: Device) => device.app.getByRole('tab');
const titles = (device: Device) => tabs(device).evaluateAll(all => all.map(tab => tab.getAttribute('aria-label')));

/** Draws a finger across the middle of the screen, from one share of its width to the next. */
async function swipe(device: Device, ...[start, ...stops]: number[]): Promise<void> {
  // The mouse takes coordinates of the whole page, so shares are measured on the device's own
  // frame: in one 400 wide, 0.8 to 0.3 runs from 320 to 120 beyond its left edge.
  const { x, y, width, height } = (await device.page.locator(`iframe[title="${device.name}"]`).boundingBox())!;
  const { mouse } = device.page;
  const moveTo = (share: number, steps?: number) => mouse.move(x + width * share, y + height / 2, { steps });
  await moveTo(start!);
  await mouse.down();
  // Eight steps a stop give the app a run of moves, as from a real finger, instead of one jump.
  for (const stop of stops) await moveTo(stop, 8);
  await mouse.up();
}

for (const model of ['Small', 'Large'] satisfies Model[]) {
  flow(`Tabs lead through home on a ${model.toLowerCase()} phone`, async ({ play }) => {
    const device = await play(model);
    await device.picture('games');
    // The titles are read once, before the first tab opens, so the loop keeps to that list
    // whatever the bar does meanwhile.
    for (const name of await titles(device)) {
      if (name === 'Games') continue;
      await openTab(device, name!);
      // It introduces itself.
      if (name === 'Leaderboard') await device.press('Show me');
      // It says what she has won meanwhile.
      if (name === 'Clubs') await device.press('Nice!');
      await heading(device, name === 'Clubs' ? 'The Ink Club' : name!);
      await device.picture(name!.toLowerCase());
    }
    await openTab(device, 'Games');
    await swipe(device, 0.8, 0.3);
    await heading(device, 'Store');
    // A finger that comes back has changed its mind.
    await swipe(device, 0.8, 0.3, 0.8);
    // This swipe also tests the one before it: it leads to Events only if the finger that came
    // back left the Store in place.
    await swipe(device, 0.8, 0.3);
    await heading(device, 'Events');
    await device.back();
    await heading(device, 'Your turn');

    await device.press('Maya: Level 24');
    await device.sees('Longest streaks');
    await device.picture('profile');
    await device.back();
    await heading(device, 'Your turn');
  });
}

flow('Every edition has its own tabs', async ({ play }) => {
  const device = await play();
  const editions = {
    Lagoon: ['Spiele', 'Freunde', 'Shop', 'Inventar', 'Events'],
    Orchid: ['Spiele', 'Bestenliste', 'Freunde', 'Shop', 'Events'],
    Iris: ['Spiele', 'Shop', 'Events', 'Bestenliste', 'Clubs'],
  };
  await device.set('Language', 'Deutsch');
  for (const [edition, expected] of Object.entries(editions)) {
    await device.set('Edition', edition);
    // Titles are read at once, without a retry, so the screen has to be there in the new edition
    // first.
    await heading(device, 'Du bist dran');
    // Order counts here: the same tabs in another sequence fail.
    deepEqual(await titles(device), expected);
    await device.picture(edition);
  }
});
