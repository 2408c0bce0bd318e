import { deepEqual, equal } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { openGallery } from './openGallery.ts';

const statuses = (page: Page) => page.getByTestId('history').textContent();

/** The dim layers that can be seen: how many, and in how many colours. */
const dimLayers = (page: Page) =>
  page.locator('[data-testid="dim-layer"]').evaluateAll(layers => {
    const seen = layers.map(layer => getComputedStyle(layer)).filter(({ opacity }) => Number(opacity) > 0);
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
  const { x, y } = (await behind.boundingBox())!;
  await page.getByText('title only').click();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active');
  await page.keyboard.press('Enter');
  await page.mouse.click(x + 5, y + 5);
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
