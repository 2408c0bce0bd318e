/*
 * Watches the channel between the app and the server, from both ends. What players see of each
 * other is read in the developers' section, and how often the channel opened and closed is counted
 * from the lines that the server logged. The second flow carries one running count through every
 * interruption, so an extra connection anywhere would spoil the numbers after it.
 */
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { signOut } from './signIn.ts';

const turn = (device: Device, name: string, value: unknown) =>
  device.server('PUT', 'switch', { service: 'Realtime', name, value });

/** How often a player's channel has opened and closed, as the server saw it. */
const sessions = (device: Device, player: string) => async () => {
  // Asks the server anew at each call. sessions returns a function for that reason: eventually can
  // call it until the numbers fit.
  const lines = (await device.received('socket')).map(({ title }) => title);
  // The player's name must begin the line, so lines of other players don't count.
  const count = (text: string) => lines.filter(line => line.startsWith(`${player} ${text}`)).length;
  return { opened: count('← session'), closed: count('leaves') };
};

/** The row of a player in the developers' section. */
const rowOf = (device: Device, name: RegExp) => device.app.getByRole('button', { name });

flow('Two players see each other come, type and leave', async ({ play, playSecond }) => {
  const maya = await play('Small');
  await openDebugSection(maya, 'Players Online');
  const greta = await playSecond('Greta');
  await eventually(sessions(maya, 'Greta'), { opened: 1, closed: 0 });
  await rowOf(maya, /^Greta.*online$/).waitFor();
  await openDebugSection(greta, 'Players Online');
  const rowOfMaya = rowOf(greta, /^Maya.*online$/);
  await rowOfMaya.waitFor();

  // A press on Maya's row makes Greta seem to type to her.
  await rowOfMaya.click();
  await maya.sees('is typing…');
  await maya.picture('typing', { isPassing: true });
  await maya.page.screenshot({ path: 'dist/flows/two-players.png' });
  // The sign goes by itself, so both pictures have to be taken before this wait.
  await maya.seesNo('is typing…');
  await greta.set('App', 'In the background');
  // Closing the channel and going offline are different things: the session has ended, yet the row
  // below still says online.
  await eventually(sessions(maya, 'Greta'), { opened: 1, closed: 1 });
  // She counts as online for some minutes.
  await rowOf(maya, /^Greta.*online$/).waitFor();
});

flow('The channel closes whenever the player is away, and opens once on each return', async ({ play }) => {
  const device = await play();
  const maya = sessions(device, 'Maya');
  await eventually(maya, { opened: 1, closed: 0 });
  let count = 1;
  for (const [name, away, back] of [
    ['Network', 'Offline', 'Online'],
    ['App', 'In the background', 'In front'],
  ] as const) {
    await device.set(name, away);
    // Counts run on across both rounds: the network gives 1 opened and 1 closed, then 2 and 1; the
    // app gives 2 and 2, then 3 and 2.
    await eventually(maya, { opened: count, closed: count });
    await device.set(name, back);
    count += 1;
    await eventually(maya, { opened: count, closed: count - 1 });
  }
  // Nothing else opens it meanwhile.
  await device.settles();
  // The same numbers after a rest show that no second channel was opened late.
  await eventually(maya, { opened: count, closed: count - 1 });

  await turn(device, 'Drop everybody', null);
  // The server ended this one, and the app must open a new one unasked: 4 opened, 3 closed.
  await eventually(maya, { opened: count + 1, closed: count });
  await signOut(device);
  await device.sees('Continue with Facebook');
  // After the sign-out both are 4, so no channel is left open.
  await eventually(maya, { opened: count + 1, closed: count + 1 });
});
