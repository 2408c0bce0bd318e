import { eventually } from './Device.ts';
import { flow } from './flow.ts';

/** By the number of its square: the first board always has room for it there. */
const word = [
  ['F', 23],
  ['L', 24],
  ['Y', 25],
] as const;

flow('A small board takes one word and leads to the next', async ({ play, turn }) => {
  await turn('Challenges', 'A daily challenge runs', true);
  const device = await play('Phone');
  await device.press('Rewards and challenges');
  await device.sees('Daily puzzle');
  await device.picture('drawer');
  await device.press('Play');
  await device.sees('One word. Make it count!');
  const rack = device.app.locator('[data-part="rack"]');
  for (const [letter, square] of word) {
    await rack.getByRole('button', { name: letter, exact: true }).first().click();
    await device.app.locator(`[data-square="${square}"]`).click();
  }
  await device.picture('laid');
  // The drawer on home has one, too.
  await device.app.getByRole('button', { name: 'Play', exact: true }).last().click();
  await device.sees('+28');
  await device.picture('played');
  await device.press('Next board');
  await device.sees('One word. Make it count!');
  await eventually(() => device.countOf('POST hubix/daily_challenges/move', 200), 1);
});
