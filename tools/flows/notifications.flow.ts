/*
 * Follows notifications from scheduling to the screen they open, and the coins promised for
 * allowing them. The app and the system around it are kept apart: what the app shows is reached
 * through the device, while permissions, the app's icon and notifications outside the app are
 * found in the system region of the page. Payments are counted from the requests the server
 * received, not from what the screen says.
 */
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';

const kArrived = 'points to a box';
const kBanner = 'Scheduled notification';

/** What the device shows in the place of the app. */
const system = ({ page, name }: Device) => page.getByRole('region', { name: `System of ${name}` });

/** Schedules one for five seconds from now, and returns to the home screen. */
async function schedule(device: Device): Promise<void> {
  await openDebugSection(device, 'Local Notifications');
  await device.press('Test, in 5 seconds');
  await device.back();
}

async function openPrompt(device: Device): Promise<void> {
  await openDebugSection(device, 'Dialogs');
  await device.press('Push Notification Opt-in');
}

/** How often the coins were paid. */
const payments = (device: Device) => async () => {
  const grants = (await device.received('request')).filter(({ title }) => title === 'POST hubix/packages/grant');
  return grants.filter(({ details }) => JSON.stringify(details).includes('incentivized_push')).length;
};

flow('A notification leads to its feature, also after a reload in between', async ({ play }) => {
  const device = await play();
  await schedule(device);
  // The restart falls within the five seconds, so the banner has to survive the reload.
  await device.restart();
  await device.sees('Your turn');
  await device.sees(kBanner);
  await device.picture('in-the-app', { isPassing: true });
  await device.press(kBanner);
  await device.sees(kArrived);
});

flow('A yes to notifications pays once, and they start the app', async ({ play }) => {
  const device = await play('Small');
  await openPrompt(device);
  await device.picture('prompt');
  await device.press('Get 50 coins');
  await device.press('Allow');
  await device.sees('x50');
  await device.picture('coins');
  await device.press('Collect');
  await device.seesNo('x50');
  // The prompt is called up again after the yes, and the coins still count as paid once.
  await device.press('Push Notification Opt-in');
  await device.back();
  await eventually(payments(device), 1);

  for (const away of ['In the background', 'Closed']) {
    await schedule(device);
    // This has to happen before the five seconds are over, or the banner would come inside the app
    // and not in the system region.
    await device.set('App', away);
    await system(device).getByText(kBanner).click();
    await device.sees(kArrived);
    // The first visit begins with an introduction: a link ends it.
    await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=gamelist');
  }
});

flow('A reward that is owed after a trip to the settings comes at the next start', async ({ play }) => {
  const device = await play();
  await openPrompt(device);
  await device.press('Get 50 coins');
  await device.press('Don’t allow');
  await device.seesNo('Get 50 coins');
  await device.press('Push Notification Opt-in');
  // After a refusal the same button leads to the settings, where the switch is.
  await device.press('Get 50 coins');
  await system(device).getByRole('switch', { name: 'Allow notifications' }).click();
  await device.page.screenshot({ path: 'dist/flows/system-settings.png' });
  await device.set('App', 'Closed');
  await system(device).getByRole('button', { name: 'Lorimo' }).click();
  await device.sees('x50');
  await device.press('Collect');
  // Another start after collecting: the debt is settled, so the count stays at 1.
  await device.restart();
  await device.sees('Your turn');
  await eventually(payments(device), 1);
});
