/*
 * Sets a weekly challenge going before the app starts, then follows it from its introduction
 * through its progress to the box.
 */
import { flow } from './flow.ts';

flow('A new week introduces itself, tells more on home and ends in a box', async ({ play, turn }) => {
  await turn('Challenges', 'A week runs', true);
  const device = await play('Small');
  await device.press('Let’s play');
  await device.seesNo('Let’s play');

  await device.press('Weekly challenge');
  await device.sees('232 of 400');
  await device.picture('told');
  await device.press('Let’s play');
  await device.seesNo('Let’s play');

  await turn('Challenges', 'Finish');
  await device.press('See reward');
  await device.sees('You earned it!');
  // Nothing is pressed before this: the praise has to go by itself.
  await device.seesNo('You earned it!');
  await device.press('Rewards and challenges');
  await device.sees('Gold box');
  await device.picture('won');
});
