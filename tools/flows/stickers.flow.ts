/*
 * Plays one turn on two devices: a sticker is refused while no word lies on the board, then leaves
 * together with the word and appears at the opponent's. The steps build on each other, so the
 * refusal is checked before the first letter is laid.
 */
import type { Device } from './Device.ts';
import { flow } from './flow.ts';

const press = (device: Device, name: string) => device.app.getByRole('button', { name, exact: true }).last().click();

flow('A sticker goes out with a word, and the opponent sees it', async ({ play, playSecond }) => {
  const maya = await play();
  const greta = await playSecond('Greta');
  await greta.press('You played CHART for 27');
  await maya.press('78 – 101');
  await press(maya, 'Stickers');
  await maya.sees('Lay a word first, then a sticker');
  await press(maya, 'Royalty');
  await maya.picture('refused');
  await maya.press('Close');
  await maya.seesNo('Lay a word first, then a sticker');

  // Square and letter advance together: C goes on square 9, E, at index 4, on square 13.
  for (const [index, letter] of Array.from('CRUDE').entries()) {
    await maya.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first().click();
    await maya.app.locator(`[data-square="${9 + index}"]`).click();
  }
  await press(maya, 'Stickers');
  await maya.picture('drawer');
  await press(maya, 'Royalty');
  await maya.app.locator('.sticker').waitFor();
  await press(maya, 'Play');
  await greta.sees('Maya played');
  await greta.app.locator('.sticker').waitFor();
  await greta.picture('seen');
});
