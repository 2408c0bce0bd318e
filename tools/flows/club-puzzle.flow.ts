/*
 * Solves the club's secret word on one device by pressing letters, then shares the result and
 * waits until two of them stand in the chat.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow('A member finds the word, and the club’s chat shows how', async ({ play }) => {
  const device = await play('Small');
  await device.app.getByRole('tab', { name: 'Clubs' }).click();
  await device.press('Nice!');
  // Without exact, a single letter would match every button whose name contains it.
  const press = (name: string) => device.app.getByRole('button', { name, exact: true }).last().click();
  await press('Secret word');
  await device.press('Let’s go');
  await device.sees('Any questions?');
  await device.back();
  await device.sees('Rules out 4 letters');
  await device.back();
  // Awaiting each press keeps the letters in order.
  for (const letter of 'CORAL') await press(letter);
  await press('Guess');
  await device.sees('In 4 guesses');
  await device.picture('solved');
  await device.press('Share with the club');
  // Greta's stands there already.
  await eventually(() => device.app.getByLabel(/3 of 3 stars/).count(), 2);
  await device.picture('shared');
});
