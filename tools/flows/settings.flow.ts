/*
 * Follows one switch through a refusal and a later consent. The app's switch has to be off after
 * the player refuses, and on once the system's settings allow notifications.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { openSettings } from './signIn.ts';

flow('A player refuses notifications, then allows them in the system’s settings', async ({ play }) => {
  const maya = await play('Small');
  const word = maya.app.getByRole('switch', { name: 'Word of the day' });
  // Reads the attribute anew at each call, so that eventually can see it change. The values are
  // the strings 'true' and 'false', not booleans.
  const isOn = () => word.getAttribute('aria-checked');
  await openSettings(maya);
  await maya.picture('settings');
  await word.click();
  await maya.press('Don’t allow');
  await maya.sees('You haven’t allowed notifications');
  await eventually(isOn, 'false');

  await word.click();
  await maya.press('Open settings');
  // The system's settings lie outside the app, so they are looked up in the page.
  const system = maya.page.getByRole('region', { name: 'System of Device A' });
  await system.getByRole('switch', { name: 'Allow notifications' }).click();
  await system.getByRole('button', { name: /Back to Lorimo/ }).click();
  await eventually(isOn, 'true');
});
