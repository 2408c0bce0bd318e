import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { opponentsIn } from './gamesList.ts';
import { signIn } from './signIn.ts';

const passTurn = async (device: Device) => {
  await device.press('Pass');
  await device.app.getByRole('dialog').getByRole('button', { name: 'Pass', exact: true }).click();
};

flow('A practice game goes on without a network, and after a new start', async ({ open }) => {
  const device = await open();
  await signIn(device);
  await device.set('Network', 'Offline');
  await device.sees('You’re offline');
  await device.picture('offline');
  await device.press('Practice');
  await device.sees('Otto plays along');
  await device.page.waitForTimeout(500);
  await device.picture('choice');
  await device.press('Start game');
  await passTurn(device);
  await device.sees('Otto played');
  await device.page.waitForTimeout(1500);
  await device.picture('board');

  await device.restart();
  await eventually(() => opponentsIn(device, 'Your turn'), ['Practice']);
  await device.picture('restarted');
  await device.press('Practice');
  await device.sees('Otto played');
});
