/*
 * Checks where tooltips appear, what closes them and whether they keep to their button, all on the
 * gallery's tooltip page. Positions come from bounding boxes in page pixels, where y grows
 * downwards. A box is measured only once its tooltip is up, as an element that isn't visible has
 * none.
 */
import { equal, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { comeToRest, eventually } from './Device.ts';
import { flow } from './flow.ts';
import { openGallery } from './openGallery.ts';

/** The page itself shows the same bubbles. */
const inDialog = (page: Page, text: string) => page.locator('[aria-modal]').getByText(text);

const middle = async (page: Page, text: string) => {
  const { x, width } = (await page.getByText(text, { exact: true }).first().boundingBox())!;
  return x + width / 2;
};

flow('An event opens a tooltip at its button, and the press passes on', async stage => {
  const page = await openGallery(stage, 'tooltips');
  const tooltip = page.getByText('Greta is waiting for you.');
  await page.getByText('emit the event').click();
  await tooltip.waitFor();
  const button = (await page.getByText('New game').first().boundingBox())!;
  const bubble = (await tooltip.boundingBox())!;
  ok(bubble.y > button.y + button.height, 'The tooltip lies below the button');
  // Up to 40 pixels off is accepted, so the bubble need not be centred exactly.
  ok(Math.abs((await middle(page, 'New game')) - (bubble.x + bubble.width / 2)) < 40, 'and close to its middle');

  // A raw click at coordinates lands on whatever is on top there. A locator's click would first
  // insist that the button itself receives it, which a layer above would prevent.
  await page.mouse.click(button.x + button.width / 2, button.y + button.height / 2);
  await tooltip.waitFor({ state: 'detached' });
  await page.getByText('The game begins').waitFor();
});

flow('A tap beside a tooltip only closes it, and the next one can come', async stage => {
  const page = await openGallery(stage, 'tooltips');
  const tooltip = page.getByText('Greta is waiting for you.');
  // The second round shows that closing the first tooltip leaves the event able to open another.
  for (const _ of [1, 2]) {
    await page.getByText('emit the event').click();
    await tooltip.waitFor();
    // There is a link, which nobody follows.
    await page.mouse.click(50, 20);
    await tooltip.waitFor({ state: 'detached' });
  }
  // Neither tap may have reached the button underneath.
  equal(await page.getByText('The game begins').count(), 0);
});

flow('A tooltip follows its button', async stage => {
  const page = await openGallery(stage, 'tooltips');
  await page.getByText('above', { exact: true }).click();
  const tooltip = inDialog(page, 'Four wins in a row.');
  await tooltip.waitFor();
  const before = (await tooltip.boundingBox())!.y;
  await page.getByText('AT A BUTTON').evaluate(title => (title.style.marginTop = '40px'));
  // Measured against the place before the margin grew, so the tooltip has to move by the same 40
  // pixels; rounding absorbs fractions.
  await eventually(async () => Math.round((await tooltip.boundingBox())!.y - before), 40);
});

flow('A white tooltip finds the side that has room', async stage => {
  const page = await openGallery(stage, 'tooltips');
  const button = page.getByText('white, finds its side');
  const tooltip = inDialog(page, 'Four wins in a row.');
  const distance = async () => {
    // A button that was pressed takes no other press for a second, and where a tooltip is up, a press closes it.
    const press = async () => {
      await button.click();
      return tooltip.waitFor({ timeout: 1000 }).then(
        () => true,
        () => false,
      );
    };
    // A press that opens nothing within a second counts as false and is repeated, which covers
    // both a button still resting and a press that closed a tooltip.
    await eventually(press, true);
    await comeToRest(page);
    // Positive below the button, negative above: a tooltip at 350 and a button at 300 give 50, one
    // at 240 gives -60.
    const difference = (await tooltip.boundingBox())!.y - (await button.boundingBox())!.y;
    // Closes the tooltip again, so that the next measurement starts without one.
    await page.mouse.click(2, 2);
    await tooltip.waitFor({ state: 'detached' });
    return difference;
  };
  ok((await distance()) > 0, 'Below, as it was asked to');
  const { y, height } = (await button.boundingBox())!;
  // Leaves 40 pixels under the button: at y 500 and 48 high, the screen ends at 588.
  await page.setViewportSize({ width: 360, height: Math.round(y + height + 40) });
  ok((await distance()) < 0, 'Above, where the screen ends below the button');
});
