/*
 * Tries the developers' menu on a device that play has already brought home. For what a browser
 * can't do, such as another icon or a sound on the device, noted looks for a line of text on the
 * page, also outside the app. The second flow follows the memory overlay from the menu to home.
 */
import { openDebugSection } from './debugMenu.ts';
import type { Device } from './Device.ts';
import { flow } from './flow.ts';
import { seesHome } from './signIn.ts';

/** What the device would have done that a browser cannot. */
const noted = (device: Device, title: string) =>
  device.page.getByRole('complementary').or(device.page.locator('body')).getByText(title).first().waitFor();

flow('Developers see the device, hear the sounds and change the icon', async ({ play }) => {
  const device = await play('Phone');
  await openDebugSection(device, 'Device Info');
  await device.sees('Safe Area');
  await device.picture('device');
  await device.press('Device Info');
  await device.press('App Icon');
  await device.press('Switch Icon to Alternate Variant A');
  await noted(device, 'app icon: app_icon.alternate_a');
  await device.press('App Icon');
  await device.press('Sounds');
  await device.app.getByText('play ClaimGoalDooberFlyCollect sound on loop').click();
  await noted(device, 'sound ClaimGoalDooberFlyCollect, over and over');
  await device.picture('sounds');
});

flow('The app’s memory shows over every screen until it is closed', async ({ play }) => {
  const device = await play('Small');
  await openDebugSection(device, 'Performance');
  await device.press('Toggle Performance Overlay');
  await device.back();
  // Home has to be there first, otherwise the overlay could still be seen over the menu.
  await seesHome(device);
  await device.sees('Process Memory Usage');
  // Minus folds the overlay and plus unfolds it; neither closes it.
  await device.press('-');
  await device.seesNo('Process Memory Usage');
  await device.press('+');
  await device.picture('memory');
  await device.app.getByTestId('app_overlay_close_x_button').getByRole('button').click();
  await device.seesNo('Process Memory Usage');
});
