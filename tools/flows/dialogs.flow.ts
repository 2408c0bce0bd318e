/*
 * Drives the dialogs page of the gallery and checks how dialogs open, stack, close and scroll.
 * Progress is read from the history element, whose text gains a state with each step from Pending
 * to Dismissed, and from the dim layers, whose computed styles are evaluated in the page. Values
 * that change with the animation are polled with eventually; the plain asserts come after a wait.
 */
import { deepEqual, equal, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { openGallery } from './openGallery.ts';

const statuses = (page: Page) => page.getByTestId('history').textContent();

/** The dim layers that can be seen: how many, and in how many colours. */
const dimLayers = (page: Page) =>
  page.locator('[data-testid="dim-layer"]').evaluateAll(layers => {
    // Computed opacity is a string, hence the conversion. A layer at 0 is left out even while it
    // is still in the page.
    const seen = layers.map(layer => getComputedStyle(layer)).filter(({ opacity }) => Number(opacity) > 0);
    // The set keeps each colour once, so two layers of one colour give a count of 2 and colours of
    // 1.
    return { count: seen.length, colours: new Set(seen.map(({ backgroundColor }) => backgroundColor)).size };
  });

flow('A dialog comes, is up and goes', async stage => {
  const page = await openGallery(stage, 'dialogs');
  await page.getByText('light', { exact: true }).click();
  await page.getByText('Play now').waitFor();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active');
  deepEqual(await dimLayers(page), { count: 1, colours: 1 });
  await page.getByText('Play now').click();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active → AnimatingOut → Dismissed');
  await eventually(() => dimLayers(page), { count: 0, colours: 0 });
});

flow('Nothing behind a dialog can be pressed', async stage => {
  const page = await openGallery(stage, 'dialogs');
  const behind = page.getByText('stack', { exact: true });
  // Measured before the dialog opens and pressed by coordinates later, because a locator's click
  // would wait until nothing covers the element.
  const { x, y } = (await behind.boundingBox())!;
  await page.getByText('title only').click();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active');
  // Enter goes to whatever holds the focus, so a focus left behind the dialog would show here.
  await page.keyboard.press('Enter');
  await page.mouse.click(x + 5, y + 5);
  // One dialog is there already, so without this pause the count would pass before a second one
  // had time to come.
  await page.waitForTimeout(100);
  equal(await page.getByLabel('app_standard_dialog').count(), 1);
});

flow('A double tap opens one dialog, and back closes the top one', async stage => {
  const page = await openGallery(stage, 'dialogs');
  await page.getByText('stack', { exact: true }).click();
  await page.getByText('One more').dblclick();
  await page.getByText('Dialog 1').waitFor();
  await eventually(() => dimLayers(page), { count: 2, colours: 1 });
  await page.getByText('One more').last().dblclick();
  await page.getByText('Dialog 2').waitFor();
  equal(await page.getByLabel('app_standard_dialog').count(), 3);
  // A new dialog takes no press before it can be seen.
  await page.getByText('One more').last().click({ trial: true });
  await page.keyboard.press('Escape');
  await page.getByText('Dialog 2').waitFor({ state: 'detached' });
  equal(await page.getByLabel('app_standard_dialog').count(), 2);
});

flow('A long dialog scrolls between its top and its buttons', async stage => {
  const device = await stage.open('Small');
  await device.set('Language', 'Deutsch');
  await device.set('Text size', 'Largest');
  const page = await openGallery(stage, 'dialogs');
  const isInView = (name: string) =>
    page.getByText(name, { exact: true }).evaluate(element => {
      const { top, bottom } = element.getBoundingClientRect();
      return top >= 0 && bottom <= innerHeight;
    });

  await page.getByText('rows under a header').click();
  await eventually(() => isInView('Vielleicht später'), true);
  equal(await isInView('Partie 12'), false);
  // The wheel scrolls what lies under the pointer, so the pointer goes to a row first.
  await page.getByText('Partie 1', { exact: true }).hover();
  await page.mouse.wheel(0, 5000);
  await eventually(() => isInView('Partie 12'), true);
  await page.getByText('Ausgewählte erinnern').click();
  await page.getByText('Partie 12').waitFor({ state: 'detached' });

  // A list inside draws the rows around those in view, not all 500.
  await page.getByText('long list').click();
  await page.getByText('Partie 1', { exact: true }).hover();
  // This probe also acts: each time eventually asks, the list scrolls on by 1000 pixels, until row
  // 100 is drawn.
  const scrollOn = async () => {
    await page.mouse.wheel(0, 1000);
    return page.getByText('Partie 100', { exact: true }).count();
  };
  await eventually(scrollOn, 1);
  await page.waitForTimeout(1000);
  ok((await page.getByText(/^Partie \d+$/).count()) < 250);
});
