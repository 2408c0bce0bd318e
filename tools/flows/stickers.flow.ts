import type { Device } from './Device.ts';
import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

const press = (device: Device, name: string) => device.app.getByRole('button', { name, exact: true }).last().click();

flow('A sticker goes out with a word, and the opponent sees it', async ({ open, openSecond }) => {
  const maya = await open();
  await signIn(maya);
  const greta = await openSecond();
  await signIn(greta, 'Greta');
  await greta.press('You played CHART for 27');
  await maya.press('78 – 101');
  await press(maya, 'Stickers');
  await maya.sees('Lay a word first, then a sticker');
  await maya.page.waitForTimeout(400);
  await press(maya, 'Royalty');
  await maya.picture('refused');
  await maya.press('app_dialog_close_x_button');
  await maya.seesNo('Lay a word first, then a sticker');

  for (const [index, letter] of Array.from('CRUDE').entries()) {
    await maya.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first().click();
    await maya.app.locator(`[data-square="${9 + index}"]`).click();
  }
  await press(maya, 'Stickers');
  await maya.page.waitForTimeout(900);
  await maya.picture('drawer');
  await press(maya, 'Royalty');
  await maya.app.locator('.sticker').waitFor();
  await press(maya, 'Play');
  await greta.sees('Maya played');
  await greta.app.locator('.sticker').waitFor();
  await greta.picture('seen');
});
