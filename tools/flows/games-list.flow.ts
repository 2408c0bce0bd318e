import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

flow('home', async ({ open }) => {
  const device = await open('Phone');
  await signIn(device);
  await device.page.waitForTimeout(2500);
  await device.picture('home');
  await device.app.getByText('Their turn').first().waitFor();
  await device.page.mouse.move(300, 500);
  await device.page.mouse.wheel(0, 700);
  await device.page.waitForTimeout(700);
  await device.picture('lower');
  await device.page.mouse.wheel(0, 2000);
  await device.page.waitForTimeout(700);
  await device.picture('end');
});
