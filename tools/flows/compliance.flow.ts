import type { Device } from './Device.ts';
import { flow } from './flow.ts';
import { continueAs, openSettings } from './signIn.ts';

const page = (device: Device) => device.app.frameLocator('iframe[title="Web page"]');

flow('Players in California forbid the sale of their data, and see no films from then on', async ({ play, turn }) => {
  await turn('Experiments', 'Name', { name: 'CCPA', fields: { Variant: 'InCaNoStatus' } });
  const device = await play();
  await openSettings(device);
  await device.press('My data may be sold');
  await page(device).getByText('Don’t sell it').click();
  await page(device).getByText('We’ll keep to that.').waitFor();
  await device.back();
  await device.sees('My data isn’t sold');
  await device.picture('settings');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=gamelist');
  await device.press('Coins for a video');
  await device.sees('No videos for now');
});

flow('Who is too young stays out, and so does whoever signs in after them', async ({ open, turn }) => {
  const ranges = [[10, 12], [13, 15], [16, 17], [18, -1]]; // prettier-ignore
  const Variables = { show: true, type: 'range', cooldown: 86_400, min_age: 13, ranges };
  await turn('Experiments', 'Name', { name: 'RegionalAgeGate', fields: { Variables } });
  await turn('Experiments', 'Name', { name: 'AgeGateTest', fields: { Variables: { enabled_final: true } } });
  const device = await open('Small');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Maya');
  await device.sees('How old are you?');
  await device.press('10-12');
  await device.press('That’s me');
  await device.sees('See you when you’re older');
  await device.picture('closed');
  await device.press('Sign out');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Greta');
  await device.sees('See you when you’re older');
});
