/*
 * Runs the list of games through lost connections and lost answers. The first flow lets an
 * opponent move while the device is offline and compares the names under "Your turn" before and
 * after; the second opens one invitation twice and counts the requests that make a game. Both
 * change the simulated server through the device and read the list through ownTurn, polling until
 * it has caught up.
 */
import { equal } from 'node:assert/strict';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { opponentsIn } from './gamesList.ts';

const turn = (device: Device, service: string, name: string, value: unknown = null) =>
  device.server('PUT', 'switch', { service, name, value });

/** Here by name: the order is the list's own affair. */
const ownTurn = async (device: Device) =>
  (await opponentsIn(device, 'Your turn')).map(String).toSorted((a, b) => a.localeCompare(b));

flow('Games outlive a start without network, and news come by themselves', async ({ play }) => {
  const device = await play('Small');
  const before = ['Amina', 'Greta', 'Kofi', 'Leo', 'Suki', 'Tomás'];
  await eventually(() => ownTurn(device), before);
  await device.picture('home');

  await device.set('Network', 'Offline');
  await device.restart();
  await device.sees('You’re offline');
  // The player is chosen first, since the move that follows carries no name. Both happen while the
  // device is offline, so Greta's game can join the list only once the network is back.
  await turn(device, 'Games', 'Player', 'Greta');
  await turn(device, 'Games', 'Moves now');
  await device.set('Network', 'Online');
  // Names repeat when an opponent has two games on turn: slice(1) begins with Greta again, so six
  // names become seven, with Greta twice.
  await eventually(() => ownTurn(device), ['Amina', 'Greta', ...before.slice(1)]);

  // The native list loses a move: that game alone is fetched again.
  const panel = await device.openPanel();
  await panel.getByRole('button', { name: 'A move', exact: true }).click();
  await device.set('Network', 'Offline');
  await device.set('Network', 'Online');
  await eventually(() => device.countOf('GET hubix/games/show_multiple'), 1);
});

flow('An invitation makes one game, though it was tapped twice and its answer lost', async ({ play }) => {
  const device = await play();
  await device.server('PUT', 'faults', { route: 'POST hubix/games', status: 0, isDone: true, times: 1 });
  const invitation = 'https://www.lorimo.example/?qv_action=game&qv_opponent_id=106';
  await device.openLink(invitation);
  await device.openLink(invitation);
  await device.page.getByText('opens game 5017 (Maya and Inês)').first().waitFor();
  // Read once, without polling, so it has to follow the wait for the opened game.
  equal(await device.countOf('POST hubix/games'), 1);
  // Behind the board the list draws no more rows.
  await device.back();
  await eventually(async () => (await ownTurn(device)).includes('Inês'), true);
});
