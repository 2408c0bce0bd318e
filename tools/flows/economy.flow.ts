import { eventually } from './Device.ts';
import { openDebugSection } from './debugMenu.ts';
import { flow } from './flow.ts';
import { openGallery } from './openGallery.ts';
import { signIn } from './signIn.ts';

flow('Too few coins lead to the store', async ({ open }) => {
  const device = await open('Small');
  await signIn(device);
  await openDebugSection(device, 'Dialogs');
  await device.press('Insufficient Coins Dialog');
  await device.sees('Not enough coins');
  await device.page.waitForTimeout(900);
  await device.picture('too-few-coins');
  await device.press('Get more coins');
  await device.app.getByRole('heading', { name: 'Store', exact: true }).waitFor();
});

flow('Rewards fly into the bar of their dialog, and the number rises', async stage => {
  const page = await openGallery(stage, 'goods');
  await page.getByText('club coins', { exact: true }).click();
  const bar = page.getByTestId('inventory-bar').last();
  await eventually(() => bar.innerText(), '85');
  await page.getByText('Collect').click();
  await eventually(() => bar.innerText(), '90');
});
