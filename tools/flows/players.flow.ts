/*
 * Checks what a player learns about others and keeps about herself: who is online or blocked, who
 * is found by name, her own record, and her languages. The flows change players through the
 * server's switches or make a route fail, then wait for the developers' section or the settings to
 * show the result. Restarts and the offline network tell what the device has kept from what it has
 * just been sent. The last flow ends on a second device, which must have the same choice.
 */
import { openDebugSection } from './debugMenu.ts';
import type { Device } from './Device.ts';
import { flow } from './flow.ts';
import { openSettings, seesHome, signIn } from './signIn.ts';

/** Changes a player as the panel does. */
const change = (device: Device, name: string, fields: object) =>
  device.server('PUT', 'switch', { service: 'Players', name: 'Player', value: { name, fields } });

/** The row of a player in the developers' section. */
const rowOf = (device: Device, name: RegExp) => device.app.getByRole('button', { name });

/**
 * Waits for the answer before it returns, so the next search starts from a finished one. The
 * answer must differ from the one before, or the old text would do.
 */
async function find(device: Device, username: string, answer: string): Promise<void> {
  await device.type('Username', username);
  await device.page.keyboard.press('Enter');
  await device.sees(answer);
}

flow('Players come online, are blocked and are found by name', async ({ play }) => {
  const maya = await play('Small');
  await openDebugSection(maya, 'Players Online');
  // The row must be there before Amina changes, so that the flow sees an open list change and not
  // a list that is loaded afterwards.
  await rowOf(maya, /^Amina/).waitFor();
  // The games would say so, too, but later.
  await maya.server('PUT', 'faults', { route: 'GET hubix/games', status: 503 });
  await change(maya, 'Amina', { Online: true });
  await rowOf(maya, /^Amina.*online$/).waitFor();
  // The route works again only after the row says online, so the games cannot have been what
  // brought the news.
  await maya.server('DELETE', 'faults');
  await rowOf(maya, /^Amina/).scrollIntoViewIfNeeded();
  await maya.picture('online');

  await find(maya, 'davidk', 'Found David Katz');
  await find(maya, 'Rumpelstiltskin', 'Nobody is called Rumpelstiltskin');
  await maya.set('Network', 'Offline');
  // Offline, the search must say that it could not ask, which is a different answer from finding
  // nobody.
  await find(maya, 'suki', 'The server could not be asked');
  await maya.set('Network', 'Online');

  await change(maya, 'Leo', { 'Blocked by Maya': true });
  await maya.restart();
  await openDebugSection(maya, 'Players Online');
  await rowOf(maya, /^Leo.*BlockedUser/).waitFor();
});

flow('A player whose record is late comes without a restart, and is there at once the next time', async ({ open }) => {
  const maya = await open('Tablet');
  // Set before the sign-in, whose requests it has to meet. It ends after two answers, so Maya's
  // name can still come without a restart.
  await maya.server('PUT', 'faults', { route: 'GET hubix/users/matching_hubixids', status: 200, times: 2 });
  await signIn(maya);
  await maya.sees('Maya');
  // The network goes before the restart, so the name can only come from what the device has kept.
  await maya.set('Network', 'Offline');
  await maya.restart();
  await maya.sees('Maya');
  await maya.picture('offline');
});

flow('A player chooses languages, which the second device has too, and is offered others once', async stage => {
  const maya = await stage.play('Small');
  const language = (device: Device, name: string) => device.app.getByRole('checkbox', { name });
  await openSettings(maya);
  await maya.press('Languages you play in');
  // English is her one language at this point, so unchecking it must be refused.
  await language(maya, 'English').click();
  await maya.sees('You need one language');
  await maya.picture('last');
  await maya.app.getByText('You need one language').click();
  await language(maya, 'German').click();
  await maya.press('Make main');
  await maya.back();
  await maya.sees('Notifications');

  await maya.restart();
  await seesHome(maya);
  await maya.sees('You play in German');
  await language(maya, 'Italian').click();
  await maya.picture('offer');
  await maya.press('Save');

  const second = await stage.playSecond();
  await openSettings(second);
  await second.press('Languages you play in');
  // Asks for the checked state, because the box for Italian is in the list whether she plays in it
  // or not.
  await second.app.getByRole('checkbox', { name: 'Italian', checked: true }).waitFor();
  await second.picture('second');
});
