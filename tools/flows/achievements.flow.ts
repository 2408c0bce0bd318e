/*
 * Opens a game through a link, lays three tiles, plays the word and follows the two dialogs after
 * it to the count of 360 out of 500, which goes again after Great!
 */
import { flow } from './flow.ts';

flow('A word with four vowels completes an achievement, and its pages fly to the player’s book', async ({ play }) => {
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=game&qv_game_id=5002');
  const rack = device.app.locator('[data-part="rack"]');
  // NAEVOID, down to a word that lies there.
  for (const [letter, square] of [
    ['N', 8],
    ['A', 23],
    ['E', 38],
  ] as const) {
    // The rack tile comes first, then its square: 8, 23 and 38 lie 15 apart, each one row below
    // the last.
    await rack.getByRole('button', { name: letter, exact: true }).first().click();
    await device.app.locator(`[data-square="${square}"]`).click();
  }
  await device.app.getByRole('button', { name: 'Play', exact: true }).last().click();
  await device.sees('You’ve completed an achievement!');
  await device.sees('Vowel garden');
  await device.press('Continue');
  await device.sees(/It brings you pages/);
  await device.picture('explained');
  await device.press('Continue');
  await device.sees('360 / 500');
  await device.press('Great!');
  await device.seesNo('360 / 500');
});
