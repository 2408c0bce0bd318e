/*
 * Plays two daily boards in a row by laying letters from the rack on fixed squares. The challenge
 * is switched on before the device opens, and the count of moves answered with 200 closes the
 * flow.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

/** By the numbers of their squares: the first two boards always have room for them there. */
const words = {
  fly: { F: 23, L: 24, Y: 25 },
  uniform: { U: 10, N: 11, I: 12 },
};

flow('A small board takes one word and leads to the next', async ({ play, turn }) => {
  await turn('Challenges', 'A daily challenge runs', true);
  const device = await play('Phone');
  await device.press('Rewards and challenges');
  await device.sees('Daily puzzle');
  await device.picture('drawer');
  await device.press('Play');
  await device.sees('One word. Make it count!');
  const lay = async (word: Readonly<Record<string, number>>) => {
    // The letters come in the order in which they are written above, since their keys aren't
    // numbers: F to 23, L to 24, Y to 25.
    for (const [letter, square] of Object.entries(word)) {
      await device.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first().click();
      await device.app.locator(`[data-square="${square}"]`).click();
    }
  };
  await lay(words.fly);
  await device.picture('laid');
  // The drawer on home has one, too.
  const playWord = () => device.app.getByRole('button', { name: 'Play', exact: true }).last().click();
  await playWord();
  await device.sees('+28');
  await device.picture('played');
  await device.press('Next board');
  await device.sees('One word. Make it count!');
  await lay(words.uniform);
  await playWord();
  await device.sees('Next board');
  // One answer with 200 for each of the two words; a refused move would leave the count at 1.
  await eventually(() => device.countOf('POST hubix/daily_challenges/move', 200), 2);
});
