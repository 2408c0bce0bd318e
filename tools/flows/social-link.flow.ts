/*
 * Connects a signed-in player to the social network from a section of the debug menu. The first
 * flow picks three accounts in turn: one that belongs to somebody else, one that differs from an
 * earlier connection, and one that is accepted and then disconnected. In the second, the owner of
 * the picked account signs in on the same device.
 */
import { openDebugSection } from './debugMenu.ts';
import type { Device } from './Device.ts';
import { flow } from './flow.ts';
import { continueAs, seesHome, signInByCode } from './signIn.ts';

/** A signed-in player picks an account at the social network. */
async function connectAs(device: Device, name: string): Promise<void> {
  // The button is in the debug section, which the caller has to open first.
  await device.press('Connect to Facebook');
  await continueAs(device, name);
}

flow('A player connects to the social network and disconnects, and hears why it refuses', async ({ open }) => {
  const device = await open();
  await signInByCode(device, 'greta@lorimo.test');
  await seesHome(device);
  await openDebugSection(device, 'Facebook');
  await device.sees('Not connected');

  await connectAs(device, 'Maya');
  await device.sees('belongs to Maya');
  await device.page.waitForTimeout(700);
  await device.picture('held');
  await device.press('No, thanks');
  await device.seesNo('belongs to Maya');

  await connectAs(device, 'Hana');
  await device.sees('You’ve connected another Facebook account before');
  await device.press('OK');
  await device.seesNo('You’ve connected another Facebook account before');
  // The refusal must have left the player unconnected before the next account is tried.
  await device.sees('Not connected');

  await connectAs(device, 'Greta');
  // The match must be exact: a loose one ignores case and would already be content with "Not
  // connected".
  await device.app.getByText('Connected', { exact: true }).waitFor();
  await device.press('Disconnect from Facebook');
  await device.sees('Not connected');
});

flow('The owner of an account at the social network takes over from the player who picked it', async ({ open }) => {
  const device = await open('Small');
  await signInByCode(device, 'leo@lorimo.test');
  await seesHome(device);
  await openDebugSection(device, 'Facebook');
  await connectAs(device, 'Maya');
  await device.press('Switch');
  await device.press('Continue with Facebook');
  await continueAs(device, 'Maya');
  await seesHome(device);
  await device.sees('Maya');
});
