import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

flow('A new week introduces itself, tells more on home and ends in a box', async ({ open }) => {
  const device = await open('Small');
  const turn = (name: string, value: unknown = null) =>
    device.server('PUT', 'switch', { service: 'Challenges', name, value });
  await turn('A week runs', true);
  await signIn(device);
  await device.press('Let’s play');
  await device.seesNo('Let’s play');

  await device.press('Weekly challenge');
  await device.sees('232 of 400');
  await device.picture('told');
  await device.press('Let’s play');
  await device.seesNo('Let’s play');

  await turn('Finish');
  await device.press('See reward');
  await device.sees('You earned it!');
  await device.seesNo('You earned it!');
  await device.press('Rewards and challenges');
  await device.sees('Gold box');
  await device.picture('won');
});
