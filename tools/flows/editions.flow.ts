import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

flow('The older edition leads to the current one, and closes', async ({ open }) => {
  const device = await open();
  const turn = (name: string, value: string) => device.server('PUT', 'switch', { service: 'Coming back', name, value });
  await turn('The end of lrm2', 'is in 2 days');
  await device.set('Edition', 'Orchid');
  await signIn(device);
  await device.press('Get it');
  await device.press('Install');
  // It is the same button, which refuses a second press within a second.
  await device.page.waitForTimeout(1000);
  await device.press('Open it');
  await device.sees('lorimo3://open');
  await device.app.locator('dialog').getByText('Back').click();
  await device.picture('countdown');
  await turn('The end of lrm2', 'has come');
  await device.restart();
  await device.sees('This Lorimo has closed');
  await device.picture('closed');
  await device.back();
  await device.sees('Play on there');
});
