/*
 * Watches banners in the gallery, where they can be called up one by one, and then in the app
 * itself. Common to the flows is the queue: a banner that comes while another shows has to wait
 * until that one is gone, whether by itself or by the player's hand.
 */
import { equal, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openDebugSection } from './debugMenu.ts';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { openGallery } from './openGallery.ts';

/** The banner comes after the page, which shows the same content. */
const banner = (page: Page, text: string) => page.getByTestId('notice').getByText(text);

flow('A banner shows progress and closes itself', async stage => {
  const page = await openGallery(stage, 'notices');
  await page.getByText('progress', { exact: true }).nth(1).click();
  await banner(page, '12 / 50').waitFor();
  // The two values have to be seen in this order, which shows that the progress moves while the
  // banner is up.
  await banner(page, '43 / 50').waitFor();
  ok((await banner(page, 'Flash event').boundingBox())!.y < 100, 'It lies at the top');
  await page.getByText('light theme').click();
  // Checked at once, while the first banner still shows: the second has been asked for but may not
  // be there yet.
  equal(await banner(page, 'Goal reached').count(), 0);
  await banner(page, 'Flash event').waitFor({ state: 'detached' });
  await banner(page, 'Goal reached').waitFor();
});

flow('A banner is closed, and the one that waits comes', async stage => {
  const page = await openGallery(stage, 'notices');
  await page.getByText('message', { exact: true }).click();
  await page.getByText('call to action', { exact: true }).click();
  await banner(page, 'Suki has joined').waitFor();
  // As long as a finger takes: the button shows another picture meanwhile.
  await page.getByLabel('Close').click({ delay: 100 });
  // This button belongs to the second banner, so pressing it also proves that closing the first
  // let the next one in.
  await banner(page, 'View').click();
  await eventually(() => page.getByTestId('notice').count(), 0);
});

flow('A notice lies over whatever the player does', async ({ play }) => {
  const device = await play('Small');
  await openDebugSection(device, 'Inline Notifications');
  await device.press('Test Basic Inline');
  const notice = device.app.getByText('passed you on this week');
  await notice.waitFor();
  await device.picture('notice', { isPassing: true });
  await device.back();
  ok(await notice.isVisible(), 'It stays while the player goes on');
  await eventually(() => notice.count(), 0);
});
