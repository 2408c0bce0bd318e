import { eventually } from './Device.ts';
import { flow } from './flow.ts';

/** CRUDE along the top of the board, in the game between Maya and Greta. */
const kWord = Array.from('CRUDE');
const kFirstSquare = 9;

flow('Shells on a word fly into the meter before anything else comes', async ({ play, turn }) => {
  await turn('Challenges', 'Minigames run', true);
  const device = await play();
  await device.press('Later');
  await device.press('78 – 101');
  await device.sees('Play the tiles with');
  await device.picture('tip');
  // The first touch closes the tip, and takes its tile all the same.
  const rack = device.app.locator('[data-part="rack"]');
  for (const [index, letter] of kWord.entries()) {
    await rack.getByRole('button', { name: letter, exact: true }).first().click();
    await device.app.locator(`[data-square="${kFirstSquare + index}"]`).click();
  }
  await device.app.getByRole('button', { name: 'Play', exact: true }).last().click();
  // Maya had 14, and two tiles bring 4.
  await device.sees('18 / 20');
  await device.picture('meter', { isPassing: true });
  await device.sees('Keep the tiles moving');
  await device.seesNo('18 / 20');
  await eventually(() => device.countOf('POST hubix/minigames/points'), 1);
});
