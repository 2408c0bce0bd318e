/*
 * Looks at how overlays move and how they are left. The gallery flows measure opacity and position
 * in the browser, because an element can be in the document long before it can be seen; the last
 * flow opens overlays within the app, where the back button has to close them.
 */
import { deepEqual, equal, ok } from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { openDebugSection } from './debugMenu.ts';
import { eventually } from './Device.ts';
import { flow, type Stage } from './flow.ts';
import { openGallery } from './openGallery.ts';

async function openOverlay(stage: Stage, name: string) {
  const page = await openGallery(stage, 'overlays');
  await page.getByText(name, { exact: true }).click();
  return page;
}

/** How much of something shows, with all that it stands in: now, or in the frame in which all of `other` shows. */
const opacity = async (part: Locator, other = part) =>
  part.evaluate(
    async (element, awaited) => {
      // Opacity is not inherited but multiplies: a part at 0.5 inside a parent at 0.5 shows at
      // 0.25. So the product is taken up to the root, where null ends it with 1.
      const shown = (lowest: Element | null): number =>
        lowest ? +getComputedStyle(lowest).opacity * shown(lowest.parentElement) : 1;
      // Waits and measures inside the page, frame by frame. Two calls from outside would let time
      // pass between them, and the button could catch up with the title. When only one part is
      // given, both are the same element and nothing is waited for.
      while (awaited !== element && shown(awaited) < 1) await new Promise(requestAnimationFrame);
      return shown(element);
    },
    await other.elementHandle(),
  );

flow('An overlay comes in part by part', async stage => {
  const page = await openOverlay(stage, 'won');
  const title = page.getByText('Look what was inside!');
  const button = page.getByText('Collect', { exact: true });
  await title.waitFor();
  ok((await opacity(button, title)) < 1, 'The title is there before the button');
  await eventually(() => opacity(button), 1);
  await eventually(() => opacity(page.getByTestId('app_dialog_close_x_button')), 1);
  await button.click();
  await title.waitFor({ state: 'detached' });
});

flow('An overlay of three pages is leafed through', async stage => {
  const page = await openOverlay(stage, 'three pages');
  const [next, back] = [page.getByLabel('Next page'), page.getByLabel('Previous page')];
  const text = (words: string) => page.getByText(words).last();
  await eventually(() => opacity(text('Find words')), 1);
  ok(await back.isDisabled(), 'No page lies before the first');
  equal(await page.getByText('Dive in').count(), 0);
  // Kept to compare with the same title after leafing to and fro.
  const before = await text('Letters from the deep').boundingBox();

  await next.click();
  await text('It gets better').waitFor();
  // Rounded, so that a box at 0.4 still counts as 0 and the wait goes on.
  await eventually(async () => Math.round((await text('Each word wins').boundingBox())!.x) > 0, true);
  await next.click();
  await text('It gets better').waitFor({ state: 'detached' });
  ok(await next.isDisabled(), 'Nor after the last');
  // Back and forth without a pause: the second press comes while the pages may still be moving,
  // and the last page has to win.
  await back.click();
  await next.click();
  await page.getByText('Dive in').waitFor();
  // Any remainder of a movement would shift the box, so position and size have to match exactly.
  deepEqual(await text('Letters from the deep').boundingBox(), before);
  await page.getByText('Dive in').click();
  await text('Letters from the deep').waitFor({ state: 'detached' });
});

flow('An overlay stands over the app and is left by the back button', async ({ play }) => {
  const device = await play('Tablet');
  await openDebugSection(device, 'Dialogs');
  await device.press('Standard Overlay');
  await device.sees('Collect');
  await device.picture('overlay');
  await device.back();
  // Only the overlay closes. The section beneath stays open, as the next press finds its button
  // there.
  await device.seesNo('Look what was inside!');
  await device.press('Positionable Content');
  await device.picture('positionable');
});
