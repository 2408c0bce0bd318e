/*
 * Signs in and opens a debug section in every flow, then checks things that lie outside ordinary
 * dialogs: notes of what the device would do, a passing notice and an overlay. Where something
 * moves, a fixed wait comes before the picture.
 */
import { ok } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

/** What the device would have done that a browser cannot. */
const noted = (device: Device, title: string) =>
  device.page.getByRole('complementary').or(device.page.locator('body')).getByText(title).first().waitFor();

flow('Developers see the device, hear the sounds and change the icon', async ({ open }) => {
  const device = await open('Phone');
  await signIn(device);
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

flow('A notice lies over whatever the player does', async ({ open }) => {
  const device = await open('Small');
  await signIn(device);
  await openDebugSection(device, 'Inline Notifications');
  await device.press('Test Basic Inline');
  // The locator looks the text up anew at each use, so the same one serves for the notice coming,
  // staying and going.
  const notice = device.app.getByText('passed you on this week');
  await notice.waitFor();
  await device.page.waitForTimeout(400);
  await device.picture('notice');
  await device.back();
  // Asked at once and without waiting, because the notice goes by itself afterwards.
  ok(await notice.isVisible(), 'It stays while the player goes on');
  await eventually(() => notice.count(), 0);
});

flow('An overlay stands over the app and is left by the back button', async ({ open }) => {
  const device = await open('Tablet');
  await signIn(device);
  await openDebugSection(device, 'Dialogs');
  await device.press('Standard Overlay');
  await device.sees('Collect');
  // Gives the overlay time to finish its entrance; a picture taken sooner could catch it in
  // motion.
  await device.page.waitForTimeout(2500);
  await device.picture('overlay');
  await device.back();
  // Back must close the overlay alone, as the next step presses an entry of the same section.
  await device.seesNo('Look what was inside!');
  await device.press('Positionable Content');
  await device.page.waitForTimeout(600);
  await device.picture('positionable');
});
